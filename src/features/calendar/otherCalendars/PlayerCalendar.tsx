import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import type { AgendaEventRow } from '#/club/calendar/card/agendaDayMap'
import { CalendarEventPlayerSessionInfo } from '#/club/calendar/card/CalendarEventPlayerSessionInfo'
import { filterEventTypes } from '#/club/calendar/filterEventTypes'
import { hasFilterDot } from '#/club/calendar/filters/hasFilterDot'
import { UserCalendarFilters } from '#/club/calendar/filters/UserCalendarFilters'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import { getEventColor, hasTeamsFromMultiClub, isCoachViewOfPlayerSession } from '#/club/events/eventPresentation'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { getEventIcon } from '#/club/events/getEventIcon'
import { CalendarEventTypes } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { kvColor } from '#/ui/theme/kvColor'
import { Calendar } from '../agenda/Calendar'
import { configPlayerCalendar } from './playerCalendarStore'

type Props = {
  userId?: string | null
  /** The player's teams. */
  teamIds: string[]
  onClickEvent: (event: CalendarEvent) => void
}

/** The agenda of one player, month by month. */
export const PlayerCalendar = ({ userId, teamIds, onClickEvent }: Props) => {
  const { dao, connectedUserId, featureAccess, lockerModeEnabled, sportId } = useSdk()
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
  const teams = shared.teams.filter(({ id }) => teamIds.includes(id))
  const eventTypes = filterEventTypes(featureAccess).filter((type) => type !== CalendarEventTypes.Birthday)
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
  const { events, startDate, endDate, filters } = state
  const { enabledOtherTeams } = shared

  const getSessionType = ({ event }: AgendaEventRow) =>
    eventTypeMaps.sessionTypesMap[event.additionalData.sessionType ?? '']

  return (
    <Calendar
      events={events}
      eventStartDate={startDate}
      eventEndDate={endDate}
      eventDots={state.eventDotsFiltered}
      defautStartOfWeekIso={shared.startOfWeekIso}
      date={state.currentDate}
      minDate={state.minDate}
      maxDate={state.maxDate}
      calendarDisplay={CalendarDisplay.Month}
      loading={Boolean(loadingMap.onGetEvents) && events.length === 0 && !startDate}
      softLoading={loadingMap.onGetEvents}
      refreshingEvents={loadingMap.onRefresh}
      haveErrorEvents={Boolean(errorMap.onGetEvents)}
      loadingDots={loadingMap.onGetEventDots}
      onClickEvent={onClickEvent}
      onLoadMore={actions.onLoadMore}
      onRefresh={() => actions.onRefresh()}
      onRetryError={actions.onRetryGetEvent}
      onCalendarTodayPress={actions.onCalendarTodayPress}
      onCalendarDayPress={actions.onCalendarDayPress}
      onCurrentDayChange={actions.onCurrentDayChange}
      onGetEventDots={actions.onGetEventDots}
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
      renderEventSide={(row) => {
        const { event, target, disabled } = row
        if (!isCoachViewOfPlayerSession(event, target)) return null
        const sessionType = getSessionType(row)
        const color = (filters.sessionColor && sessionType?.color) || getEventColor(event.type, event.additionalData)
        return (
          <CalendarEventPlayerSessionInfo
            event={event}
            sessionTypeSvg={sessionType?.svg}
            color={disabled ? kvColor.disabled : color}
          />
        )
      }}
      renderEventIcon={(row) => {
        const { event, target, disabled, color } = row
        if (isCoachViewOfPlayerSession(event, target)) return null
        const iconColor = disabled ? kvColor.disabled : color
        return getEventIcon(event.type, sportId, true, event.additionalData, getSessionType(row)?.svg, iconColor)
      }}
    />
  )
}
