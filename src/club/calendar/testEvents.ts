/*
 * Makes calendar events and agenda items for tests, with fixed defaults that a test overrides
 * where it matters.
 */
import type { CalendarEvent, CalendarEventData } from '#/club/events/eventRecords'
import { generateUserCalendarEvents } from './calendarItems'
import type { UserCalendarItem } from './calendarRecords'

/** An event for tests: 2 hours on 10 June 2024, unless told otherwise. */
export const createEvent = (
  type: CalendarEvent['type'],
  id: string,
  additionalData: CalendarEventData = {},
  changes: Partial<CalendarEvent> = {},
): CalendarEvent => ({
  id,
  type,
  label: `${type} ${id}`,
  startDate: '2024-06-10T08:00:00.000Z',
  endDate: '2024-06-10T10:00:00.000Z',
  additionalData,
  ...changes,
})

/**
 * Starts from an empty agenda, with no filters, no named types and locker mode off.
 */
export const createItems = (events: CalendarEvent[]): UserCalendarItem[] =>
  generateUserCalendarEvents([], events, null, {}, {}, [], false)
