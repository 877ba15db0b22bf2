import dayjs, { type ConfigType } from 'dayjs'
import {
  capitalise,
  formatDate,
  formatDateOnly,
  getEndOfTheWeek,
  getStartOfTheWeek,
  isDateInRange,
} from '#/model/calendarDates'

type DateInput = ConfigType

/** A local day, "YYYY-MM-DD": compares as text. */
export type Day = string

/** What a form holds. Reported ends are ISO 8601 in UTC, the start of the chosen local day. */
export type DateRange = { startDate?: DateInput; endDate?: DateInput }

/** What is marked; only a start while the second tap is awaited. */
export type RangeSelection = { startDate: Day | null; endDate: Day | null }

export type DateLimits = { minDate?: DateInput; maxDate?: DateInput }

export const toSelection = (value?: DateRange | null): RangeSelection => ({
  startDate: formatDateOnly(value?.startDate),
  endDate: formatDateOnly(value?.endDate),
})

const toReportedDate = (day: Day) => dayjs(day).startOf('day').toISOString()

/** What the form is told; nothing until the period is whole. */
export const toDateRange = ({ startDate, endDate }: RangeSelection) =>
  startDate && endDate ? { startDate: toReportedDate(startDate), endDate: toReportedDate(endDate) } : null

export const selectDay = (selection: RangeSelection, day: Day, isSingleDay = false): RangeSelection => {
  const { startDate, endDate } = selection
  if (isSingleDay) return { startDate: day, endDate: day }
  if (!startDate || endDate) return { startDate: day, endDate: null }
  return day < startDate ? { startDate: day, endDate: startDate } : { startDate, endDate: day }
}

const getMonth = (day: Day) => formatDate(dayjs(day).startOf('month'))

/** The month to show, given by its first day: the same one unless the selection lies wholly elsewhere. */
export const followSelection = (month: Day, { startDate, endDate }: RangeSelection): Day => {
  if (startDate && endDate && startDate <= month && month <= endDate) return month
  if (startDate && month < startDate) return getMonth(startDate)
  return endDate && month > endDate ? getMonth(endDate) : month
}

const daysOfWeek = [0, 1, 2, 3, 4, 5, 6]

/** Every week that the month touches. */
export const getWeeksOfMonth = (month: Day, startOfWeekIso: number): Day[][] => {
  const weeks: Day[][] = []
  const end = getEndOfTheWeek(dayjs(month).endOf('month'), startOfWeekIso)
  // Counted in days: an hour is missing or added where the clocks change.
  for (let start = getStartOfTheWeek(month, startOfWeekIso); start.isBefore(end); start = start.add(7, 'day')) {
    weeks.push(daysOfWeek.map((index) => formatDate(start.add(index, 'day'))))
  }
  return weeks
}

export type RangeBand = 'both' | 'start' | 'middle' | 'end'

/** How the band of the period is drawn behind a day. */
export const getBand = (day: Day, { startDate, endDate }: RangeSelection, isSingleDay = false): RangeBand | null => {
  if (day === startDate && (!endDate || endDate === startDate)) return isSingleDay ? null : 'both'
  if (day === startDate) return 'start'
  if (day === endDate) return 'end'
  return startDate && endDate && startDate < day && day < endDate ? 'middle' : null
}

export const isDayDisabled = (day: Day, { minDate, maxDate }: DateLimits) =>
  Boolean(minDate && maxDate) && !isDateInRange(day, minDate, maxDate, 'day')

const maxListedMonths = 24

export const getMonthOptions = ({ minDate, maxDate }: DateLimits) => {
  const end = dayjs(maxDate).endOf('month')
  const options: { label: string; value: Day }[] = []
  let month = dayjs(minDate).startOf('month')
  while (options.length < maxListedMonths && month.isBefore(end)) {
    options.push({ label: `${month.year()} - ${capitalise(month.format('MMMM'))}`, value: formatDate(month) })
    month = month.add(1, 'month')
  }
  return options
}
