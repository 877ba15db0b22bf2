import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { onGetCalendarEventsForUsers, onGetCalendarStaffs, type UsersCalendar } from '#/api/services/calendar'
import {
  type DateRange,
  getCurrentDateOfSeason,
  getDotsBoundariesForEndpoint,
  updateDotsBoundaries,
} from '#/club/calendar/calendarBounds'
import {
  convertCalendarFiltersGameContextToInput,
  convertCalendarFiltersScoutEventContextToInput,
  convertCalendarFiltersScoutReportTypeToInput,
  getCalendarFilters,
} from '#/club/calendar/calendarFilters'
import { getUniqueIdOfEvent } from '#/club/calendar/calendarItems'
import { type CalendarFilters, DEFAULT_ISO_START_WEEK } from '#/club/calendar/calendarRecords'
import { getRangeAround } from '#/club/calendar/calendarSearch'
import { applyEventTypes, isRangeLoaded, mergeDots, mergeRange, moveIntoBounds } from '#/club/calendar/loadedRange'
import type { UserCalendarInputs, UserCalendarState } from '#/club/calendar/UserCalendarContext'
import type { CalendarEvent, EventType, EventTypeMap } from '#/club/events/eventRecords'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { formatDate, isDateInRange } from '#/model/calendarDates'
import { CalendarTarget } from '#/model/enums'
import { getPhoneTimezone } from '#/platform/timeZone'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { type ConfigActions, ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

/** Staffs and scouts are the same people; only what the user has chosen is kept apart. */
export type UsersCalendarKind = 'players' | 'staffs' | 'scouts'

export type CalendarUser = { id: string; firstName: string; lastName: string; playerId?: string }

export type UsersCalendarState = Pick<
  UserCalendarState,
  | 'filters'
  | 'events'
  | 'minDate'
  | 'maxDate'
  | 'currentDate'
  | 'lastGetDateFailed'
  | 'startDate'
  | 'endDate'
  | 'eventDots'
  | 'eventDotsFiltered'
  | 'dotBoundaries'
> & {
  /** In whose calendars an event stands, by the event's unique id. */
  eventUsersMap: Record<string, string[] | undefined>
  /** Everybody who can be chosen. */
  usersMap: Record<string, CalendarUser | undefined>
  selectedUserIds: string[]
}

export type UsersCalendarProps = Pick<
  UserCalendarInputs,
  | 'teams'
  | 'teamIdsToIgnore'
  | 'eventTypes'
  | 'currentSeasonId'
  | 'seasons'
  | 'eventsNotPressable'
  | 'enabledOtherTeams'
> &
  Pick<UserCalendarState, 'calendarDisplay' | 'startOfWeekIso' | 'lastRefreshDate' | 'lastDeleteDate'> & {
    type: UsersCalendarKind
    onSelectedUserIdsChange?: (userIds: string[]) => void
    dao: APIClient
    connectedUserId: string | null
    accountSubscriptionId: string | null
    featureAccess: AppConfiguration
    lockerModeEnabled: boolean
    sessionTypesMap: EventTypeMap
    monitoringTypesMap: EventTypeMap
    sessionTypes: EventType[]
    onLazyGetPlayers: () => Promise<TeamSeasonPlayer[] | undefined>
  }
type Props = UsersCalendarProps
type State = UsersCalendarState
type Actions = UsersCalendarActions

type Answer = UsersCalendar<CalendarEvent> & { range: DateRange }
/** For whom and with which filters it was asked. */
type DotsAnswer = Answer & Pick<State, 'selectedUserIds' | 'filters'>

export type UsersCalendarActions = {
  onInit: () => void
  onGetUsers: () => CalendarUser[]
  /** Loads the week or month around the date, unless it is there. */
  onGetEvents: (date: string, reset?: boolean) => Answer
  /** Loads the dots of the date's month, once. */
  onGetEventDots: (date: string) => DotsAnswer
  onRetryGetEvent: () => void
  onLoadMore: () => void
  onRefresh: (date?: string) => void
  onCurrentDayChange: (day: string) => void
  onCalendarTodayPress: () => void
  onCalendarDayPress: (day: string) => void
  onFiltersChange: (filters: CalendarFilters) => void
  onSelectUsersChange: (userIds: string[]) => void
}

const getPreference = (type: UsersCalendarKind, name: 'filters' | 'userIds') => `mobile.app.calendar.${type}.${name}`

const noDots = { eventDots: {}, eventDotsFiltered: {}, dotBoundaries: {} }

const getInitialState = (props: Props): State => {
  const { seasons, currentSeasonId, teams, eventTypes, sessionTypes, enabledOtherTeams, type } = props
  const season = seasons.find(({ id }) => id === currentSeasonId)
  const savedFilters = userPreferences.get<Partial<CalendarFilters>>(getPreference(type, 'filters'))
  return {
    filters: getCalendarFilters(teams, eventTypes, sessionTypes, enabledOtherTeams, savedFilters),
    events: [],
    startDate: null,
    endDate: null,
    minDate: season?.extendedStartDate,
    maxDate: season?.extendedEndDate,
    currentDate: getCurrentDateOfSeason(season),
    lastGetDateFailed: null,
    ...noDots,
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
  const events: CalendarEvent[] = []
  const eventUsersMap: Record<string, string[]> = {}
  for (const [userId, eventsOfUser = []] of Object.entries(calendars)) {
    for (const event of eventsOfUser) {
      const uid = getUniqueIdOfEvent(event)
      eventUsersMap[uid] ??= []
      eventUsersMap[uid].push(userId)
      events.push(userId === connectedUserId ? event : { ...event, target: CalendarTarget.Coach })
    }
  }
  return { events, eventUsersMap }
}

const getUsers = async ({ type, dao, accountSubscriptionId, onLazyGetPlayers }: Props): Promise<CalendarUser[]> => {
  if (type !== 'players') return (await onGetCalendarStaffs(dao, accountSubscriptionId)).users
  const players = (await onLazyGetPlayers()) ?? []
  return players.map(({ userId, firstName, lastName, playerId }) => ({ id: userId, firstName, lastName, playerId }))
}

const search = async ({ filters, selectedUserIds }: State, props: Props, range: DateRange): Promise<Answer> => {
  const { dao, currentSeasonId, featureAccess } = props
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

const isDayLoaded = ({ currentDate, startDate, endDate }: State) =>
  isDateInRange(currentDate, startDate, endDate, 'day')

export const actionsUsersCalendar: ConfigActions<State, Props, Actions> = {
  onInit: {
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    preEffects: ({ getInitialState }) => getInitialState(),
    getPromise: ({ s, a }) => a.onGetUsers().then(() => a.onGetEvents(s.currentDate, true)),
  },

  onGetUsers: {
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    getPromise: ({ p }) => getUsers(p),
    effects: ({ p, res }) => {
      const usersMap: State['usersMap'] = Object.fromEntries(res.map((user) => [user.id, user]))
      const savedIds = userPreferences.get<string[] | null>(getPreference(p.type, 'userIds')) ?? []
      return { usersMap, selectedUserIds: savedIds.filter((id) => usersMap[id]) }
    },
    sideEffects: ({ s, p }) => p.onSelectedUserIdsChange?.(s.selectedUserIds),
  },

  onGetEvents: {
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    preEffects: ({ args: [, reset] }) =>
      reset ? { events: [], startDate: null, endDate: null, eventUsersMap: {} } : null,
    getPromise: ({ s, p, args: [date, reset] }) => {
      const { minDate, maxDate, selectedUserIds } = s
      const { calendarDisplay, startOfWeekIso } = p
      const range = getRangeAround(date, { calendarDisplay, startOfWeekIso, minDate, maxDate })
      if (!range || (!reset && isRangeLoaded(s, range))) return null
      return selectedUserIds.length > 0 ? search(s, p, range) : Promise.resolve({ calendars: {}, range })
    },
    effects: ({ s, p, res: { calendars, range } }) => {
      const { events, eventUsersMap } = convertUsersEvents(calendars, p.connectedUserId)
      return { ...mergeRange(s, p, events, range), eventUsersMap: { ...s.eventUsersMap, ...eventUsersMap } }
    },
    errorEffects: ({ args: [date] }) => ({ lastGetDateFailed: date }),
  },

  onGetEventDots: {
    conflictPolicy: ConflictPolicy.KEEP_ALL,
    getPromise: ({ s, p, args: [date] }) => {
      const startOfWeek = p.startOfWeekIso ?? DEFAULT_ISO_START_WEEK
      const range = getDotsBoundariesForEndpoint(date, s.minDate, s.maxDate, s.dotBoundaries, startOfWeek)
      const { selectedUserIds, filters } = s
      return range && search(s, p, range).then((answer) => ({ ...answer, selectedUserIds, filters }))
    },
    effects: ({ s, p, res, args: [date] }) => {
      if (res.selectedUserIds !== s.selectedUserIds || res.filters !== s.filters) return null
      const { events } = convertUsersEvents(res.calendars, p.connectedUserId)
      return { ...mergeDots(s, p, events, res.range), dotBoundaries: updateDotsBoundaries(date, s.dotBoundaries) }
    },
  },

  onRetryGetEvent: { getPromise: ({ s, a }) => a.onGetEvents(s.lastGetDateFailed ?? s.currentDate, true) },

  onLoadMore: {
    getPromise: ({ s, a }) => (s.endDate ? a.onGetEvents(formatDate(dayjs(s.endDate).add(1, 'day'))) : null),
  },

  onRefresh: {
    preEffects: ({ args: [date] }) => (date ? { currentDate: formatDate(date) } : null),
    getPromise: ({ s, a }) => a.onGetEvents(s.currentDate, true),
  },

  onCurrentDayChange: ({ args: [currentDate] }) => ({ currentDate }),

  onCalendarTodayPress: {
    effects: () => ({ currentDate: formatDate() }),
    sideEffects: ({ s, a }) => isDayLoaded(s) || a.onGetEvents(s.currentDate, true),
  },

  onCalendarDayPress: {
    effects: ({ s, args: [day] }) => ({ currentDate: moveIntoBounds(day, s) }),
    sideEffects: ({ s, a }) => isDayLoaded(s) || a.onGetEvents(s.currentDate, true),
  },

  onFiltersChange: {
    effects: ({ args: [filters] }) => ({ filters, ...noDots }),
    sideEffects: ({ s, p, a }) => {
      userPreferences.set(getPreference(p.type, 'filters'), s.filters).catch(noOp)
      a.onGetEvents(s.currentDate, true)
    },
  },

  onSelectUsersChange: {
    effects: ({ args: [selectedUserIds] }) => ({ selectedUserIds, ...noDots }),
    sideEffects: ({ s, p, a }) => {
      userPreferences.set(getPreference(p.type, 'userIds'), s.selectedUserIds).catch(noOp)
      p.onSelectedUserIdsChange?.(s.selectedUserIds)
      a.onGetEvents(s.currentDate, true)
    },
  },
}

export const configUsersCalendar: StoreConfig<State, Props, Actions> = {
  name: 'UsersCalendar',
  isErrorManaged: true,
  getInitialState,
  actions: actionsUsersCalendar,
  initialActionsMarkedLoading: ['onInit', 'onGetUsers'],
  onPropsChange: [
    {
      getDeps: ({ currentSeasonId, featureAccess, lastRefreshDate, lastDeleteDate, type }) => [
        currentSeasonId,
        featureAccess.calendar.types,
        lastRefreshDate,
        lastDeleteDate,
        type,
      ],
      onMount: true,
      sideEffects: ({ p, a }) => p.currentSeasonId && a.onInit(),
    },
    {
      getDeps: ({ sessionTypesMap, monitoringTypesMap }) => [sessionTypesMap, monitoringTypesMap],
      effects: ({ s, p }) => applyEventTypes(s, p),
    },
    {
      // The filter sheet changes the display along with the filters.
      getDeps: ({ calendarDisplay }) => [calendarDisplay],
      sideEffects: ({ s, a }) => a.onGetEvents(s.currentDate, true),
    },
  ],
}
