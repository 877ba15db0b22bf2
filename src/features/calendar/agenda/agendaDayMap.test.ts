/*
 * Checks how events are spread over the days of the agenda, in the month and the week display.
 * Small cases build a day map and compare it as short text, such as "a/1, b/1". A larger case
 * walks through a whole winter in several time zones, range by range, and checks that no day is
 * lost, doubled or given another day's events. The last cases count the weeks that an empty
 * stretch touches, which decides its height.
 */
import dayjs from 'dayjs'
import 'dayjs/locale/en-gb'
import { beforeAll, expect, test } from 'vitest'
import { generateDotsForEvents } from '#/club/calendar/calendarDots'
import { sortCalendarEvents } from '#/club/calendar/calendarItems'
import type { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { getRangeAround } from '#/club/calendar/calendarSearch'
import { type AgendaItem, convertCalendarEventToMap, generateNewEventMaps } from '#/club/calendar/card/agendaDayMap'
import { createEvent, createItems } from '#/club/calendar/testEvents'
import {
  getDayNumber,
  getDayOfNumber,
  getNextStartMonthFormated,
  getNextStartWeekFormated,
} from '#/model/calendarDates'
import { getCountEmptyWeeks, getGenericEventEmptyHeight } from './agendaLayout'

// Under en-gb a week starts on Monday; dayjs's default language starts it on Sunday, which would
// change the week counts below.
beforeAll(() => {
  dayjs.locale('en-gb')
})

const during = (id: string, start: string, end?: string) =>
  createEvent('event', id, {}, { startDate: dayjs(start).toISOString(), endDate: end && dayjs(end).toISOString() })

/**
 * Sorts first, so a test may list its events in any order, and takes the range from the start of
 * its first day to the last minute of its last.
 */
const build = (
  events: ReturnType<typeof during>[],
  [start, end]: [string, string],
  today: string,
  display: CalendarDisplay = 'month',
) =>
  convertCalendarEventToMap(sortCalendarEvents(createItems(events)), `${start}T00:00`, `${end}T23:59`, today, display)

/**
 * An event reads as its id and its number of days, "a/3"; a row without a count reads as its type
 * alone.
 */
const describeRow = ({ type, daysCount, eventId }: AgendaItem) =>
  type === 'event' ? `${eventId}/${daysCount}` : daysCount === undefined ? type : `${type} ${daysCount}`
/**
 * Cuts the year off the keys, which is unambiguous only for ranges shorter than a year.
 */
const describeDays = (days: ReturnType<typeof build>) =>
  Object.fromEntries([...days].map(([day, rows]) => [day.slice(5), rows.map(describeRow).join(', ')]))

test('a month shows its events, today, and each stretch between them once', () => {
  const events = [during('b', '2026-05-10T15:00'), during('a', '2026-05-10T10:00')]
  // The number after "empty" counts the days that follow the first: "empty 8" at 05-01 covers 1 to
  // 9 May. Today breaks the stretch from 11 to 31 May in two.
  expect(describeDays(build(events, ['2026-05-01', '2026-05-31'], '2026-05-20'))).toEqual({
    '05-01': 'month, empty 8',
    '05-10': 'a/1, b/1',
    '05-11': 'empty 8',
    '05-20': 'todayEmpty',
    '05-21': 'empty 10',
  })
})

test('a week shows each of its days', () => {
  const events = [during('a', '2026-05-27T10:00')]
  // Empty days aren't joined here, hence "empty 0", and 1 June gets no month row.
  expect(describeDays(build(events, ['2026-05-25', '2026-06-01'], '2026-05-25', 'week'))).toEqual({
    '05-25': 'todayEmpty',
    '05-26': 'empty 0',
    '05-27': 'a/1',
    '05-28': 'empty 0',
    '05-29': 'empty 0',
    '05-30': 'empty 0',
    '05-31': 'empty 0',
    '06-01': 'empty 0',
  })
})

test('an event has a row on each of its days within the range', () => {
  const events = [during('a', '2026-05-10T10:00', '2026-05-12T12:00'), during('b', '2026-05-11T23:30')]
  // The count is that of the whole event, not of the part in range: a began on 10 May, outside the
  // range, and still reads 3. Event b has no end, yet starting at 23:30 it reaches into the next
  // day.
  expect(describeDays(build(events, ['2026-05-11', '2026-05-12'], '2026-01-01', 'week'))).toEqual({
    '05-11': 'a/3, b/2',
    '05-12': 'a/3, b/2',
  })
  // Without a range, 10 May is there as well.
  expect([...generateNewEventMaps(createItems(events)).keys()]).toEqual(['2026-05-10', '2026-05-11', '2026-05-12'])
})

test('after 500 days only events show', () => {
  const days = build([during('late', '2028-01-01T10:00')], ['2026-01-01', '2028-02-01'], '2020-01-01', 'week')
  // 1 January 2026 has index 0, so index 499 is 15 May 2027, the 500th day. The event of 2028
  // follows directly, with no empty days between.
  expect([...days.keys()].slice(499)).toEqual(['2027-05-15', '2028-01-01'])
})

/**
 * Paris and New York change their clocks within the tested winter, on different dates; Kolkata
 * doesn't, and is half an hour off the full hours.
 */
const zones = ['Europe/Paris', 'America/New_York', 'Asia/Kolkata']
const views = [
  ['week', 1],
  ['week', 6],
  ['week', 7],
  ['month', 1],
] as const

test.each(zones.flatMap((zone) => views.map(([display, startDay]) => [zone, display, startDay] as const)))(
  'in %s, by %s from day %i, every day of a winter shows once and holds its own events',
  (zone, display, startDay) => {
    // Must come before any date is made, since dayjs reads the local zone.
    process.env.TZ = zone
    const [first, last] = ['2026-10-01', '2027-04-30'].map(getDayNumber)
    // Every third day has events just after midnight, at noon and just before midnight.
    const busyDays = Array.from({ length: last - first + 1 }, (_, index) => getDayOfNumber(first + index)).filter(
      (_, index) => index % 3 === 0,
    )
    // Each id starts with the event's own day, which lets the checks below spot an event under a
    // wrong day. The times at 00:10 and 23:10 would slip into a neighbouring day if the zone were
    // mistaken.
    const events = busyDays.flatMap((day) =>
      ['00:10', '12:00', '23:10'].map((time) =>
        during(`${day} ${time}`, `${day}T${time}`, `${day}T${time.slice(0, 3)}50`),
      ),
    )
    const items = sortCalendarEvents(createItems(events))
    const bounds = {
      minDate: dayjs('2026-10-01').toISOString(),
      maxDate: dayjs('2027-04-30').endOf('day').toISOString(),
    }

    const shown: number[] = []
    const misplaced: string[] = []
    const next = display === 'week' ? getNextStartWeekFormated : getNextStartMonthFormated
    // Goes on as far as the ranges reach, each starting at the next week or month, so a gap or an
    // overlap between two ranges shows up in the collected days.
    for (let day = '2026-10-01'; getDayNumber(day) <= last; day = next(day, startDay)) {
      const range = getRangeAround(day, { calendarDisplay: display, startOfWeekIso: startDay, ...bounds })
      const days = convertCalendarEventToMap(items, range?.startDate, range?.endDate, '2026-12-25', display)
      for (const [key, rows] of days) {
        // A stretch stands for its first day and those that follow: in the month display, 2
        // October with "empty 1" adds the numbers of 2 and 3 October. A day with events adds
        // itself alone.
        const run = rows.find(({ type }) => type === 'empty')?.daysCount ?? 0
        for (let index = 0; index <= run; index++) shown.push(getDayNumber(key) + index)
        for (const row of rows) if (row.type === 'event' && !row.eventId.startsWith(key)) misplaced.push(row.eventId)
        if (busyDays.includes(key) && rows.filter(({ type }) => type === 'event').length !== 3) misplaced.push(key)
      }
    }
    expect(misplaced).toEqual([])
    // Exact equality covers order, gaps and doubles at once.
    expect(shown).toEqual(Array.from({ length: last - first + 1 }, (_, index) => first + index))

    // The dots are made from the same events without a range and must fall on the same days.
    const dots = Object.entries(generateDotsForEvents(events, null, null, {}, {}))
    expect(dots.map(([day]) => day)).toEqual(busyDays)
    expect(dots.filter(([day, dotsOfDay]) => dotsOfDay.some(({ eventId }) => !eventId.startsWith(day)))).toEqual([])
  },
)

// The columns after the name are the first day, the days that follow it, and the weeks touched.
// From Thursday 3 September, 10 more days end on Sunday 13 September: two weeks, though only 11
// days.
test.each([
  ['within a week', '2026-05-11', 6, 1],
  ['Thursday to the second Sunday', '2026-09-03', 10, 2],
  ['New Year after a year of 53 weeks', '2027-01-01', 9, 2],
  ['from week 51 to week 2', '2025-12-15', 24, 4],
])('a stretch %s', (_, day, daysCount, weeks) => {
  // The tests above leave the last of their zones in the environment.
  process.env.TZ = 'Europe/Paris'
  expect(getCountEmptyWeeks(day, undefined, daysCount)).toBe(weeks)
  expect(getGenericEventEmptyHeight({ day, daysCount })).toBe(43 * weeks)
})
