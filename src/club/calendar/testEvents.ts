import type { CalendarEvent, CalendarEventData, UserCalendarItem } from '#/club/events/calendarRecords'
import { generateUserCalendarEvents } from './calendarItems'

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

export const createItems = (events: CalendarEvent[]): UserCalendarItem[] =>
  generateUserCalendarEvents([], events, null, {}, {}, [], false)
