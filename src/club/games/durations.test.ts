/*
 * Pins down the helpers for durations, event dates, personal labels and calendar rights with
 * worked examples. Most tests put several calls into one array, so a failure shows all their
 * results side by side. Dates without a zone are read as local time, which keeps the expected
 * values the same wherever the tests run.
 */
import { expect, test } from 'vitest'
import {
  extractBookingOffsets,
  findDiffBetweenDates,
  getNextHourDate,
  setEventDefaultDate,
} from '#/club/events/eventDates'
import { retrieveConnectedUserCalendarPermissions } from '#/club/events/retrieveConnectedUserCalendarPermissions'
import { getBirthDateLabel, getCountryLabelFromAdditionalData } from '#/club/people/personLabels'
import { convertSecondsToMinutes, extractGameDurationInSeconds, formatTimeInM, formatTimeInS } from './durations'

test.each([
  [0, '0s', '0"'],
  [69, '1min 09s', '1\' 09"'],
  [3600, '1h', "60'"],
  [3605, '1h5s', '60\' 05"'],
  [3665, '1h 01min 05s', '61\' 05"'],
  [5400, '1h 30min', "90'"],
])('%i seconds read %s', (seconds, long, short) => {
  // The second argument selects the short form, which has no hours: 3665 seconds are 61 minutes
  // and 5 seconds.
  expect([formatTimeInS(seconds), formatTimeInS(seconds, true)]).toEqual([long, short])
})

test('minutes are read and written whole', () => {
  // The input here is minutes, not seconds: 125 gives two hours and five minutes.
  expect([0, 65, 125].map(formatTimeInM)).toEqual(['0s', '1h 05min', '2h 05min'])
  // A begun minute does not count, so 59 seconds give 0. Digits in a string are accepted, while
  // text without a number, an empty string and null give null rather than 0.
  expect([59, 125, '125', 'abc', '', null].map(convertSecondsToMinutes)).toEqual([0, 2, 2, null, null, null])
})

test('the halves of a game tell its length, then its start and end, then what was planned', () => {
  // Two halves of 2700 seconds make 5400, and their extra times of 120 and 180 make 300. The
  // period's own 10 and 5 are ignored, as are the start and end, as long as there are halves.
  const half = (extraDuration: number) => ({ type: 'regular' as const, generic: { duration: 2700 }, extraDuration })
  const full = { generic: { duration: 10 }, extraDuration: 5 }
  expect(extractGameDurationInSeconds({ ...full, children: [half(120), half(180)] }, 0, 1)).toEqual({
    duration: 5400,
    extraDuration: 300,
  })
  // Start and end are in milliseconds, so 90,000 become 90 seconds. The extra time still comes
  // from the period.
  expect(extractGameDurationInSeconds(full, 0, 90_000)).toEqual({ duration: 90, extraDuration: 5 })
  // Without an end only the planned duration of 10 is left.
  expect(extractGameDurationInSeconds(full, 0)).toEqual({ duration: 10, extraDuration: 5 })
})

test('a new event begins on the next full hour of the day shown', () => {
  // The next full hour after 23:40 is midnight, so in the week view the event moves to the day
  // after the one shown. In the month view, or without a day, the very same `now` object comes
  // back, which is why `toBe` is used.
  const now = new Date('2026-12-31T23:40')
  expect(setEventDefaultDate('2026-12-28', 'week', now)).toEqual(new Date('2026-12-29T00:00'))
  expect(setEventDefaultDate('2026-12-28', 'month', now)).toBe(now)
  expect(setEventDefaultDate(null, 'week', now)).toBe(now)
  // A time that is already a full hour still moves on by one.
  expect(getNextHourDate('2026-12-28T10:00:00')).toEqual(new Date('2026-12-28T11:00'))
  expect(getNextHourDate(now)).toEqual(new Date('2027-01-01T00:00'))
})

test('distances are whole minutes', () => {
  const [early, late] = ['2026-12-28T10:00:00', '2026-12-28T10:02:30']
  // The distance is two and a half minutes. It is never negative here, but the order of the
  // arguments decides which way the half is rounded.
  expect([findDiffBetweenDates(late, early), findDiffBetweenDates(early, late)]).toEqual([3, 2])
  const booking = { startDate: '2026-12-28T09:30', endDate: '2026-12-28T11:45', locationIds: ['1'] }
  // The event runs from 10:00 for 90 minutes, thus until 11:30. The booking from 09:30 to 11:45
  // leaves 30 minutes before and 15 after.
  expect(extractBookingOffsets('2026-12-28T10:00', 90, booking)).toEqual({
    offsetBeforeInMin: 30,
    offsetAfterInMin: 15,
  })
  // Without a location, a duration or a readable start date the offsets are zero, not NaN.
  const none = { offsetBeforeInMin: 0, offsetAfterInMin: 0 }
  expect(extractBookingOffsets('2026-12-28T10:00', 90, { ...booking, locationIds: [] })).toEqual(none)
  expect(extractBookingOffsets('2026-12-28T10:00', null, booking)).toEqual(none)
  expect(extractBookingOffsets('2026-12-28T10:00', 90, { locationIds: ['1'], startDate: 'soon' })).toEqual(none)
})

test('labels of a person', () => {
  // Object keys are strings, so the country written as 7 is found by the id `'7'`.
  const countries = { FR: { name: 'France', emoji: '🇫🇷' }, 7: { name: 'Elsewhere' } }
  expect(getCountryLabelFromAdditionalData({ countryId: '7', nationalityCountryCode: 'FR' }, countries)).toBe(
    'Elsewhere',
  )
  // The id 8 is not among the countries, so the nationality's code is tried next. In the case
  // above the id was found and won over the code.
  expect(getCountryLabelFromAdditionalData({ countryId: '8', nationalityCountryCode: 'FR' }, countries)).toBe(
    '🇫🇷 France',
  )
  expect(getCountryLabelFromAdditionalData({}, countries)).toBeNull()
  // On the day before the eighteenth birthday the age is still 17. Without a date of birth the
  // label is empty.
  expect([getBirthDateLabel('2008-12-23', '2026-12-22'), getBirthDateLabel(null)]).toEqual(['17', ''])
})

test('a right counts for those who are listed', () => {
  const permissions = {
    view_calendar: [{ id: 'me' }],
    create_event: [{ id: 'other' }],
    delete_event: null,
    share: [{ id: 'me' }],
  }
  // These three rights are always in the result, false unless the user is listed. Another right
  // such as `share` is added when it is granted. A list that is null grants nothing.
  const none = { create_event: false, delete_event: false, view_calendar: false }
  expect(retrieveConnectedUserCalendarPermissions({ permissions }, 'me')).toEqual({
    ...none,
    view_calendar: true,
    share: true,
  })
  expect(retrieveConnectedUserCalendarPermissions(null, 'me')).toEqual(none)
})
