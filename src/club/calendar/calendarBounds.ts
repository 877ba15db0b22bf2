import dayjs, { type ConfigType } from 'dayjs'
import { formatDate, getEndOfTheWeek, getStartOfTheWeek, isDateInRange } from '#/model/calendarDates'
import type { AccountType } from '#/session/profile/accounts'
import type { CalendarSeason } from './calendarRecords'

/** Both ends as instants in ISO 8601. */
export type DateRange = { startDate: string; endDate: string }
/** Months whose dots are there, as "YYYY-MM". */
export type FetchedMonths = Record<string, boolean>
type Bound = string | null | undefined

const firstDayOfScouts = '2020-01-01'

/** The days that the calendar can show. A scout's don't depend on a season. */
export const retrieveCalendarBoundaries = (
  season: CalendarSeason | null | undefined,
  profileUserType: AccountType | null | undefined,
  now: ConfigType = new Date(),
) =>
  profileUserType === 'scout'
    ? { minDate: dayjs(firstDayOfScouts).toISOString(), maxDate: dayjs(now).add(1, 'year').endOf('day').toISOString() }
    : { minDate: season?.extendedStartDate, maxDate: season?.extendedEndDate }

/** Today, or the first day of a season that isn't on. */
export const getCurrentDateOfSeason = (
  season: CalendarSeason | null | undefined,
  now: ConfigType = new Date(),
): string => {
  if (!season) return formatDate(now)
  const start = season.extendedStartDate ?? season.startDate
  const end = season.extendedEndDate ?? season.endDate
  return formatDate(isDateInRange(now, start, end, 'day') ? now : start)
}

/** Null when the range lies outside the bounds. */
export const clipRange = (start: ConfigType, end: ConfigType, minDate: Bound, maxDate: Bound): DateRange | null => {
  const startDate = minDate && dayjs(minDate).isAfter(start) ? dayjs(minDate) : dayjs(start)
  const endDate = maxDate && dayjs(maxDate).isBefore(end) ? dayjs(maxDate) : dayjs(end)
  return startDate.isAfter(endDate) ? null : { startDate: startDate.toISOString(), endDate: endDate.toISOString() }
}

export const formateDotKeyMonth = (date: ConfigType): string => dayjs(date).format('YYYY-MM')

const getLocaleStartDay = (): number => dayjs().startOf('week').day()

/** The days of a month's grid, whose first and last weeks reach into other months; null when its dots are there. */
export const getDotsBoundariesForEndpoint = (
  date: ConfigType,
  minDate: Bound,
  maxDate: Bound,
  fetchedMonths: FetchedMonths,
  startOfWeek = getLocaleStartDay(),
): DateRange | null => {
  if (fetchedMonths[formateDotKeyMonth(date)]) return null
  const month = dayjs(date)
  const start = getStartOfTheWeek(month.startOf('month'), startOfWeek)
  return clipRange(start, getEndOfTheWeek(month.endOf('month'), startOfWeek), minDate, maxDate)
}

export const updateDotsBoundaries = (date: ConfigType, fetchedMonths: FetchedMonths): FetchedMonths => ({
  ...fetchedMonths,
  [formateDotKeyMonth(date)]: true,
})
