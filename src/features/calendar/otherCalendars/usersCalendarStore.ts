/*
 * Keeps the events of several chosen people in one calendar, together with a map that tells in
 * whose calendars each event stands. onInit loads the people first, restores the saved choice from
 * them and then loads the events of those chosen. A new choice or new filters drop the dots, are
 * saved and reload the events. Answers can arrive late: onGetEvents keeps the last request, while
 * dots carry the choice and filters they were asked with and are ignored once these differ.
 */
import { onGetCalendarEventsForUsers, onGetCalendarStaffs, type UsersCalendar } from '#/api/services/calendar'
import { type DateRange, updateDotsBoundaries } from '#/club/calendar/calendarBounds'
import {
  convertCalendarFiltersGameContextToInput,
  convertCalendarFiltersScoutEventContextToInput,
  convertCalendarFiltersScoutReportTypeToInput,
  getCalendarFilters,
} from '#/club/calendar/calendarFilters'
import { getUniqueIdOfEvent } from '#/club/calendar/calendarItems'
import type { CalendarFilters } from '#/club/calendar/calendarRecords'
import { getRangeAround } from '#/club/calendar/calendarSearch'
import { applyEventTypes, isRangeLoaded, mergeDots, mergeRange } from '#/club/calendar/loadedRange'
import type { UserCalendarState } from '#/club/calendar/UserCalendarContext'
import type { CalendarEvent, EventType } from '#/club/events/eventRecords'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { CalendarTarget } from '#/model/enums'
import { getPhoneTimezone } from '#/platform/timeZone'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { type ConfigActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  getDotsRange,
  getInitialDays,
  getMovingActions,
  noDots,
  type OthersCalendarActions,
  type OthersCalendarProps,
  type OthersCalendarState,
} from './calendarOfOthers'

/** Staffs and scouts are the same people; only what the user has chosen is kept apart. */
export type UsersCalendarKind = 'players' | 'staffs' | 'scouts'

export type CalendarUser = { id: string; firstName: string; lastName: string; playerId?: string }

export type UsersCalendarState = OthersCalendarState & {
  /** In whose calendars an event stands, by the event's unique id. */
  eventUsersMap: Record<string, string[] | undefined>
  /** Everybody who can be chosen. */
  usersMap: Record<string, CalendarUser | undefined>
  selectedUserIds: string[]
}

export type UsersCalendarProps = OthersCalendarProps &
  Pick<UserCalendarState, 'calendarDisplay'> & {
    /**
     * Decides where the people come from and under which keys the choice and the filters are
     * saved.
     */
    type: UsersCalendarKind
    /**
     * Told after each loading of the people and after each new choice.
     */
    onSelectedUserIdsChange?: (userIds: string[]) => void
    accountSubscriptionId: string | null
    sessionTypes: EventType[]
    /**
     * Called for the kind 'players' alone; the other two kinds ask the server for staffs.
     */
    onLazyGetPlayers: () => Promise<TeamSeasonPlayer[] | undefined>
  }
type Props = UsersCalendarProps
type State = UsersCalendarState
type Actions = UsersCalendarActions

/**
 * The range travels with the answer because the effects need it to merge the events.
 */
type Answer = UsersCalendar<CalendarEvent> & { range: DateRange }
/** For whom and with which filters it was asked. */
type DotsAnswer = Answer & Pick<State, 'selectedUserIds' | 'filters'>

export type UsersCalendarActions = OthersCalendarActions<Answer, DotsAnswer> & {
  onInit: () => void
  onGetUsers: () => CalendarUser[]
  onSelectUsersChange: (userIds: string[]) => void
  onResetDots: () => void
}

/**
 * For example 'mobile.app.calendar.staffs.userIds'. With another format the choices already saved
 * would not be found.
 */
const getPreference = (type: UsersCalendarKind, name: 'filters' | 'userIds') => `mobile.app.calendar.${type}.${name}`

const getInitialState = (props: Props): State => {
  const { teams, eventTypes, sessionTypes, enabledOtherTeams, type } = props
  const savedFilters = userPreferences.get<Partial<CalendarFilters>>(getPreference(type, 'filters'))
  return {
    ...getInitialDays(props),
    filters: getCalendarFilters(teams, eventTypes, sessionTypes, enabledOtherTeams, savedFilters),
    eventUsersMap: {},
    usersMap: {},
    selectedUserIds: [],
  }
}

/** Whose own event it is sees it as the person concerned, everybody else from outside. */
export const convertUsersEvents = (
  calendars: UsersCalendar<CalendarEvent>['calendars'],
  connectedUserId: string | null,
) => {
  // Holds an event once for each calendar it stands in; mergeRange makes one of them.
  const events: CalendarEvent[] = []
  const eventUsersMap: Record<string, string[]> = {}
  for (const [userId, eventsOfUser = []] of Object.entries(calendars)) {
    for (const event of eventsOfUser) {
      const uid = getUniqueIdOfEvent(event)
      // With ann: [lunch] and me: [lunch] the entry for the lunch grows from [] to ['ann'] to
      // ['ann', 'me']. A list that holds an event twice also adds its id twice, which the footer
      // evens out.
      eventUsersMap[uid] ??= []
      eventUsersMap[uid].push(userId)
      // Copied before the target is changed, so the answer's own objects stay as they were.
      events.push(userId === connectedUserId ? event : { ...event, target: CalendarTarget.Coach })
    }
  }
  return { events, eventUsersMap }
}

const getUsers = async ({ type, dao, accountSubscriptionId, onLazyGetPlayers }: Props): Promise<CalendarUser[]> => {
  if (type !== 'players') return (await onGetCalendarStaffs(dao, accountSubscriptionId)).users
  // Without players the list is empty, and so is the choice.
  const players = (await onLazyGetPlayers()) ?? []
  // The id is the user's and not the player's, since calendars are asked for by user; playerId is
  // carried along for whoever gets the pressed person.
  return players.map(({ userId, firstName, lastName, playerId }) => ({ id: userId, firstName, lastName, playerId }))
}

const search = async ({ filters, selectedUserIds }: State, props: Props, range: DateRange): Promise<Answer> => {
  const { dao, currentSeasonId, featureAccess } = props
  // Falls back when the filter has no list at all; an empty list stays empty.
  const eventTypes = filters.eventTypes ?? props.eventTypes
  const answer = await onGetCalendarEventsForUsers<CalendarEvent>(
    dao,
    range.startDate,
    range.endDate,
    selectedUserIds,
    eventTypes,
    getPhoneTimezone(),
    currentSeasonId,
    false,
    false,
    convertCalendarFiltersGameContextToInput(filters.gameContext, eventTypes, featureAccess.game.crudAvailableCtx),
    convertCalendarFiltersScoutEventContextToInput(filters),
    convertCalendarFiltersScoutReportTypeToInput(filters),
    filters.onlyInvited,
    featureAccess,
  )
  return { ...answer, range }
}

export const actionsUsersCalendar: ConfigActions<State, Props, Actions> = {
  ...getMovingActions<Props>(),

  onInit: {
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    // Whoever is choosing people goes on: any notification about an event brings him here.
    preEffects: ({ s: { usersMap, selectedUserIds }, getInitialState }) => ({
      ...getInitialState(),
      usersMap,
      selectedUserIds,
    }),
    // The order matters: onGetUsers sets selectedUserIds, and onGetEvents reads them for its
    // request. The other way round the first request would go out for the previous choice or for
    // nobody.
    getPromise: ({ s, a }) => a.onGetUsers().then(() => a.onGetEvents(s.currentDate, true)),
  },

  onGetUsers: {
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    getPromise: ({ p }) => getUsers(p),
    effects: ({ p, res }) => {
      const usersMap: State['usersMap'] = Object.fromEntries(res.map((user) => [user.id, user]))
      const savedIds = userPreferences.get<string[] | null>(getPreference(p.type, 'userIds')) ?? []
      // Saved people who are no longer in the list drop out: ['gone', 'ann', 'me'] becomes ['ann',
      // 'me']. The preference itself is not rewritten until the next choice. filter gives a new
      // array, so dots asked for before this count as outdated even if the ids are equal.
      return { usersMap, selectedUserIds: savedIds.filter((id) => usersMap[id]) }
    },
    sideEffects: ({ s, p }) => p.onSelectedUserIdsChange?.(s.selectedUserIds),
  },

  onGetEvents: {
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    // The map is emptied with the events, or it would keep naming people from the former choice.
    preEffects: ({ args: [, reset] }) =>
      reset ? { events: [], startDate: null, endDate: null, eventUsersMap: {} } : null,
    getPromise: ({ s, p, args: [date, reset] }) => {
      const { minDate, maxDate, selectedUserIds } = s
      const { calendarDisplay, startOfWeekIso } = p
      const range = getRangeAround(date, { calendarDisplay, startOfWeekIso, minDate, maxDate })
      // Null sends nothing: there is no range for the date, or it is loaded and no reset was asked
      // for.
      if (!range || (!reset && isRangeLoaded(s, range))) return null
      // With nobody chosen an empty answer takes the place of a request. It still carries the
      // range, so the week counts as loaded and is not left waiting.
      return selectedUserIds.length > 0 ? search(s, p, range) : Promise.resolve({ calendars: {}, range })
    },
    effects: ({ s, p, res: { calendars, range } }) => {
      const { events, eventUsersMap } = convertUsersEvents(calendars, p.connectedUserId)
      // Entries from earlier ranges stay. For an event that comes again the new list of people
      // replaces the old one.
      return { ...mergeRange(s, p, events, range), eventUsersMap: { ...s.eventUsersMap, ...eventUsersMap } }
    },
    // Remembered for onRetryGetEvent, which otherwise takes the current day.
    errorEffects: ({ args: [date] }) => ({ lastGetDateFailed: date }),
  },

  onGetEventDots: {
    conflictPolicy: ConflictPolicy.KEEP_ALL,
    getPromise: ({ s, p, args: [date] }) => {
      const range = getDotsRange(date, s, p)
      // Taken when the request is made, so the answer can later be compared with the state of that
      // moment.
      const { selectedUserIds, filters } = s
      return range && search(s, p, range).then((answer) => ({ ...answer, selectedUserIds, filters }))
    },
    effects: ({ s, p, res, args: [date] }) => {
      // Compared by identity, not content. Ignoring the answer also leaves dotBoundaries alone, so
      // the month can be asked for again.
      if (res.selectedUserIds !== s.selectedUserIds || res.filters !== s.filters) return null
      const { events } = convertUsersEvents(res.calendars, p.connectedUserId)
      return { ...mergeDots(s, p, events, res.range), dotBoundaries: updateDotsBoundaries(date, s.dotBoundaries) }
    },
  },

  onFiltersChange: {
    effects: ({ args: [filters] }) => ({ filters }),
    sideEffects: ({ s, p, a }) => {
      a.onResetDots()
      // Not awaited, and a failed save is swallowed: the filters hold in this store all the same,
      // and the events load without waiting.
      userPreferences.set(getPreference(p.type, 'filters'), s.filters).catch(noOp)
      a.onGetEvents(s.currentDate, true)
    },
  },

  // Shared by the changes of filters and of people, as both make the loaded dots wrong.
  onResetDots: () => noDots,

  onSelectUsersChange: {
    effects: ({ args: [selectedUserIds] }) => ({ selectedUserIds }),
    sideEffects: ({ s, p, a }) => {
      // Runs after effects, so s already holds the new choice for saving, for the callback and for
      // the request.
      a.onResetDots()
      userPreferences.set(getPreference(p.type, 'userIds'), s.selectedUserIds).catch(noOp)
      p.onSelectedUserIdsChange?.(s.selectedUserIds)
      // The reset is needed because the same days are wanted for other people; without it a loaded
      // range would be taken as done.
      a.onGetEvents(s.currentDate, true)
    },
  },
}

/**
 * onInit and onGetUsers are marked as loading from the start, so the view shows loading before the
 * first request is under way. Three watches follow the props: the first starts everything anew,
 * the second applies event types to what is loaded, the third loads the range of a new display.
 */
export const configUsersCalendar: StoreConfig<State, Props, Actions> = {
  name: 'UsersCalendar',
  isErrorManaged: true,
  getInitialState,
  actions: actionsUsersCalendar,
  initialActionsMarkedLoading: ['onInit', 'onGetUsers'],
  onPropsChange: [
    {
      // The kind belongs here because people, saved choice and saved filters all depend on it.
      getDeps: ({ currentSeasonId, featureAccess, lastRefreshDate, lastDeleteDate, type }) => [
        currentSeasonId,
        featureAccess.calendar.types,
        lastRefreshDate,
        lastDeleteDate,
        type,
      ],
      onMount: true,
      // Without a season nothing is loaded; the watch runs again when there is one.
      sideEffects: ({ p, a }) => p.currentSeasonId && a.onInit(),
    },
    {
      getDeps: ({ sessionTypesMap, monitoringTypesMap }) => [sessionTypesMap, monitoringTypesMap],
      effects: ({ s, p }) => applyEventTypes(s, p),
    },
    {
      // The filter sheet changes the display along with the filters.
      getDeps: ({ calendarDisplay }) => [calendarDisplay],
      // Without reset, so a range that is already loaded is not asked for again, for example on
      // going from a month to a week within it.
      sideEffects: ({ s, a }) => a.onGetEvents(s.currentDate, true),
    },
  ],
}
