import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import {
  formatDate,
  getNextStartMonthFormated,
  getNextStartWeekFormated,
  getPreviousEndMonthFormated,
  getPreviousEndWeekFormated,
  getPreviousStartMonthFormated,
  getPreviousStartWeekFormated,
  isDateInRange,
} from '#/model/calendarDates'

type Bounds = { minDate?: string | null; maxDate?: string | null }

/**
 * Where the arrows lead: to the first day of the week or month before and after. Null when it is out of bounds, unless
 * the date itself is: then one arrow leads back in.
 */
export const getCalendarSteps = (
  date: string,
  display: CalendarDisplay,
  { minDate, maxDate }: Bounds,
  startOfWeekIso?: number,
) => {
  const isReachable = (day: string) => isDateInRange(day, minDate, maxDate, 'day')
  const [previous, previousEnd, next] =
    display === CalendarDisplay.Month
      ? [getPreviousStartMonthFormated(date), getPreviousEndMonthFormated(date), getNextStartMonthFormated(date)]
      : [
          getPreviousStartWeekFormated(date, startOfWeekIso),
          getPreviousEndWeekFormated(date, startOfWeekIso),
          getNextStartWeekFormated(date, startOfWeekIso),
        ]
  const lastDay = maxDate && formatDate(maxDate)
  const firstDay = minDate && formatDate(minDate)
  return {
    previous: isReachable(previousEnd) ? previous : lastDay && lastDay < date ? lastDay : null,
    next: isReachable(next) ? next : firstDay && firstDay > date ? firstDay : null,
  }
}
