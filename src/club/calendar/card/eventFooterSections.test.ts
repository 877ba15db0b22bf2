/*
 * Checks which actions a calendar card's footer offers at a given moment, how high that footer is
 * and when it has to be drawn anew. A table pairs an item and a time with the expected sections,
 * and each row also checks the height computed from the same input. The last two tests cover the
 * questionnaire phases still to answer and the time that the footers are given, which must take
 * few distinct values.
 */
import { expect, test } from 'vitest'
import type { CalendarEvent, CalendarEventData } from '#/club/events/eventRecords'
import { createEvent } from '../testEvents'
import { getEventFooterHeight, getFooterSections, getFooterTime, getPhasesToAnswer } from './eventFooterSections'

const before = '2024-06-10T07:00:00.000Z'
const after = '2024-06-10T09:00:00.000Z'
const nextDay = '2024-06-11T09:00:00.000Z'

const both = [
  { id: 'q1', type: 'PRE', participation: false },
  { id: 'q2', type: 'POST', participation: false },
] as const
const invited = { invitationStatus: 'PENDING' } as const
const analytics = { analyzed: true }

const createItem = (
  data: CalendarEventData,
  type: CalendarEvent['type'] = 'training',
  target: 'player' | 'coach' = 'player',
  disabled = false,
) => ({ event: createEvent(type, '7', data, { target }), eventId: '7', target: [target], disabled })

test.each([
  ['attendance until the day is over', createItem(invited), after, ['attendance'], 48],
  ['no answer given in time', createItem(invited), nextDay, [], 0],
  ['a past answer', createItem({ invitationStatus: 'accepted' }), nextDay, ['pastAttendance'], 43],
  [
    'everything for a player',
    createItem({ ...invited, questionnaires: [...both], analytics }),
    before,
    ['attendance', 'questionnaire', 'analytics'],
    136,
  ],
  [
    'an assignment',
    createItem({ assignationData: { taskStatus: 'todo' } }, 'scoutingevent'),
    before,
    ['assignation'],
    48,
  ],
  [
    "a player's session for the staff",
    createItem({ questionnaires: [...both] }, 'playersession', 'coach'),
    after,
    [],
    0,
  ],
  ['locker mode', createItem({ ...invited, analytics }, 'training', 'player', true), before, [], 0],
])('the footer of %s', (_case, item, now, sections, height) => {
  expect(getFooterSections(item, now, 'u-1')).toEqual(sections)
  // At font scale 1 a row is max(36, 17 + 16) = 36 high. One section takes 36 + 8 + 4 = 48, three
  // take 3 * 44 + 4 = 136, and the chip of a past answer takes 31 + 8 + 4 = 43.
  expect(getEventFooterHeight(item, 'u-1', 1, now)).toBe(height)
})

test('a questionnaire counts while its phase is open and it has no answer', () => {
  const getPhases = (data: CalendarEventData, now: string) => getPhasesToAnswer(createEvent('training', '7', data), now)
  expect(getPhases({ questionnaires: [...both] }, before)).toEqual(['PRE'])
  expect(getPhases({ questionnaires: [...both] }, after)).toEqual(['PRE', 'POST'])
  expect(getPhases({ questionnaires: [{ ...both[0], participation: true }, both[1]] }, after)).toEqual(['POST'])
})

test('footers are drawn anew only when one of them changes', () => {
  const items = [createItem({ ...invited, questionnaires: [both[1]] })]
  const start = Date.parse(items[0].event.startDate)
  // Runs minute by minute from 24 hours before the start to one minute short of 24 hours after it.
  const minutes = [...Array(48 * 60).keys()].map((minute) => start + (minute - 24 * 60) * 60_000)
  const describe = (now: string) => getFooterSections(items[0], now, 'u-1').join()
  const times = minutes.map((minute) => getFooterTime(items, minute))
  expect(times.map(describe)).toEqual(minutes.map((minute) => describe(new Date(minute).toISOString())))
  // The stretch touches at most three days, so three midnights and the minute after the start are
  // the possible times.
  expect(new Set(times).size).toBeLessThanOrEqual(4)
})
