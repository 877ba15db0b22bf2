import type { UserCalendarItem } from '#/club/calendar/calendarRecords'
import { type AgendaEventRow, AgendaEventType } from '#/club/calendar/card/agendaDayMap'
import { formatDate, getDayNumber } from '#/model/calendarDates'

/** The event as the agenda shows it today. */
export const createTodayRow = (item: UserCalendarItem): AgendaEventRow => ({
  ...item,
  type: AgendaEventType.Event,
  day: formatDate(),
  daysCount: getDayNumber(item.endDate || item.startDate) - getDayNumber(item.startDate) + 1,
})
