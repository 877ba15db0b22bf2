/*
 * Checks the rules behind the agenda's views apart from any component: time labels, empty weeks,
 * arrow steps, week pages, swipes and day reports. Most cases feed plain dates or positions to one
 * function and compare the result with written values. The language of dayjs is shared by the
 * whole file, so a test that changes it relies on the reset after each test.
 */
import dayjs from 'dayjs'
import { afterEach, expect, test, vi } from 'vitest'
import '#/app/DatePlugins'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { type EventTime, getEventTimeLabel } from '#/club/calendar/card/eventTimeLabel'
import { initTranslator } from '#/i18n/toolkit'
import { getPageOfSwipe } from '#/ui/components/getPageOfSwipe'
import { getCalendarSteps } from './calendarSteps'
import { createDayReports } from './dayReports'
import { type EmptyRun, getEmptyWeeks, isWholeMonth } from './emptyWeeks'
import { getWeekPages } from './weekPages'

initTranslator('en-GB')
dayjs.locale('en-gb')
// Runs after a failed test too, so neither the other language nor the fake timers leak into the
// next one.
afterEach(() => {
  dayjs.locale('en-gb')
  vi.useRealTimers()
})

/** Local times, as text in UTC. */
const at = (date: string) => new Date(date).toISOString()

// The columns are the expected label, start, end, the day on which the row stands, and the event's
// number of days. In the last case the event has no end to name, so its second day shows just the
// day count.
test.each<[string, string, string | null, string, number]>([
  ['10:00 - 12:00', '2024-06-10T10:00', '2024-06-10T12:00', '2024-06-10', 1],
  ['All day', '2024-06-10T00:00', '2024-06-10T23:59', '2024-06-10', 1],
  ['10:00 - Day 1/3', '2024-06-10T10:00', '2024-06-12T12:00', '2024-06-10', 3],
  ['All day - Day 2/3', '2024-06-10T10:00', '2024-06-12T12:00', '2024-06-11', 3],
  ['Until 12:00 - Day 3/3', '2024-06-10T10:00', '2024-06-12T12:00', '2024-06-12', 3],
  ['Until 23:59 - Day 3/3', '2024-06-10T00:00', '2024-06-12T23:59', '2024-06-12', 3],
  ['10:00', '2024-06-10T10:00', null, '2024-06-10', 1],
  ['Day 2/2', '2024-06-10T23:30', null, '2024-06-11', 2],
])('an event shows the time "%s"', (label, start, end, day, daysCount) => {
  const time: EventTime = { startDate: at(start), endDate: end && at(end), day, daysCount }
  expect(getEventTimeLabel(time)).toBe(label)
})

test('days without events are told week by week, in the weeks of the language', () => {
  const tellWeeks = (run: EmptyRun) =>
    getEmptyWeeks(run).map(({ firstDay, lastDay }) => `${firstDay.format('DD')}-${lastDay.format('DD')}`)
  const run = { startDate: '2024-10-03', daysCount: 10 }
  // 3 October 2024 is a Thursday, and 10 more days lead to Sunday the 13th. Weeks from Monday cut
  // this into two parts.
  expect(tellWeeks(run)).toEqual(['03-06', '07-13'])
  expect(tellWeeks({ startDate: '2027-01-01', daysCount: 9 })).toEqual(['01-03', '04-10'])
  dayjs.locale('en')
  // With weeks from Sunday the same run has three parts, the last of them a single day.
  expect(tellWeeks(run)).toEqual(['03-05', '06-12', '13-13'])
  // The count leaves out the first day, so 29 from 1 June reaches the 30th, while 28 stops a day
  // short.
  expect([29, 28].map((daysCount) => isWholeMonth({ startDate: '2024-06-01', daysCount }))).toEqual([true, false])
})

test('the arrows lead to the next week or month that the bounds reach', () => {
  const bounds = { minDate: '2024-06-05', maxDate: '2024-07-15' }
  const { Week, Month } = CalendarDisplay
  // May ends before the lower bound, so there is no way back, but July begins before the upper
  // one.
  expect(getCalendarSteps('2024-06-12', Month, bounds)).toEqual({ previous: null, next: '2024-07-01' })
  // 3 June lies before the lower bound, yet its week holds 5 June, so the arrow still leads there.
  expect(getCalendarSteps('2024-06-12', Week, bounds)).toEqual({ previous: '2024-06-03', next: '2024-06-17' })
  // With weeks from Sunday, given as 7, both steps move a day earlier.
  expect(getCalendarSteps('2024-06-12', Week, bounds, 7)).toEqual({ previous: '2024-06-02', next: '2024-06-16' })
  expect(getCalendarSteps('2024-06-05', Week, bounds)).toEqual({ previous: null, next: '2024-06-10' })
  // A missing upper bound turns off both arrows, even the one towards the existing bound.
  expect(getCalendarSteps('2024-06-12', Week, { minDate: '2024-06-05' })).toEqual({ previous: null, next: null })
  // From a day outside the bounds, the arrow that points back towards them leads to the nearest
  // bound itself.
  expect(getCalendarSteps('2026-12-24', Month, bounds)).toEqual({ previous: '2024-07-15', next: null })
  expect(getCalendarSteps('2023-12-24', Week, bounds)).toEqual({ previous: null, next: '2024-06-05' })
})

test('pages beyond the loaded week lie strictly within the bounds', () => {
  const week = new Map(['2024-06-10', '2024-06-11'].map((day) => [day, []]))
  const tellPages = (minDate: string | null, maxDate: string) =>
    getWeekPages(week, minDate, maxDate).map(({ day, isLimit }) => day.slice(8) + (isLimit ? ' limit' : ''))
  // 9 and 12 June are the days next to the loaded ones, and both lie between the bounds of the 8th
  // and the 13th.
  expect(tellPages('2024-06-08', '2024-06-13T21:59:59.999Z')).toEqual(['09 limit', '10', '11', '12 limit'])
  // Here the neighbouring days are the bounds themselves, so they get no page.
  expect(tellPages('2024-06-09', '2024-06-12')).toEqual(['10', '11'])
  // Without a lower bound there is no limit page in front.
  expect(tellPages(null, '2024-06-30')).toEqual(['10', '11', '12 limit'])
  expect(getWeekPages(new Map(), '2024-06-08', '2024-06-13')).toEqual([])
})

// Pages are 400 wide, so position 400 is page 1. A move of 60 falls back and one of 70 goes on.
// With no known start, 590 is nearer to 400 than to 800.
test.each([
  ['a short swipe falls back', 400, 460, 1],
  ['a longer one goes on', 400, 470, 2],
  ['and back', 400, 330, 0],
  ['a hard one stops at the next page', 400, 799, 2],
  ['an unknown start takes the nearest page', null, 590, 1],
])('%s', (_name, start, end, page) => {
  expect(getPageOfSwipe(start, end, 400)).toBe(page)
})

test('a scrolling list reports its day twice a second and once at rest', () => {
  vi.useFakeTimers()
  const report = vi.fn()
  const reports = createDayReports(report)
  const days = Array.from({ length: 10 }, (_, index) => String(index))
  for (const day of days) {
    reports.see(day)
    vi.advanceTimersByTime(200)
  }
  // The days come 200 ms apart, so 3 is the first one seen more than half a second after 0, and 6
  // the first after 3. At 2000 ms the 9 is still waiting.
  expect(report.mock.calls.flat()).toEqual(['0', '3', '6'])
  vi.advanceTimersByTime(1000)
  expect(report.mock.calls.flat().at(-1)).toBe('9')

  report.mockClear()
  reports.see('10')
  // Stopping drops the waiting report, so a list that is gone no longer changes the day.
  reports.stop()
  vi.advanceTimersByTime(1000)
  expect(report).not.toHaveBeenCalled()
})
