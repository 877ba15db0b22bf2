/*
 * Pins down which event the strip begins with, and which events the small layout shows in what
 * order.
 */
import { expect, test } from 'vitest'
import { getTodayEventToRender, getTodayIntialEventIndex } from './todayEventsToRender'

/**
 * The times share one ISO form in UTC, so comparing them as strings also orders them by time.
 */
const at = (hour: number) => `2024-06-10T${String(hour).padStart(2, '0')}:00:00.000Z`
const event = (start: number, end = start + 1) => ({ startDate: at(start), endDate: at(end) })

test.each([
  ['under way', '2024-06-10T10:30:00.000Z', 1],
  ['between two', at(12), 2],
  ['after the last', at(16), 0],
  ['at the start of one', at(10), 2],
])('the strip begins %s', (_, date, index) => {
  // The events run from 8 to 9, 10 to 11 and 14 to 15. At exactly 10:00 the second is neither
  // under way nor still to come, as both comparisons are strict, so the result is 2.
  expect(getTodayIntialEventIndex([event(8), event(10), event(14)], date)).toBe(index)
})

/**
 * Event n begins at hour n, so the expected hours are also places in the list.
 */
const hours = (count: number) => Array.from({ length: count }, (_, hour) => event(hour))

test.each([
  ['all of a few', 3, at(2), 5, 1, [0, 1, 2]],
  ['the last ones, late in the day', 12, '2024-06-10T07:30:00.000Z', 5, 1, [7, 8, 9, 10, 11]],
  ['two columns, each of which reads downwards', 11, '2024-06-09T20:00:00.000Z', 10, 2, [0, 5, 1, 6, 2, 7, 3, 8, 4, 9]],
  ['an odd number in two columns', 3, at(0), 10, 2, [0, 2, 1]],
])('the rows show %s', (_, count, date, max, columns, starts) => {
  const shown = getTodayEventToRender(hours(count), date, max, columns)
  expect(shown.map(({ startDate }) => new Date(startDate).getUTCHours())).toEqual(starts)
})
