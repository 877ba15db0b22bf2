import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { type Bounds, moveIntoBounds } from '#/club/calendar/loadedRange'
import {
  getNextStartMonthFormated,
  getNextStartWeekFormated,
  getPreviousEndMonthFormated,
  getPreviousEndWeekFormated,
  getPreviousStartMonthFormated,
  getPreviousStartWeekFormated,
  isDateInRange,
} from '#/model/calendarDates'

/**
 * Where the arrows lead: to the first day of the week or month before and after. Null when it is out of bounds, unless
 * the date itself is: then one arrow leads back in.
 */
export const getCalendarSteps = (date: string, display: CalendarDisplay, bounds: Bounds, startOfWeekIso?: number) => {
  const isReachable = (day: string) => isDateInRange(day, bounds.minDate, bounds.maxDate, 'day')
  const [previous, previousEnd, next] =
    display === CalendarDisplay.Month
      ? [getPreviousStartMonthFormated(date), getPreviousEndMonthFormated(date), getNextStartMonthFormated(date)]
      : [
          getPreviousStartWeekFormated(date, startOfWeekIso),
          getPreviousEndWeekFormated(date, startOfWeekIso),
          getNextStartWeekFormated(date, startOfWeekIso),
        ]
  const nearest = moveIntoBounds(date, bounds)
  return {
    previous: isReachable(previousEnd) ? previous : nearest < date ? nearest : null,
    next: isReachable(next) ? next : nearest > date ? nearest : null,
  }
}
