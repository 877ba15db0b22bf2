import type { UserCalendarItem } from '#/club/calendar/calendarRecords'
import { type AgendaEventRow, AgendaEventType } from '#/club/calendar/card/agendaDayMap'
import { formatDate, getDayNumber } from '#/model/calendarDates'

/** The event as the agenda shows it on the day of `now`. */
export const createTodayRow = (item: UserCalendarItem, now: string): AgendaEventRow => ({
  ...item,
  type: AgendaEventType.Event,
  day: formatDate(now),
  daysCount: getDayNumber(item.endDate || item.startDate) - getDayNumber(item.startDate) + 1,
})
