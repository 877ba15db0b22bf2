/*
 * Gathers what the shared agenda of several people needs and passes it on. Session, event types,
 * players and the user's own calendar are merged into one set of inputs, which feeds both a local
 * store and the view. Choosing people is left to that store, while a change of display goes back
 * to the user's own calendar so that both keep the same one.
 */
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { useEventTypes } from '#/club/events/EventTypesContext'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { usePlayers } from '#/club/players/PlayersContext'
import { CalendarEventTypes } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { UsersCalendarView } from './UsersCalendarView'
import { type CalendarUser, configUsersCalendar, type UsersCalendarKind } from './usersCalendarStore'

type Props = {
  type: UsersCalendarKind
  onPressEvent: (event: CalendarEvent) => void
  /**
   * Optional: the staff screen leaves it out.
   */
  onPressUser?: (user: CalendarUser) => void
  /** Also told who is chosen from the start. */
  onSelectedUserIdsChange?: (userIds: string[]) => void
}

/** The calendars of other people in one agenda. */
export const UsersCalendar = ({ type, onPressEvent, onPressUser, onSelectedUserIdsChange }: Props) => {
  const { dao, connectedUserId, accountSubscriptionId, accountAvailables, sportId, ...account } = useSdk()
  const { featureAccess, lockerModeEnabled } = account
  // Only the loading function is taken here. The store receives it and decides when to call it.
  const onLazyGetPlayers = usePlayers((players) => players.onLazyGetPlayers)
  const eventTypes = useEventTypes(({ sessionTypes, sessionTypesMap, monitoringTypesMap }) => ({
    sessionTypes,
    sessionTypesMap,
    monitoringTypesMap,
  }))
  // What the calendars share with the user's own.
  const { onDisplayChange, onGetEvents, ownDate, hasMultiClub, ...shared } = useUserCalendar((calendar) => ({
    teams: calendar.teams,
    seasons: calendar.seasons,
    currentSeasonId: calendar.currentSeasonId,
    eventsNotPressable: calendar.eventsNotPressable,
    enabledOtherTeams: calendar.enabledOtherTeams,
    hasMultiClub: calendar.hasMultiClub,
    calendarDisplay: calendar.calendarDisplay,
    startOfWeekIso: calendar.startOfWeekIso,
    lastRefreshDate: calendar.lastRefreshDate,
    lastDeleteDate: calendar.lastDeleteDate,
    onDisplayChange: calendar.onDisplayChange,
    onGetEvents: calendar.onGetEvents,
    ownDate: calendar.currentDate,
  }))
  const ownTeamIds = shared.teams.map(({ id }) => id)
  // Teams are collected over everything in accountAvailables, so the same id can occur more than
  // once.
  const allTeamIds = accountAvailables.flatMap(({ teams }) => teams.map(({ teamId }) => teamId))
  // teamIdsToIgnore is every team of the account that the user's calendar does not have. With T1,
  // T2, T2 and T3 in the account and T2 as the user's own, the Set drops the repeat and T1 and T3
  // remain. Values that only the view needs, such as sportId and hasMultiClub, stay out of this
  // object.
  const inputs = {
    ...shared,
    ...eventTypes,
    type,
    onSelectedUserIdsChange,
    dao,
    connectedUserId,
    accountSubscriptionId,
    featureAccess,
    lockerModeEnabled,
    onLazyGetPlayers,
    eventTypes: featureAccess.calendar.types.filter((eventType) => eventType !== CalendarEventTypes.Birthday),
    teamIdsToIgnore: [...new Set(allTeamIds)].filter((teamId) => !ownTeamIds.includes(teamId)),
  }
  // The view gets the inputs and the store's result together, with the store spread last, so it
  // would win if a name occurred in both.
  const store = useLocalStore(configUsersCalendar, inputs)
  return (
    <UsersCalendarView
      {...inputs}
      {...store}
      sportId={sportId}
      hasMultiClub={hasMultiClub}
      onDisplayChange={(display) => {
        // The display is changed first, then events are fetched for ownDate, which is the date of
        // the user's own calendar and not the one shown here.
        onDisplayChange(display)
        // The user's own agenda waits behind this one, perhaps with a week where it now shows a month.
        onGetEvents(ownDate)
      }}
      onPressEvent={onPressEvent}
      onPressUser={onPressUser}
    />
  )
}
