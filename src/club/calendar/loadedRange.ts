/*
 * Works out what a calendar holds after new events, new event types or a change of day. The
 * merging functions take the loaded state and the account and return only the fields that change,
 * leaving it to the caller to store them. The agenda gets filtered events, while the month grid
 * keeps its dots both unfiltered and filtered. The start and end dates say which stretch of time
 * has been fetched, and isRangeLoaded reads them.
 */
import dayjs from 'dayjs'
import type { CalendarEvent, CalendarTeam, EventTypeMap } from '#/club/events/eventRecords'
import { formatDate } from '#/model/calendarDates'
import type { CalendarEventTypes } from '#/model/enums'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { DateRange } from './calendarBounds'
import { generateDotsForEvents } from './calendarDots'
import { generateUserCalendarEvents, labelItems } from './calendarItems'
import type { CalendarDotMap, CalendarFilters, UserCalendarItem } from './calendarRecords'
import { filterCalendarEvents, filterDotEvents } from './filterCalendarEvents'

/** What a calendar has loaded: its own user's or that of others. */
type Loaded = {
  events: UserCalendarItem[]
  /**
   * Null, like `endDate`, until a range has been loaded.
   */
  startDate: string | null
  endDate: string | null
  filters: CalendarFilters
  eventDots: CalendarDotMap
}

type Account = {
  teams: CalendarTeam[]
  teamIdsToIgnore: string[]
  sessionTypesMap: EventTypeMap
  monitoringTypesMap: EventTypeMap
  featureAccess: AppConfiguration
  eventsNotPressable: CalendarEventTypes[] | undefined
  lockerModeEnabled: boolean
}

const getTeamIds = ({ teams }: Account) => teams.map(({ id }) => id)

/** Lays fetched events into the month grid. */
export const mergeDots = (
  { eventDots, filters }: Loaded,
  account: Account,
  events: CalendarEvent[],
  range: DateRange,
) => {
  const { sessionTypesMap, monitoringTypesMap, teamIdsToIgnore, featureAccess } = account
  // Builds on the dots already there, so months fetched earlier are passed along with the new
  // range.
  const dots = generateDotsForEvents(events, eventDots, filters, sessionTypesMap, monitoringTypesMap, range)
  return {
    eventDots: dots,
    eventDotsFiltered: filterDotEvents(dots, filters, getTeamIds(account), teamIdsToIgnore, featureAccess),
  }
}

/**
 * Widens the loaded range to take in the new one: 10 to 16 June joined with 17 to 23 June gives 10
 * to 23 June. The dates are compared as text, which follows time only if they share one ISO format
 * and offset. The two ranges should adjoin or overlap, because whatever lies between them counts
 * as loaded too.
 */
const joinRanges = ({ startDate, endDate }: Loaded, range: DateRange): DateRange => ({
  startDate: startDate && startDate < range.startDate ? startDate : range.startDate,
  endDate: endDate && endDate > range.endDate ? endDate : range.endDate,
})

/** Adds fetched events to the agenda and to the month grid. */
export const mergeRange = (loaded: Loaded, account: Account, events: CalendarEvent[], range: DateRange) => {
  const { teamIdsToIgnore, sessionTypesMap, monitoringTypesMap, featureAccess } = account
  // Only the agenda gets its events filtered here; mergeDots takes them all and filters its dots
  // itself.
  return {
    events: generateUserCalendarEvents(
      loaded.events,
      filterCalendarEvents(events, loaded.filters, getTeamIds(account), teamIdsToIgnore, featureAccess),
      loaded.filters,
      sessionTypesMap,
      monitoringTypesMap,
      account.eventsNotPressable,
      account.lockerModeEnabled,
    ),
    ...joinRanges(loaded, range),
    ...mergeDots(loaded, account, events, range),
  }
}

/** For types that come after the events which they name and colour. */
export const applyEventTypes = (loaded: Loaded, account: Account) => {
  const { events, filters, startDate, endDate } = loaded
  // Without both ends there is no range to draw dots for; null tells the caller that nothing
  // changes.
  if (!startDate || !endDate) return null
  // Each item keeps the event it was made from, so names and colours can be renewed without
  // another request.
  const rawEvents = events.map(({ event }) => event)
  return {
    events: labelItems(events, filters, account.sessionTypesMap, account.monitoringTypesMap),
    ...mergeDots(loaded, account, rawEvents, { startDate, endDate }),
  }
}

/**
 * An agenda without events counts as not loaded even when its dates cover the range, so an empty
 * week is not taken as done.
 */
export const isRangeLoaded = ({ startDate, endDate, events }: Loaded, range: DateRange) =>
  events.length > 0 &&
  startDate !== null &&
  endDate !== null &&
  startDate <= range.startDate &&
  range.endDate <= endDate

export type Bounds = { minDate?: string | null; maxDate?: string | null }

/**
 * Compares whole days, so a time on the bounding day itself is still inside. With a maxDate of 30
 * June, 1 September becomes 30 June. A missing bound is skipped, and minDate is checked first.
 */
export const moveIntoBounds = (day: string, { minDate, maxDate }: Bounds) => {
  if (minDate && dayjs(day).isBefore(minDate, 'day')) return formatDate(minDate)
  if (maxDate && dayjs(day).isAfter(maxDate, 'day')) return formatDate(maxDate)
  return formatDate(day)
}
