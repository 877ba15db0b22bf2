import { beforeAll, expect, test } from 'vitest'
import type { CalendarEvent, EventType } from '#/club/events/eventRecords'
import { initTranslator } from '#/i18n/toolkit'
import { generateTodayEvents, generateUserCalendarEvents, sortCalendarEvents } from './calendarItems'
import { createEvent } from './testEvents'

beforeAll(() => initTranslator('en-GB'))

const gym: EventType = { id: 'gym', label: 'Gym', color: '#123456' }
const merge = (
  events: CalendarEvent[],
  previous: Parameters<typeof generateUserCalendarEvents>[0] = [],
  sessionColor = false,
) => generateUserCalendarEvents(previous, events, { sessionColor }, { gym }, {}, ['birthday'], true)

const session = {
  playerSession: { firstName: 'Ana', lastName: 'Reyes' },
  sessionType: 'gym',
  team: { id: '1', name: 'U19' },
}

test("of an event for both sides the coach's copy stays, whichever comes first", () => {
  const copies = [
    createEvent('playersession', '5', session, { target: 'coach' }),
    createEvent('playersession', '5', session, { target: 'player' }),
  ]
  for (const events of [copies, copies.toReversed()]) {
    expect(merge(events)).toMatchObject([
      { uid: '5-playersession', title: 'playersession 5', target: ['player', 'coach'], event: { target: 'coach' } },
    ])
  }
})

test("a session that only the coach sees is titled with the player's name", () => {
  const [titled, unnamed] = merge([
    createEvent('playersession', '5', session, { target: 'coach' }),
    createEvent('playersession', '6', session, { target: 'coach', label: '' }),
  ])
  expect([titled.title, unnamed.title]).toEqual(['Reyes Ana - playersession 5', 'Reyes Ana'])
  expect(titled.subtitle).toBe('Player Session - Gym - U19')
})

test('known events change in their place, new ones follow', () => {
  const first = merge([createEvent('training', '1'), createEvent('game', '1'), createEvent('birthday', '2')])
  const second = merge([createEvent('game', '3'), createEvent('game', '1', {}, { label: 'Moved' })], first)
  expect(second.map(({ uid, title }) => `${uid} ${title}`)).toEqual([
    '1-training training 1',
    '1-game Moved',
    '2-birthday birthday 2',
    '3-game game 3',
  ])
  expect(first[1].title).toBe('game 1')
})

test.each<[string, CalendarEvent, boolean, object]>([
  ['a session type colours only when asked', createEvent('training', '1', session), false, { color: '#4541cc' }],
  ['then it does', createEvent('training', '1', session), true, { color: '#123456' }],
  [
    'a type unknown to the account',
    createEvent('training', '1', { sessionType: 'x' }),
    true,
    { color: '#4541cc', subtitle: 'Training' },
  ],
  [
    'a scout at a game',
    createEvent('scoutingevent', '1', { parent: { type: 'gamev2' } }),
    false,
    { color: '#bf242e', subtitle: 'Game observation' },
  ],
  [
    'a scout of a player',
    createEvent('scoutingevent', '1'),
    false,
    { color: '#FFA500', subtitle: 'Player observation' },
  ],
  [
    'a birthday in locker mode',
    createEvent('birthday', '1', { isUserInvited: true }),
    false,
    { notPressable: true, disabled: true, isInvited: true },
  ],
  ['a game in a context', createEvent('gamev2', '7', { gameContext: 'official' }), false, { uid: '7-gamev2-official' }],
])('%s', (_, event, sessionColor, expected) => {
  expect(merge([event], [], sessionColor)).toMatchObject([expected])
})

test('the agenda is ordered by start, then by id', () => {
  const at = (id: string, startDate: string) => createEvent('game', id, {}, { startDate })
  const events = [
    at('9', '2024-06-11T08:00:00.000Z'),
    at('2', '2024-06-10T08:00:00.000Z'),
    at('1', '2024-06-10T08:00:00.000Z'),
  ]
  const idsOf = (items: { eventId: string }[]) => items.map(({ eventId }) => eventId).join('')
  const items = merge(events)
  expect(idsOf(sortCalendarEvents(items))).toBe('129')
  expect(idsOf(items)).toBe('921')
  expect(idsOf(generateTodayEvents(events, null, {}, {}, [], false))).toBe('219')
})
