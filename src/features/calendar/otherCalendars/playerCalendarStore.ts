/*
 * Keeps the calendar of one player as seen by somebody who may be another person. Mounting, a
 * changed player or season and a refresh lead to onGetEvents, which loads a month at a time and
 * merges it into the loaded stretch. Dots are fetched separately by onGetEventDots through the
 * same search. Moving between days comes from the shared actions, which call the onGetEvents
 * defined here.
 */
import { onGetCalendarEventsForUser } from '#/api/services/calendar'
import { type DateRange, updateDotsBoundaries } from '#/club/calendar/calendarBounds'
import { getCalendarFilters } from '#/club/calendar/calendarFilters'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { createCalendarSearch, getRangeAround } from '#/club/calendar/calendarSearch'
import { applyEventTypes, isRangeLoaded, mergeDots, mergeRange } from '#/club/calendar/loadedRange'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { CalendarTarget } from '#/model/enums'
import { getPhoneTimezone } from '#/platform/timeZone'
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

export type PlayerCalendarState = OthersCalendarState

export type PlayerCalendarProps = OthersCalendarProps & {
  /** The player's; without one there is no calendar. */
  userId?: string | null
}

type Answer = { events: CalendarEvent[]; range: DateRange }

export type PlayerCalendarActions = OthersCalendarActions<Answer, Answer & Pick<PlayerCalendarState, 'filters'>>

type State = PlayerCalendarState
type Props = PlayerCalendarProps

/**
 * The filters start from the defaults for the given teams and event types; here they are neither
 * read from the preferences nor saved to them.
 */
const getInitialState = (props: Props): State => {
  const { teams, eventTypes, enabledOtherTeams } = props
  return {
    ...getInitialDays(props),
    filters: { ...getCalendarFilters(teams, eventTypes, [], enabledOtherTeams), sessionColor: true },
  }
}

/** Whose own event it is sees it as the person concerned, everybody else from outside. */
const search = async ({ filters }: State, props: Props, range: DateRange, isForDots = false): Promise<Answer> => {
  const { dao, userId, connectedUserId, featureAccess } = props
  // Stands after the spread so that false wins over whatever the props say.
  const account = { ...props, haveGameAnalytics: false }
  // The two flags are taken out so that they do not reach the request; invitedEvents is put back
  // below where it is wanted.
  const { withQuestionnaire, withAnalytics, invitedEvents, ...input } = createCalendarSearch(
    range,
    filters,
    account,
    getPhoneTimezone(),
  )
  // Dots are asked for without invitedEvents, the events themselves with it.
  const asked = isForDots ? input : { ...input, invitedEvents }
  const events = await onGetCalendarEventsForUser<CalendarEvent>(dao, userId, asked, featureAccess)
  // The events are copied with another target, so the objects from the answer stay unchanged.
  return {
    events: userId === connectedUserId ? events : events.map((event) => ({ ...event, target: CalendarTarget.Coach })),
    range,
  }
}

export const actionsPlayerCalendar: ConfigActions<State, Props, PlayerCalendarActions> = {
  ...getMovingActions<Props>(),

  onGetEvents: {
    conflictPolicy: ConflictPolicy.KEEP_LAST,
    // With reset the stretch is emptied at once, so old events do not stay on screen or get merged
    // with the new answer.
    preEffects: ({ args: [, reset] }) => (reset ? { events: [], startDate: null, endDate: null } : null),
    getPromise: ({ s, p, args: [date, reset] }) => {
      // This calendar loads whole months whatever display the user has elsewhere.
      const range = getRangeAround(date, { ...s, calendarDisplay: CalendarDisplay.Month })
      // Null means that nothing is sent: either there is no range for the date, or it is loaded
      // and no reset was asked for.
      return range && (reset || !isRangeLoaded(s, range)) ? search(s, p, range) : null
    },
    effects: ({ s, p, res: { events, range } }) => mergeRange(s, p, events, range),
    // Remembered for onRetryGetEvent, which otherwise takes the current day.
    errorEffects: ({ args: [date] }) => ({ lastGetDateFailed: date }),
  },

  onGetEventDots: {
    conflictPolicy: ConflictPolicy.KEEP_ALL,
    getPromise: ({ s, p, args: [date] }) => {
      const range = getDotsRange(date, s, p)
      return range && search(s, p, range, true).then((answer) => ({ ...answer, filters: s.filters }))
    },
    // The filters are compared by identity, so a new object with equal content also outdates the
    // answer. The boundaries are then left alone, and the month can be asked for again.
    effects: ({ s, p, res: { events, range, filters }, args: [date] }) =>
      // What was asked with other filters may lack events.
      filters === s.filters
        ? { ...mergeDots(s, p, events, range), dotBoundaries: updateDotsBoundaries(date, s.dotBoundaries) }
        : null,
  },

  onFiltersChange: {
    // Filters and dots change in one step, so dots found with the old filters are not shown beside
    // the new ones.
    effects: ({ args: [filters] }) => ({ filters, ...noDots }),
    sideEffects: ({ s, a }) => a.onGetEvents(s.currentDate, true),
  },
}

export const configPlayerCalendar: StoreConfig<State, Props, PlayerCalendarActions> = {
  name: 'PlayerCalendar',
  isErrorManaged: true,
  getInitialState,
  onPropsChange: [
    {
      // Takes the calendar types and not the whole of featureAccess, so other changes in the
      // configuration do not reload the events.
      getDeps: ({ userId, currentSeasonId, featureAccess, lastRefreshDate, lastDeleteDate }) => [
        userId,
        currentSeasonId,
        featureAccess.calendar.types,
        lastRefreshDate,
        lastDeleteDate,
      ],
      onMount: true,
      // Without a season nothing is asked for; the watch runs again once currentSeasonId changes.
      sideEffects: ({ s, p, a }) => p.currentSeasonId && a.onGetEvents(s.currentDate, true),
    },
    {
      getDeps: ({ sessionTypesMap, monitoringTypesMap }) => [sessionTypesMap, monitoringTypesMap],
      // Works on what is loaded, without a new request.
      effects: ({ s, p }) => applyEventTypes(s, p),
    },
  ],
  actions: actionsPlayerCalendar,
}
