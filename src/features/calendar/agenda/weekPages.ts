/*
 * Turns the loaded days into pages in the order of the map's keys, and adds one at either end
 * where the calendar reaches further than what is loaded.
 */
import type { AgendaDayMap } from '#/club/calendar/card/agendaDayMap'
import { getDayNumber, getDayOfNumber } from '#/model/calendarDates'

/** Limit pages stand just outside the loaded days: whoever reaches one wants the days beyond. */
export type WeekPage = { day: string; isLimit: boolean }

export const getWeekPages = (
  eventsMap: AgendaDayMap,
  minDate: string | null | undefined,
  maxDate: string | null | undefined,
): WeekPage[] => {
  const days = [...eventsMap.keys()]
  if (days.length === 0) return []
  // The first and last keys count as the earliest and latest day, so the map must be filled in
  // date order.
  const [dayBefore, dayAfter] = [getDayNumber(days[0]) - 1, getDayNumber(days[days.length - 1]) + 1]
  const pages = days.map((day) => ({ day, isLimit: false }))
  // Without a minDate or maxDate that side gets no limit page.
  if (minDate && dayBefore > getDayNumber(minDate)) pages.unshift({ day: getDayOfNumber(dayBefore), isLimit: true })
  if (maxDate && dayAfter < getDayNumber(maxDate)) pages.push({ day: getDayOfNumber(dayAfter), isLimit: true })
  return pages
}
