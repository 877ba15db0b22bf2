/*
 * Holds the state, the props and the day-to-day movement on which the stores for one player and
 * for several people are built. Events are tracked as one loaded stretch from startDate to
 * endDate, dots separately through dotBoundaries. The moving actions change currentDate where
 * needed and leave the loading to onGetEvents, which each store has to supply next to them.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { type DateRange, getCurrentDateOfSeason, getDotsBoundariesForEndpoint } from '#/club/calendar/calendarBounds'
import { type CalendarFilters, DEFAULT_ISO_START_WEEK } from '#/club/calendar/calendarRecords'
import { moveIntoBounds } from '#/club/calendar/loadedRange'
import type { UserCalendarInputs, UserCalendarState } from '#/club/calendar/UserCalendarContext'
import type { EventTypeMap } from '#/club/events/eventRecords'
import { formatDate, isDateInRange } from '#/model/calendarDates'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { ConfigActions } from '#/store/useLocalStore'

// What a player's calendar and that of several people have in common.

export type OthersCalendarState = Pick<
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

export type OthersCalendarProps = Pick<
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
    dao: APIClient
    connectedUserId: string | null
    featureAccess: AppConfiguration
    lockerModeEnabled: boolean
    sessionTypesMap: EventTypeMap
    monitoringTypesMap: EventTypeMap
  }

type MovingActions = {
  onRetryGetEvent: () => void
  onLoadMore: () => void
  onRefresh: (date?: string) => void
  onCurrentDayChange: (day: string) => void
  onCalendarTodayPress: () => void
  onCalendarDayPress: (day: string) => void
}

export type OthersCalendarActions<Answer, DotsAnswer> = MovingActions & {
  /** Loads the week or month around the date, unless it is there. */
  onGetEvents: (date: string, reset?: boolean) => Answer
  /** Loads the dots of the date's month, once. */
  onGetEventDots: (date: string) => DotsAnswer
  onFiltersChange: (filters: CalendarFilters) => void
}

/**
 * The boundaries go together with the dots: getDotsRange derives from them what is left to ask
 * for, so months whose dots were dropped would otherwise not be asked for again.
 */
export const noDots = { eventDots: {}, eventDotsFiltered: {}, dotBoundaries: {} }

/** Nothing is loaded, and the season's current day is shown. */
export const getInitialDays = ({ seasons, currentSeasonId }: OthersCalendarProps) => {
  // If no season has the current id, minDate and maxDate stay undefined.
  const season = seasons.find(({ id }) => id === currentSeasonId)
  return {
    events: [],
    startDate: null,
    endDate: null,
    minDate: season?.extendedStartDate,
    maxDate: season?.extendedEndDate,
    currentDate: getCurrentDateOfSeason(season),
    lastGetDateFailed: null,
    ...noDots,
  }
}

/** What is left to ask for of the date's month. */
export const getDotsRange = (date: string, state: OthersCalendarState, props: OthersCalendarProps): DateRange | null =>
  getDotsBoundariesForEndpoint(
    date,
    state.minDate,
    state.maxDate,
    state.dotBoundaries,
    props.startOfWeekIso ?? DEFAULT_ISO_START_WEEK,
  )

const isDayLoaded = ({ currentDate, startDate, endDate }: OthersCalendarState) =>
  isDateInRange(currentDate, startDate, endDate, 'day')

/**
 * The answer is left unknown because the two stores load different things; the moving actions pass
 * it on without reading it.
 */
type LoadingActions = MovingActions & { onGetEvents: (date: string, reset?: boolean) => unknown }

/** How the user gets from day to day. */
export const getMovingActions = <Props>(): Pick<
  ConfigActions<OthersCalendarState, Props, LoadingActions>,
  keyof MovingActions
> => ({
  onRetryGetEvent: { getPromise: ({ s, a }) => a.onGetEvents(s.lastGetDateFailed ?? s.currentDate, true) },
  onLoadMore: {
    // The day after the loaded stretch lies in the next week or month: with an end on 16 June it
    // asks for 17 June. While nothing is loaded there is nothing to continue from.
    getPromise: ({ s, a }) => (s.endDate ? a.onGetEvents(formatDate(dayjs(s.endDate).add(1, 'day'))) : null),
  },
  onRefresh: {
    // Without a date the current day stays, and the reload happens all the same.
    preEffects: ({ s, args: [date] }) => (date ? { currentDate: moveIntoBounds(date, s) } : null),
    getPromise: ({ s, a }) => a.onGetEvents(s.currentDate, true),
  },
  // Moves the day without loading, unlike the two presses below.
  onCurrentDayChange: ({ args: [currentDate] }) => ({ currentDate }),
  onCalendarTodayPress: {
    effects: ({ s }) => ({ currentDate: moveIntoBounds(formatDate(), s) }),
    // Runs after effects, so it is the new day that is looked up. If that day is not loaded, the
    // reset drops the old stretch instead of joining it to one that may lie months away.
    sideEffects: ({ s, a }) => isDayLoaded(s) || a.onGetEvents(s.currentDate, true),
  },
  onCalendarDayPress: {
    effects: ({ s, args: [day] }) => ({ currentDate: moveIntoBounds(day, s) }),
    sideEffects: ({ s, a }) => isDayLoaded(s) || a.onGetEvents(s.currentDate, true),
  },
})
