/*
 * Checks the date arithmetic of the period picker without drawing anything: how taps build a
 * selection, which month is shown, and how weeks, bands and limits come out. Days are "YYYY-MM-DD"
 * texts, while expected ends are built from local midnight, so the results don't depend on the
 * time zone of the machine.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import {
  followSelection,
  getBand,
  getMonthOptions,
  getWeeksOfMonth,
  isDayDisabled,
  selectDay,
  toDateRange,
  toSelection,
} from './dateRange'

const nothing = { startDate: null, endDate: null }

test('a period takes two taps in any order, a third one begins anew', () => {
  const first = selectDay(nothing, '2024-03-20')
  expect(toDateRange(first)).toBeNull()
  const backwards = selectDay(first, '2024-03-12')
  expect(toDateRange(backwards)).toEqual({
    startDate: new Date(2024, 2, 12).toISOString(),
    endDate: new Date(2024, 2, 20).toISOString(),
  })
  // The reported ends are in UTC, so the way back must go through local time; cutting the day out
  // of the text would give the day before wherever the clock is ahead of UTC.
  expect(toSelection(toDateRange(backwards))).toEqual(backwards)
  expect(toDateRange(selectDay(first, '2024-03-20'))).toMatchObject({
    startDate: new Date(2024, 2, 20).toISOString(),
    endDate: new Date(2024, 2, 20).toISOString(),
  })
  expect(selectDay(backwards, '2024-03-01')).toEqual({ startDate: '2024-03-01', endDate: null })
  expect(selectDay(first, '2024-03-01', true)).toEqual({ startDate: '2024-03-01', endDate: '2024-03-01' })
})

// With only a start before the shown month the period may still reach into it, so April stays.
test.each([
  ['later', '2024-06-10', '2024-07-02', '2024-06-01'],
  ['earlier', '2024-01-10', '2024-02-20', '2024-02-01'],
  ['around', '2024-01-10', '2024-09-20', '2024-04-01'],
  ['within', '2024-04-10', '2024-04-20', '2024-04-01'],
  ['a start before', '2024-01-10', null, '2024-04-01'],
])('April is shown; the selection lies %s', (_case, startDate, endDate, month) => {
  expect(followSelection('2024-04-01', { startDate, endDate })).toBe(month)
})

// February 2021 fills four weeks exactly, from a Monday to a Sunday; May 2021 begins on a Saturday
// and touches six.
test.each([
  ['2021-02-01', 1, 4, '2021-02-01', '2021-02-28'],
  ['2021-05-01', 1, 6, '2021-04-26', '2021-06-06'],
  // The clocks change in both months.
  ['2024-03-01', 7, 6, '2024-02-25', '2024-04-06'],
  ['2024-10-01', 1, 5, '2024-09-30', '2024-11-03'],
])('the weeks of %s, beginning on day %i', (month, startOfWeek, count, first, last) => {
  const weeks = getWeeksOfMonth(month, startOfWeek)
  expect(weeks).toHaveLength(count)
  // A day repeated at a clock change would make the set smaller than seven days a week.
  expect([weeks[0][0], weeks[count - 1][6], new Set(weeks.flat()).size]).toEqual([first, last, count * 7])
})

test('the band runs from start to end', () => {
  const days = ['2024-02-28', '2024-02-29', '2024-03-01', '2024-03-02']
  const bands = (startDate: string | null, endDate: string | null, isSingle = false) =>
    days.map((day) => getBand(day, { startDate, endDate }, isSingle))
  expect(bands('2024-02-28', '2024-03-01')).toEqual(['start', 'middle', 'end', null])
  expect(bands('2024-02-29', null)).toEqual([null, 'both', null, null])
  expect(bands('2024-02-29', '2024-02-29', true)).toEqual([null, null, null, null])
  expect(bands(null, null)).toEqual([null, null, null, null])
})

test('limits count only together; the list of months stops after two years', () => {
  const limits = { minDate: '2021-03-15T10:00', maxDate: '2024-03-15T10:00' }
  expect(['2021-03-14', '2021-03-15', '2024-03-15', '2024-03-16'].map((day) => isDayDisabled(day, limits))).toEqual([
    true,
    false,
    false,
    true,
  ])
  expect(isDayDisabled('2020-01-01', { minDate: limits.minDate })).toBe(false)
  const months = getMonthOptions(limits)
  // March 2021 to March 2024 makes 37 months, of which the first 24 are listed.
  expect(months).toHaveLength(24)
  expect(months[0]).toEqual({ label: '2021 - March', value: '2021-03-01' })
  expect(getMonthOptions({ minDate: dayjs('2024-01-31'), maxDate: '2024-03-01' })).toHaveLength(3)
})
