import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { onGetCalendarEventsForUser } from '#/api/services/calendar'
import {
  type DateRange,
  getCurrentDateOfSeason,
  getDotsBoundariesForEndpoint,
  updateDotsBoundaries,
} from '#/club/calendar/calendarBounds'
import { getCalendarFilters } from '#/club/calendar/calendarFilters'
import { CalendarDisplay, type CalendarFilters, DEFAULT_ISO_START_WEEK } from '#/club/calendar/calendarRecords'
import { createCalendarSearch, getRangeAround } from '#/club/calendar/calendarSearch'
import { applyEventTypes, isRangeLoaded, mergeDots, mergeRange, moveIntoBounds } from '#/club/calendar/loadedRange'
import type { UserCalendarInputs, UserCalendarState } from '#/club/calendar/UserCalendarContext'
import type { CalendarEvent, EventTypeMap } from '#/club/events/eventRecords'
import { formatDate, isDateInRange } from '#/model/calendarDates'
import { CalendarTarget } from '#/model/enums'
import { getPhoneTimezone } from '#/platform/timeZone'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'

export type PlayerCalendarState = Pick<
  UserCalendarState,
  | 'events'
  | 'startDate'
  | 'endDate'
  | 'minDate'
  | 'maxDate'
  | 'currentDate'
  | 'filters'
  | 'eventDots'
  | 'eventDotsFiltered'
  | 'dotBoundaries'
  | 'lastGetDateFailed'
>

export type PlayerCalendarProps = Pick<
  UserCalendarInputs,
  | 'teams'
  | 'teamIdsToIgnore'
  | 'eventTypes'
  | 'currentSeasonId'
  | 'seasons'
  | 'eventsNotPressable'
  | 'enabledOtherTeams'
> &
  Pick<UserCalendarState, 'startOfWeekIso' | 'lastRefreshDate' | 'lastDeleteDate'> & {
    /** The player's; without one there is no calendar. */
    userId?: string | null
    dao: APIClient
    connectedUserId: string | null
    featureAccess: AppConfiguration
    lockerModeEnabled: boolean
    sessionTypesMap: EventTypeMap
    monitoringTypesMap: EventTypeMap
  }

type Answer = { events: CalendarEvent[]; range: DateRange }

export type PlayerCalendarActions = {
  /** Loads the date's month, unless it is there. */
  onGetEvents: (date: string, reset?: boolean) => Answer
  /** Loads the dots of the date's month, once. */
  onGetEventDots: (date: string) => Answer & Pick<PlayerCalendarState, 'filters'>
  onRetryGetEvent: () => void
  onLoadMore: () => void
  onRefresh: (date?: string) => void
  onCurrentDayChange: (day: string) => void
  onCalendarTodayPress: () => void
  onCalendarDayPress: (day: string) => void
  onFiltersChange: (filters: CalendarFilters) => void
}

type State = PlayerCalendarState
type Props = PlayerCalendarProps

const noDots = { eventDots: {}, eventDotsFiltered: {}, dotBoundaries: {} }

const getInitialState = ({ seasons, currentSeasonId, teams, eventTypes, enabledOtherTeams }: Props): State => {
  const season = seasons.find(({ id }) => id === currentSeasonId)
  return {
    events: [],
    startDate: null,
    endDate: null,
    minDate: season?.extendedStartDate,
    maxDate: season?.extendedEndDate,
    currentDate: getCurrentDateOfSeason(season),
    filters: { ...getCalendarFilters(teams, eventTypes, [], enabledOtherTeams), sessionColor: true },
    lastGetDateFailed: null,
    ...noDots,
  }
}

/** Whose own event it is sees it as the person concerned, everybody else from outside. */
const search = async ({ filters }: State, props: Props, range: DateRange, isForDots = false): Promise<Answer> => {
  const { dao, userId, connectedUserId, featureAccess } = props
  const account = { ...props, haveGameAnalytics: false }
  const { withQuestionnaire, withAnalytics, invitedEvents, ...input } = createCalendarSearch(
    range,
    filters,
    account,
    getPhoneTimezone(),
  )
  const asked = isForDots ? input : { ...input, invitedEvents }
  const events = await onGetCalendarEventsForUser<CalendarEvent>(dao, userId, asked, featureAccess)
  return {
    events: userId === connectedUserId ? events : events.map((event) => ({ ...event, target: CalendarTarget.Coach })),
    range,
  }
}

const isDayLoaded = ({ currentDate, startDate, endDate }: State) =>
  isDateInRange(currentDate, startDate, endDate, 'day')

export const configPlayerCalendar: StoreConfig<State, Props, PlayerCalendarActions> = {
  name: 'PlayerCalendar',
  isErrorManaged: true,
  getInitialState,
  onPropsChange: [
    {
      getDeps: ({ userId, currentSeasonId, featureAccess, lastRefreshDate, lastDeleteDate }) => [
        userId,
        currentSeasonId,
        featureAccess.calendar.types,
        lastRefreshDate,
        lastDeleteDate,
      ],
      onMount: true,
      sideEffects: ({ s, p, a }) => p.currentSeasonId && a.onGetEvents(s.currentDate, true),
    },
    {
      getDeps: ({ sessionTypesMap, monitoringTypesMap }) => [sessionTypesMap, monitoringTypesMap],
      effects: ({ s, p }) => applyEventTypes(s, p),
    },
  ],
  actions: {
    onGetEvents: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      preEffects: ({ args: [, reset] }) => (reset ? { events: [], startDate: null, endDate: null } : null),
      getPromise: ({ s, p, args: [date, reset] }) => {
        const range = getRangeAround(date, { ...s, calendarDisplay: CalendarDisplay.Month })
        return range && (reset || !isRangeLoaded(s, range)) ? search(s, p, range) : null
      },
      effects: ({ s, p, res: { events, range } }) => mergeRange(s, p, events, range),
      errorEffects: ({ args: [date] }) => ({ lastGetDateFailed: date }),
    },

    onGetEventDots: {
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      getPromise: ({ s, p, args: [date] }) => {
        const startOfWeek = p.startOfWeekIso ?? DEFAULT_ISO_START_WEEK
        const range = getDotsBoundariesForEndpoint(date, s.minDate, s.maxDate, s.dotBoundaries, startOfWeek)
        return range && search(s, p, range, true).then((answer) => ({ ...answer, filters: s.filters }))
      },
      effects: ({ s, p, res: { events, range, filters }, args: [date] }) =>
        // What was asked with other filters may lack events.
        filters === s.filters
          ? { ...mergeDots(s, p, events, range), dotBoundaries: updateDotsBoundaries(date, s.dotBoundaries) }
          : null,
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
      sideEffects: ({ s, a }) => a.onGetEvents(s.currentDate, true),
    },
  },
}
