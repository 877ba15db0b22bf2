/*
 * Configures the local store behind a user's calendar: the events of a loaded date range, today's
 * events with filters of their own, and the dots of the month grid. Watches on the props reset,
 * relabel or reload parts of the state, while the actions ask the back end and merge its answers.
 * Refreshing, retrying, loading more and changing filters all go through onGetEvents, which reads
 * bounds and filters from the state, so these must be set before it runs. Today's events and the
 * dots are fetched apart from the list. Filters, by season, and the display choice are also kept
 * in the user preferences.
 */
import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { onEventConvocationAnswer, onGetCalendarEventsForUser } from '#/api/services/calendar'
import type { CalendarEvent, EventType, EventTypeMap } from '#/club/events/eventRecords'
import { translate } from '#/i18n/toolkit'
import { formatDate, isDateInRange } from '#/model/calendarDates'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { AccountType } from '#/session/profile/accounts'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import {
  type DateRange,
  getCurrentDateOfSeason,
  getDotsBoundariesForEndpoint,
  retrieveCalendarBoundaries,
  updateDotsBoundaries,
} from './calendarBounds'
import { getCalendarFilters } from './calendarFilters'
import { generateCalendarEventUniqueId, generateTodayEvents, labelItems } from './calendarItems'
import { CalendarDisplay, type CalendarFilters, DEFAULT_ISO_START_WEEK } from './calendarRecords'
import { createCalendarSearch, getRangeAround } from './calendarSearch'
import { answerAttendance, answerQuestionnaire, removeEvent, updateEventStatus } from './changeCalendarItems'
import { filterCalendarEvents } from './filterCalendarEvents'
import { applyEventTypes, isRangeLoaded, mergeDots, mergeRange, moveIntoBounds } from './loadedRange'
import type { UserCalendarActions, UserCalendarInputs, UserCalendarState } from './UserCalendarContext'

/**
 * Changing this key would leave the filters already saved under it unread.
 */
export const FILTERS_PREFERENCE = 'mobile.app.calendar.filters'
export const DISPLAY_PREFERENCE = 'mobile.app.calendar.display_as_month'

export type UserCalendarProps = UserCalendarInputs & {
  dao: APIClient
  connectedUserId: string | null
  connectedPlayerId: string | null
  sportId: string | null
  featureAccess: AppConfiguration
  profileUserType: AccountType | undefined
  lockerModeEnabled: boolean
  sessionTypesMap: EventTypeMap
  monitoringTypesMap: EventTypeMap
  /** The account's active session types. */
  sessionTypes: EventType[]
  /** "YYYY-MM-DD". */
  today: string
  timezone: string | undefined
}

type State = UserCalendarState
type Props = UserCalendarProps

/** Filters by season id. */
type SavedFilters = Record<string, CalendarFilters | undefined>

/**
 * Falls back to an empty record, so callers can index or spread the result before anything has
 * been saved.
 */
const readSavedFilters = () => userPreferences.get<SavedFilters | null>(FILTERS_PREFERENCE) ?? {}

/**
 * Filters are saved only under a season id, by onFiltersChange, so without a current season there
 * is no saved choice to bring in.
 */
const computeFilters = ({ teams, eventTypes, sessionTypes, enabledOtherTeams, currentSeasonId }: Props) =>
  getCalendarFilters(teams, eventTypes, sessionTypes, enabledOtherTeams, readSavedFilters()[currentSeasonId ?? ''])

/** What begins anew with each season. */
const openSeason = ({ seasons, currentSeasonId, profileUserType }: Props) => {
  // Stays undefined when the current season isn't among the seasons, and the helpers below are
  // then called with no season.
  const season = seasons.find(({ id }) => id === currentSeasonId)
  return {
    events: [],
    startDate: null,
    endDate: null,
    currentDate: getCurrentDateOfSeason(season),
    calendarDisplay: userPreferences.get(DISPLAY_PREFERENCE) === true ? CalendarDisplay.Month : CalendarDisplay.Week,
    ...retrieveCalendarBoundaries(season, profileUserType),
  }
}

/**
 * Position of currentSeasonId in the getDeps array of the first watch below. Whoever reorders that
 * array must change this too, or another prop would reopen the season.
 */
const SEASON_INDEX = 2

/**
 * Any change recomputes the filters, but only a new season drops the loaded events and resets day
 * and bounds. With indices [0], new teams, the list stays; with [2] openSeason runs as well.
 * Spreading false adds nothing.
 */
const onPropsChangeReducer = ({ p, indices }: { p: Props; indices: number[] }): Partial<State> => ({
  filters: computeFilters(p),
  ...(indices.includes(SEASON_INDEX) && openSeason(p)),
})

/**
 * A null date means that the thing has not happened yet. The watch on today relies on this when it
 * looks at lastRefreshTodayDate.
 */
const getInitialState = (props: Props): State => ({
  ...openSeason(props),
  today: props.today,
  startOfWeekIso: props.defautStartOfWeekIso,
  filters: computeFilters(props),
  todayEvents: [],
  todayOptions: { filters: null, allTeamIds: null },
  eventDots: {},
  eventDotsFiltered: {},
  dotBoundaries: {},
  lastGetDateFailed: null,
  lastRefreshDate: null,
  lastRefreshTodayDate: null,
  lastDeleteDate: null,
})

/**
 * The list, today's events and the dots all ask through here and differ only in range, filters and
 * the dots flag.
 */
const search = (props: Props, range: DateRange, filters: Partial<CalendarFilters>, isForDots?: boolean) =>
  onGetCalendarEventsForUser<CalendarEvent>(
    props.dao,
    props.connectedUserId,
    createCalendarSearch(range, filters, props, props.timezone, isForDots),
    props.featureAccess,
  )

const now = () => new Date().toISOString()

export const configUserCalendar: StoreConfig<State, Props, UserCalendarActions> = {
  name: 'UserCalendar',
  getInitialState,
  // Another sport has other teams, of which nothing is loaded.
  getOwner: ({ connectedUserId, connectedPlayerId, sportId }) => [connectedUserId, connectedPlayerId, sportId],
  onPropsChange: [
    {
      getDeps: ({ teams, eventTypes, currentSeasonId, sessionTypes }) => [
        teams,
        eventTypes,
        currentSeasonId,
        sessionTypes,
      ],
      effects: onPropsChangeReducer,
    },
    {
      // Events already loaded get their new labels without a request. Today's events are stored
      // apart from the list, so they need a pass of their own, with the filters they were asked
      // with.
      getDeps: ({ sessionTypesMap, monitoringTypesMap }) => [sessionTypesMap, monitoringTypesMap],
      effects: ({ s, p }) => ({
        ...applyEventTypes(s, p),
        todayEvents: labelItems(s.todayEvents, s.todayOptions.filters, p.sessionTypesMap, p.monitoringTypesMap),
      }),
    },
    {
      // A new default also replaces a start of week chosen through onSetStartOfWeek.
      getDeps: ({ defautStartOfWeekIso }) => [defautStartOfWeekIso],
      effects: ({ p }) => ({ startOfWeekIso: p.defautStartOfWeekIso }),
    },
    {
      // Called without a date, onRefresh keeps the current day and loads its events anew.
      getDeps: ({ lockerModeEnabled }) => [lockerModeEnabled],
      sideEffects: ({ p, a }) => p.connectedUserId && a.onRefresh(),
    },
    {
      // Whoever left the calendar on today finds the new day.
      getDeps: ({ today }) => [today],
      // s.today is still the former day here, which is what makes the comparison work. When today
      // goes from the 4th to the 5th, a calendar on the 4th moves to the 5th, and one on the 20th
      // stays there.
      effects: ({ s, p: { today } }) => ({
        today,
        currentDate: s.currentDate === s.today ? moveIntoBounds(today, s) : s.currentDate,
      }),
      // Null until today's events have been fetched once, so a calendar that never asked for them
      // doesn't start to when the day changes.
      sideEffects: ({ s, a }) =>
        s.lastRefreshTodayDate && a.onGetTodayEvents(s.todayOptions.filters, s.todayOptions.allTeamIds),
    },
    {
      // After a flight all events are at other hours, and some on other days.
      getDeps: ({ timezone }) => [timezone],
      // The present moment goes along as the previous date, so that onRefresh reloads today's
      // events even when another day is shown.
      sideEffects: ({ p, a }) => p.connectedUserId && a.onRefresh(undefined, now()),
    },
  ],
  actions: {
    onGetEvents: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // A forced load drops the list and its range first, so no old event is left to be merged
      // with the answer.
      preEffects: ({ args: [, force] }) => (force ? { events: [], startDate: null, endDate: null } : null),
      getPromise: ({ s, p, args: [date, force] }) => {
        const range = getRangeAround(date, s)
        // Null means that no request is made: either there is no range around the date, or it is
        // loaded already and nobody forced it.
        if (!range || (!force && isRangeLoaded(s, range))) return null
        // The range travels with the events, because the effects must record what was asked for.
        return search(p, range, s.filters).then((events) => ({ events, range }))
      },
      effects: ({ s, p, res: { events, range } }) => ({ ...mergeRange(s, p, events, range), lastRefreshDate: now() }),
      errorEffects: ({ args: [date] }) => ({ lastGetDateFailed: date }),
    },

    onRetryGetEvent: {
      // Starts from the day whose request failed, or from the current day when none is recorded.
      // It is forced, so the list is rebuilt around that day.
      getPromise: ({ s, a }) => a.onGetEvents(s.lastGetDateFailed ?? s.currentDate, true),
    },

    onLoadMore: {
      // Asks around the day after the loaded end: with an end on the 14th, that is the 15th. A
      // null end means nothing is loaded yet, so there is nothing to continue.
      getPromise: ({ s, a }) => (s.endDate ? a.onGetEvents(formatDate(dayjs(s.endDate).add(1, 'day'))) : null),
    },

    onRefresh: {
      // The month grid asks anew too: a series, or somebody else, may have changed any month.
      preEffects: ({ s, args: [date] }) => ({
        currentDate: date ? moveIntoBounds(date, s) : s.currentDate,
        dotBoundaries: {},
      }),
      getPromise: ({ s: { currentDate, todayOptions }, a, args: [, previousDate] }) => {
        // Today's events are reloaded when either of these is today. The previous date may be a
        // full timestamp, as from the time zone watch, so it is formatted before days are compared
        // as text.
        const days = [currentDate, previousDate && formatDate(previousDate)]
        return Promise.all([
          a.onGetEvents(currentDate, true),
          days.includes(formatDate()) && a.onGetTodayEvents(todayOptions.filters, todayOptions.allTeamIds),
        ])
      },
    },

    onGetTodayEvents: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ s, p, args: [filters] }) => {
        const today = dayjs()
        // The device's local day, written as UTC instants. Two hours ahead of UTC, it runs from
        // 22:00 on the day before to 21:59:59.999.
        const range = { startDate: today.startOf('day').toISOString(), endDate: today.endOf('day').toISOString() }
        // The calendar's own game context fills in when the caller gives none. Null filters are
        // fine, as spreading null adds nothing.
        return search(p, range, { ...filters, gameContext: filters?.gameContext ?? s.filters.gameContext })
      },
      // The answer is filtered once more here, by teams too. The arguments are kept in
      // todayOptions so that later refreshes and relabelling can repeat them.
      effects: ({ p, res, args: [filters, allTeamIds] }) => ({
        todayEvents: generateTodayEvents(
          filterCalendarEvents(res, filters, allTeamIds, p.teamIdsToIgnore, p.featureAccess),
          filters,
          p.sessionTypesMap,
          p.monitoringTypesMap,
          p.eventsNotPressable,
          p.lockerModeEnabled,
        ),
        todayOptions: { filters, allTeamIds },
        lastRefreshTodayDate: now(),
      }),
    },

    onGetEventDots: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      getPromise: ({ s, p, args: [date] }) => {
        const startOfWeek = s.startOfWeekIso ?? DEFAULT_ISO_START_WEEK
        const range = getDotsBoundariesForEndpoint(date, s.minDate, s.maxDate, s.dotBoundaries, startOfWeek)
        // No range means nothing to ask. The filters are noted as they are at the time of the
        // request, for the effects to compare.
        return range && search(p, range, s.filters, true).then((events) => ({ events, range, filters: s.filters }))
      },
      // The dots are merged in either case, but the month is noted as loaded only if the filters
      // object is still the same one. The comparison is by identity, so an equal copy counts as a
      // change.
      effects: ({ s, p, res: { events, range, filters }, args: [date] }) => ({
        ...mergeDots(s, p, events, range),
        // What was asked with other filters may lack events.
        dotBoundaries: filters === s.filters ? updateDotsBoundaries(date, s.dotBoundaries) : s.dotBoundaries,
      }),
    },

    // Only notes the day, without moving it into bounds or loading anything, unlike
    // onCalendarDayPress.
    onCurrentDayChange: ({ args: [currentDate] }) => ({ currentDate }),

    onCalendarTodayPress: {
      effects: ({ s }) => ({ currentDate: moveIntoBounds(formatDate(), s) }),
      // Looks at the day after it was moved into bounds. Inside the loaded range nothing is
      // fetched; outside it, a forced load replaces the list, so no gap arises between two loaded
      // stretches.
      sideEffects: ({ s: { currentDate, startDate, endDate }, a }) =>
        isDateInRange(currentDate, startDate, endDate, 'day') || a.onGetEvents(currentDate, true),
    },

    onCalendarDayPress: {
      effects: ({ s, args: [day] }) => ({ currentDate: moveIntoBounds(day, s) }),
      sideEffects: ({ s: { currentDate, startDate, endDate }, a }) =>
        isDateInRange(currentDate, startDate, endDate, 'day') || a.onGetEvents(currentDate, true),
    },

    onAnswerAttendance: {
      getErrorMessage: () => translate('errors.put'),
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Answers under way are told apart by event alone, whatever the subscription.
      getPromiseId: (_accountSubscriptionId, eventId) => eventId,
      // The response body is dropped. The effects work from the arguments instead, and only once
      // the request has succeeded.
      getPromise: ({ p, args: [accountSubscriptionId, eventId, eventType, status] }) =>
        onEventConvocationAnswer(
          p.dao,
          accountSubscriptionId,
          eventType,
          eventId,
          p.connectedPlayerId,
          p.connectedUserId,
          status,
        ).then(() => true as const),
      effects: ({ s, args: [, eventId, eventType, status] }) => answerAttendance(s, eventId, eventType, status),
    },

    // Changes what is loaded and sends no request itself.
    onUpdateEventStatus: ({ s, args }) => updateEventStatus(s, ...args),

    onAnswerQuestionnaire: ({ s, args }) => answerQuestionnaire(s, ...args),

    onFiltersChange: {
      // The dots were found with the old filters, so they go together with the boundaries that
      // mark them as loaded.
      effects: ({ args: [filters] }) => ({ filters, eventDots: {}, eventDotsFiltered: {}, dotBoundaries: {} }),
      sideEffects: ({ s, p, a }) => {
        if (p.currentSeasonId) {
          // Reads the saved record again and spreads it, so the filters of other seasons survive.
          // A failed save is ignored, and the new filters still apply in the store.
          const saved = { ...readSavedFilters(), [p.currentSeasonId]: s.filters }
          userPreferences.set(FILTERS_PREFERENCE, saved).catch(noOp)
        }
        // Has to be forced: the range is already loaded with the old filters and would otherwise
        // be skipped.
        a.onGetEvents(s.currentDate, true)
      },
    },

    onDisplayChange: {
      effects: ({ args: [calendarDisplay] }) => ({ calendarDisplay }),
      sideEffects: ({ args: [calendarDisplay] }) => {
        // Saved as a boolean, so openSeason brings back any display other than the month as the
        // week.
        userPreferences.set(DISPLAY_PREFERENCE, calendarDisplay === CalendarDisplay.Month).catch(noOp)
      },
    },

    onSetStartOfWeek: ({ args: [startOfWeekIso] }) => ({ startOfWeekIso }),

    onRemoveEventWithEventId: ({ s, args: [removedId] }) => ({
      ...removeEvent(s, ({ eventId }) => eventId === removedId),
      lastDeleteDate: now(),
    }),

    onRemoveEventWithUniqueId: ({ s, args }) => {
      // Rebuilt from its parts and compared for equality, so the arguments must be those the
      // event's uid was made from.
      const removedId = generateCalendarEventUniqueId(...args)
      return { ...removeEvent(s, ({ uid }) => uid === removedId), lastDeleteDate: now() }
    },
  },
}
