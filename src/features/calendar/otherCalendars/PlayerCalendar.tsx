/*
 * Shows one player's events in the same agenda component as other calendars, with a store of its
 * own. Settings such as seasons, week start and refresh dates are read from the user's calendar,
 * while events, filters and position come from the local store. The describeCalendar helpers turn
 * that store into props, and this component adds the filters and the fixed month display.
 */
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { filterEventTypes } from '#/club/calendar/filterEventTypes'
import { hasFilterDot } from '#/club/calendar/filters/hasFilterDot'
import { UserCalendarFilters } from '#/club/calendar/filters/UserCalendarFilters'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { hasTeamsFromMultiClub } from '#/club/events/eventPresentation'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { CalendarEventTypes } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { Calendar } from '../agenda/Calendar'
import { getCalendarProps, getCardIcons } from '../describeCalendar'
import { configPlayerCalendar } from './playerCalendarStore'

type Props = {
  userId?: string | null
  /** The player's teams. */
  teamIds: string[]
  /**
   * Passed straight to the agenda. What opening an event means is up to the parent.
   */
  onClickEvent: (event: CalendarEvent) => void
}

/** The agenda of one player, month by month. */
export const PlayerCalendar = ({ userId, teamIds, onClickEvent }: Props) => {
  const { dao, connectedUserId, featureAccess, lockerModeEnabled, sportId } = useSdk()
  // Picks only the maps this component needs. The session types serve the store as well as the
  // card icons.
  const eventTypeMaps = useEventTypes(({ sessionTypesMap, monitoringTypesMap }) => ({
    sessionTypesMap,
    monitoringTypesMap,
  }))
  // What the calendar shares with the user's own.
  const shared = useUserCalendar((calendar) => ({
    teams: calendar.teams,
    teamIdsToIgnore: calendar.teamIdsToIgnore,
    seasons: calendar.seasons,
    currentSeasonId: calendar.currentSeasonId,
    eventsNotPressable: calendar.eventsNotPressable,
    enabledOtherTeams: calendar.enabledOtherTeams,
    startOfWeekIso: calendar.startOfWeekIso,
    lastRefreshDate: calendar.lastRefreshDate,
    lastDeleteDate: calendar.lastDeleteDate,
  }))
  // Keeps the teams that the user's calendar and the player have in common. With teams A, B and C
  // in the calendar and B and D for the player, only B is left, as D is not known here.
  const teams = shared.teams.filter(({ id }) => teamIds.includes(id))
  // Birthdays are removed before the list is used, so the store, the filter dot and the filter
  // panel agree on the types on offer.
  const eventTypes = filterEventTypes(featureAccess).filter((type) => type !== CalendarEventTypes.Birthday)
  // The order matters: teams stands after the shared values and so replaces the full list among
  // them with the player's own.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configPlayerCalendar, {
    ...shared,
    ...eventTypeMaps,
    teams,
    eventTypes,
    userId,
    dao,
    connectedUserId,
    featureAccess,
    lockerModeEnabled,
  })
  // The filters live in the local store, so changing them here does not go through the user's
  // calendar.
  const { filters } = state
  const { enabledOtherTeams } = shared

  // State and actions are flattened into one object because getCalendarProps expects them side by
  // side, with the loading and error maps kept whole. The agenda decides when the filters are open
  // and passes that in through renderFilters.
  return (
    <Calendar
      {...getCalendarProps({ ...state, ...actions, loadingMap, errorMap })}
      {...getCardIcons(eventTypeMaps.sessionTypesMap, sportId)}
      defautStartOfWeekIso={shared.startOfWeekIso}
      calendarDisplay={CalendarDisplay.Month}
      onClickEvent={onClickEvent}
      displayDotFilters={hasFilterDot(filters, { teams, eventTypes, enabledOtherTeams })}
      renderFilters={(isOpen, onClose) => (
        <UserCalendarFilters
          hideButton
          type="players"
          teams={teams}
          eventTypes={eventTypes}
          filters={filters}
          isOpen={isOpen}
          onCloseFilters={onClose}
          onFiltersChange={actions.onFiltersChange}
          hasMultiClub={hasTeamsFromMultiClub(teams)}
          enabledOtherTeams={enabledOtherTeams}
        />
      )}
    />
  )
}
