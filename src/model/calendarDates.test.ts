/*
 * Checks the date helpers in three time zones, over the changes of clocks and New Year. The
 * helpers work with the local clock, so tests whose result hangs on the zone set process.env.TZ
 * before they make a date. Expected days are text, which sorts in the order of time and can be
 * compared with <=.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import {
  countWholeDays,
  formatDate,
  formatDateOnly,
  getClosestScrollIndex,
  getDayNumber,
  getDayOfNumber,
  getEndOfTheWeek,
  getNextStartMonthFormated,
  getNextStartWeekFormated,
  getPreviousEndMonthFormated,
  getPreviousEndWeekFormated,
  getPreviousStartMonthFormated,
  getPreviousStartWeekFormated,
  getStartOfTheWeek,
  isDateInRange,
  shouldLoadMore,
} from './calendarDates'

const zones = ['Europe/Paris', 'America/New_York', 'Asia/Kolkata']

/** From autumn to spring: both changes of clocks and New Year. */
const days = Array.from({ length: 240 }, (_, index) => getDayOfNumber(getDayNumber('2026-09-01') + index))

test.each(zones.flatMap((zone) => [1, 6, 7].map((startDay) => [zone, startDay] as const)))(
  'in %s, weeks that begin on day %i follow each other without a gap',
  (zone, startDay) => {
    process.env.TZ = zone
    const wrong = days.filter((day, index) => {
      // In New York 23:30 is already the next day in UTC, so a week counted in UTC would show up
      // here.
      const start = getStartOfTheWeek(`${day}T23:30`, startDay)
      // dayjs gives Sunday as 0; || turns it into the 7 that startDay uses.
      const weekday = start.day() || 7
      const firstDay = formatDate(start)
      // In the first seven days the week may begin before the list; indexOf then gives -1 and the
      // distance says nothing, hence `index < 7` below.
      const distance = index - days.indexOf(firstDay)
      const isRight =
        weekday === startDay &&
        firstDay <= day &&
        (index < 7 || distance < 7) &&
        getEndOfTheWeek(day, startDay).valueOf() + 1 === dayjs(getNextStartWeekFormated(day, startDay)).valueOf() &&
        getNextStartWeekFormated(getPreviousStartWeekFormated(day, startDay), startDay) === firstDay &&
        getDayNumber(getPreviousEndWeekFormated(day, startDay)) === getDayNumber(firstDay) - 1
      return !isRight
    })
    expect(wrong).toEqual([])
  },
)

test.each([
  // An hour before midnight in New York is the next day in Paris.
  ['Europe/Paris', '2026-12-31T23:30:00.000Z', '2027-01-01'],
  ['America/New_York', '2027-01-01T04:30:00.000Z', '2026-12-31'],
  ['Asia/Kolkata', '2026-12-31T18:30:00.000Z', '2027-01-01'],
  ['America/New_York', '2027-01-01', '2027-01-01'],
])('in %s, %s is on %s', (zone, date, day) => {
  process.env.TZ = zone
  expect([formatDate(date), formatDateOnly(date), getDayOfNumber(getDayNumber(date))]).toEqual([day, day, day])
})

test('months end where the next one begins', () => {
  process.env.TZ = 'Europe/Paris'
  const date = '2027-01-31'
  expect([
    getPreviousStartMonthFormated(date),
    getPreviousEndMonthFormated(date),
    getNextStartMonthFormated(date),
    formatDateOnly(null),
  ]).toEqual(['2026-12-01', '2026-12-31', '2027-02-01', null])
})

test('a whole day is one by the local clock, also when the clocks change', () => {
  process.env.TZ = 'Europe/Paris'
  const count = (start: string, end: string) => countWholeDays(dayjs(start).toISOString(), dayjs(end).toISOString())
  expect(count('2026-10-24T10:00', '2026-10-25T10:00')).toBe(1)
  // The clocks go forward, so 23 hours pass while the local clock still shows a full day.
  expect(count('2027-03-27T10:00', '2027-03-28T10:00')).toBe(1)
  expect(count('2027-03-27T10:00', '2027-03-28T09:59')).toBe(0)
})

test('a missing bound is no bound to lie within', () => {
  expect(isDateInRange('2027-01-02T10:00', '2027-01-02T12:00', '2027-01-02T13:00', 'day')).toBe(true)
  expect(isDateInRange('2027-01-02T10:00', '2027-01-02T12:00', '2027-01-02T13:00')).toBe(false)
  expect(isDateInRange('2027-01-02', '2027-01-01', null)).toBe(false)
  // The 2nd plus 24 hours is the 3rd at 23:59, before the 5th; from the 4th it is the 5th at
  // 23:59, after the midnight that begins it.
  expect(shouldLoadMore('2027-01-02T23:59', '2027-01-01', '2027-01-05')).toBe(true)
  expect(shouldLoadMore('2027-01-04T23:59', '2027-01-01', '2027-01-05')).toBe(false)
  expect(shouldLoadMore(null, '2027-01-01', '2999-01-05')).toBe(false)
})

// 11 exceeds the largest value, 10; 0 comes before the first element.
test.each([
  [5, 1],
  [7, 2],
  [11, -1],
  [0, -1],
])('%i is closest to index %i', (value, index) => {
  expect(getClosestScrollIndex(value, [1, 3, 7], 10)).toBe(index)
})
