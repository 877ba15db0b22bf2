import dayjs, { type ConfigType, type Dayjs, type OpUnitType } from 'dayjs'

// Days are local. A day as text is "YYYY-MM-DD", which the date library reads as local midnight; `new Date` doesn't.
// Weekdays are ISO numbers: 1 is Monday, 7 is Sunday.

type DateInput = ConfigType
type Day = string

const DAY_FORMAT = 'YYYY-MM-DD'
const DAY_IN_MS = 24 * 60 * 60 * 1000
const MONDAY = 1

const toDay = (date: Dayjs): Day => date.format(DAY_FORMAT)

/** What the local clock shows, counted in milliseconds as if there were no changes of clocks. */
const readLocalClock = (instant: Date) => instant.getTime() - instant.getTimezoneOffset() * 60_000

/** Counts local days: the next day has the next number. */
export const getDayNumber = (date: DateInput): number =>
  Math.floor(
    readLocalClock(typeof date === 'string' && date.length > 10 ? new Date(date) : dayjs(date).toDate()) / DAY_IN_MS,
  )

/** A calendar asks for the same days thousands of times. */
const days = new Map<number, Day>()

export const getDayOfNumber = (dayNumber: number): Day => {
  const day = days.get(dayNumber) ?? new Date(dayNumber * DAY_IN_MS).toISOString().slice(0, 10)
  days.set(dayNumber, day)
  return day
}

/** How often a whole day fits between two instants, by the local clock. */
export const countWholeDays = (start: string, end: string): number =>
  Math.trunc((readLocalClock(new Date(end)) - readLocalClock(new Date(start))) / DAY_IN_MS)

/** Today without a date. */
export const formatDate = (date?: DateInput): Day => toDay(dayjs(date ?? undefined))

export const formatDateOnly = (date: DateInput): Day | null => (date ? toDay(dayjs(date)) : null)

export const getStartOfTheWeek = (date?: DateInput, startDay?: number | null): Dayjs => {
  const day = dayjs(date ?? undefined)
  const daysSinceStart = (day.day() - (startDay ?? MONDAY) + 7) % 7
  return day.subtract(daysSinceStart, 'day').startOf('day')
}

export const getEndOfTheWeek = (date?: DateInput, startDay?: number | null): Dayjs =>
  getStartOfTheWeek(date, startDay).add(6, 'day').endOf('day')

/** "Mon.", "lun.", "Mo."; languages with signs for their days need no full stop. */
export const formatWeekday = (day: Dayjs): string => {
  const name = day.format('ddd').slice(0, 3).replace(/\.$/, '')
  return /[a-z\u00c0-\u024f]$/i.test(name) ? `${name}.` : name
}

/** Some languages write dates without capitals, which a title begins with all the same. */
export const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** Where the year comes first. */
const monthFormats: Record<string, string | undefined> = { ja: 'YYYY年M月', ko: 'YYYY년 M월', 'zh-cn': 'YYYY年M月' }

/** "June 2024" as a title. */
export const formatMonth = (date: DateInput): string => {
  const day = dayjs(date)
  return capitalise(day.format(monthFormats[day.locale()] ?? 'MMMM YYYY'))
}

/** Monday first, in the language of the date library. */
export const getDayOfWeekOptions = () => {
  const monday = getStartOfTheWeek()
  return Array.from({ length: 7 }, (_, index) => ({ label: monday.add(index, 'day').format('dddd'), value: index + 1 }))
}

export const isDateInRange = (date: DateInput, start: DateInput, end: DateInput, unit?: OpUnitType): boolean => {
  if (!start || !end) return false
  const day = dayjs(date)
  return !day.isBefore(start, unit) && !day.isAfter(end, unit)
}

/** The day after the loaded ones is still within the bounds. */
export const shouldLoadMore = (loadedEnd: DateInput, minDate: DateInput, maxDate: DateInput): boolean =>
  Boolean(loadedEnd) && isDateInRange(dayjs(loadedEnd).valueOf() + DAY_IN_MS, minDate, maxDate)

export const getNextStartWeekFormated = (date: DateInput, startDay?: number | null): Day =>
  toDay(getStartOfTheWeek(date, startDay).add(7, 'day'))

export const getPreviousStartWeekFormated = (date: DateInput, startDay?: number | null): Day =>
  toDay(getStartOfTheWeek(date, startDay).subtract(7, 'day'))

export const getPreviousEndWeekFormated = (date: DateInput, startDay?: number | null): Day =>
  toDay(getStartOfTheWeek(date, startDay).subtract(1, 'day'))

export const getNextStartMonthFormated = (date: DateInput): Day => toDay(dayjs(date).startOf('month').add(1, 'month'))

export const getPreviousStartMonthFormated = (date: DateInput): Day =>
  toDay(dayjs(date).startOf('month').subtract(1, 'month'))

export const getPreviousEndMonthFormated = (date: DateInput): Day =>
  toDay(dayjs(date).startOf('month').subtract(1, 'day'))

/** The index of the value in an ascending list, or of the last element before it; -1 when there is none. */
export const getClosestScrollIndex = <Value extends string | number>(
  value: Value,
  ascending: Value[],
  largest: Value,
) => (value > largest ? -1 : ascending.filter((element) => element <= value).length - 1)
