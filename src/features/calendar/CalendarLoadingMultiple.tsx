/*
 * Draws five loading placeholders for the given display, enough to fill a list.
 */
import { CalendarLoading } from './CalendarLoading'
import type { CalendarDisplay } from './calendarRecords'

export const CalendarLoadingMultiple = ({ calendarDisplay }: { calendarDisplay: CalendarDisplay }) =>
  [0, 1, 2, 3, 4].map((index) => <CalendarLoading key={index} calendarDisplay={calendarDisplay} />)
