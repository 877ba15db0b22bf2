/*
 * Checks the date arithmetic of the calendar: the day on which a season opens, the bounds per
 * profile, the range for a month's dots, and the clipping of ranges. Expected values are written
 * as local times and turned into instants by `local`.
 */
import dayjs from 'dayjs'
import 'dayjs/locale/en-gb'
import { beforeAll, expect, test } from 'vitest'
import {
  clipRange,
  getCurrentDateOfSeason,
  getDotsBoundariesForEndpoint,
  retrieveCalendarBoundaries,
  updateDotsBoundaries,
} from './calendarBounds'

// Has to precede `season`, whose dates are computed as the module loads. In Paris, 1 July 2023
// starts at 22:00 UTC on 30 June.
process.env.TZ = 'Europe/Paris'
beforeAll(() => {
  dayjs.locale('en-gb')
})

const local = (date: string) => dayjs(date).toISOString()
const season = {
  id: 's',
  name: '2023/2024',
  startDate: local('2023-08-01'),
  endDate: local('2024-06-30T23:59'),
  extendedStartDate: local('2023-07-01'),
}

// Inside the extended season the present day is used, otherwise the extended start. The second
// case is 59 seconds past the stored end but still on the last day.
test.each([
  ['2023-07-01T00:00', '2023-07-01'],
  ['2024-06-30T23:59:59', '2024-06-30'],
  ['2024-07-01T00:00', '2023-07-01'],
  ['2023-06-30T23:00', '2023-07-01'],
])('at %s the season opens on %s', (now, day) => {
  expect(getCurrentDateOfSeason(season, now)).toBe(day)
  expect(getCurrentDateOfSeason(undefined, now)).toBe(now.slice(0, 10))
})

test("a scout's calendar does not depend on the season", () => {
  const now = '2024-02-29T12:00'
  // One year after 29 February 2024 is 28 February 2025, as that year has no leap day.
  expect(retrieveCalendarBoundaries(season, 'scout', now)).toEqual({
    minDate: local('2020-01-01'),
    maxDate: local('2025-02-28T23:59:59.999'),
  })
  expect(retrieveCalendarBoundaries(season, 'coach', now)).toEqual({ minDate: season.extendedStartDate })
})

test("the dots are those of the month's whole grid, once", () => {
  const get = (months = {}, minDate?: string, startOfWeek?: number) => {
    const range = getDotsBoundariesForEndpoint('2024-06-15', minDate, undefined, months, startOfWeek)
    return range && [range.startDate, range.endDate]
  }
  // 1 June 2024 is a Saturday, so a grid of Monday weeks begins on 27 May. With Sunday as the
  // first day it runs from 26 May to 6 July.
  expect(get()).toEqual([local('2024-05-27'), local('2024-06-30T23:59:59.999')])
  expect(get({}, undefined, 7)).toEqual([local('2024-05-26'), local('2024-07-06T23:59:59.999')])
  expect(get({}, local('2024-06-05'))).toEqual([local('2024-06-05'), local('2024-06-30T23:59:59.999')])
  expect(get(updateDotsBoundaries('2024-06-01', {}))).toBeNull()
  // Having May's dots doesn't cover June, although June's grid shows the last days of May.
  expect(get(updateDotsBoundaries('2024-05-31', {}))).not.toBeNull()
})

test('a range outside the bounds is none', () => {
  expect(clipRange('2024-06-10', '2024-06-16', '2024-07-01', null)).toBeNull()
  expect(clipRange('2024-06-10', '2024-06-16', null, '2024-06-01')).toBeNull()
  expect(clipRange('2024-06-10', '2024-06-16', '2024-06-12', '2024-06-14')).toEqual({
    startDate: local('2024-06-12'),
    endDate: local('2024-06-14'),
  })
})
