/*
 * Stacks five loading rows; their number and order are fixed, so the index is a stable key.
 */
import type { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { CalendarLoading } from './CalendarLoading'

export const CalendarLoadingMultiple = ({ calendarDisplay }: { calendarDisplay: CalendarDisplay }) =>
  [0, 1, 2, 3, 4].map((index) => <CalendarLoading key={index} calendarDisplay={calendarDisplay} />)
