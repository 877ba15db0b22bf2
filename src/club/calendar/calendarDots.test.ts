import { expect, test } from 'vitest'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { generateDotsForEvents, sortCalendarDayDots } from './calendarDots'
import type { CalendarDot, CalendarDotMap } from './calendarRecords'
import { createEvent } from './testEvents'

const lay = (events: CalendarEvent[], previous?: CalendarDotMap, range?: [string, string]) =>
  generateDotsForEvents(events, previous, null, {}, {}, range && { startDate: range[0], endDate: range[1] })

const during = (id: string, startDate: string, endDate?: string) =>
  createEvent(
    'game',
    id,
    {},
    { startDate: new Date(startDate).toISOString(), endDate: endDate && new Date(endDate).toISOString() },
  )

const idsOf = (dots: CalendarDotMap) =>
  Object.fromEntries(
    Object.entries(dots).map(([day, dotsOfDay]) => [day, dotsOfDay.map(({ eventId }) => eventId).join('')]),
  )

test.each<[string, string | undefined, number]>([
  ['2024-06-10T10:00', '2024-06-12T10:00', 3],
  ['2024-06-10T10:00', '2024-06-11T09:00', 1],
  ['2024-06-10T22:00', '2024-06-11T23:00', 2],
  ['2024-06-10T10:00', undefined, 1],
  ['2024-06-10T10:00', '2026-06-10T10:00', 500],
])('from %s to %s there are dots on %i days', (start, end, count) => {
  const dots = lay([during('1', start, end)])
  expect(Object.keys(dots)).toHaveLength(count)
  expect(
    Object.values(dots)
      .flat()
      .every(({ date }) => date === new Date(start).toISOString()),
  ).toBe(true)
})

test('what was fetched anew replaces the old dots of its range and of its events', () => {
  const before = lay([
    during('a', '2024-06-10T10:00'),
    during('b', '2024-06-12T10:00'),
    during('c', '2024-06-20T10:00'),
    during('d', '2024-06-21T10:00'),
  ])
  const after = lay([during('d', '2024-06-11T10:00')], before, ['2024-06-10T00:00', '2024-06-16T23:59'])
  expect(idsOf(after)).toEqual({
    '2024-06-10': '',
    '2024-06-11': 'd',
    '2024-06-12': '',
    '2024-06-20': 'c',
    '2024-06-21': '',
  })
  expect(idsOf(before)['2024-06-10']).toBe('a')
})

const dot = (name: string): CalendarDot => {
  const [type, color, date] = name.split(' ')
  return {
    eventId: name,
    uid: name,
    type: type as CalendarDot['type'],
    color,
    date,
    sessionType: null,
    teamIds: [],
    isPlayer: false,
  }
}

test.each([
  [
    'few: birthdays last',
    ['birthday red 1', 'training blue 3', 'game red 2'],
    ['game red 2', 'training blue 3', 'birthday red 1'],
  ],
  [
    'many: each colour once, then the rest',
    ['training blue 1', 'birthday violet 0', 'training blue 2', 'game red 3'],
    ['training blue 1', 'game red 3', 'birthday violet 0', 'training blue 2'],
  ],
])('%s', (_, names, expected) => {
  expect(sortCalendarDayDots(names.map(dot)).map(({ uid }) => uid)).toEqual(expected)
})
