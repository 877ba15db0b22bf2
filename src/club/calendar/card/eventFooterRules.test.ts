/*
 * Checks the footer's rules at their edges: the end of the event's day, the spellings of a status,
 * and the moment when a questionnaire opens. Each case builds an event with `createEvent` and
 * passes the time in, so nothing depends on the clock.
 */
import { expect, test } from 'vitest'
import type { CalendarEventData, InvitationStatus } from '#/club/events/eventRecords'
import { createEvent } from '../testEvents'
import {
  getInvitationStatus,
  shouldAnswerquestionnaire,
  shouldDisplayAttendance,
  shouldDisplayPastAttendance,
} from './eventFooterRules'

/**
 * Without a zone these are local times, one minute past and one minute before midnight for the
 * last two. The rules compare local days, so the cases hold in whichever zone the tests run.
 */
const [sameDay, nextDay, dayBefore] = ['2024-06-10T12:00', '2024-06-11T00:01', '2024-06-09T23:59'].map((date) =>
  new Date(date).toISOString(),
)

// The statuses come in two spellings, and both "PENDING" and "pending" must count as unanswered
// once the day is over.
test.each<[InvitationStatus | undefined, string, string]>([
  ['PENDING', sameDay, 'buttons'],
  ['CONFIRMED', sameDay, 'buttons'],
  ['CONFIRMED', nextDay, 'answer'],
  ['rejected', nextDay, 'answer'],
  ['PENDING', nextDay, 'nothing'],
  ['pending', nextDay, 'nothing'],
  [undefined, sameDay, 'nothing'],
])('the answer %s at %s shows as %s', (invitationStatus, now, shown) => {
  const event = createEvent('training', '1', { invitationStatus })
  const hasButtons = shouldDisplayAttendance(event, now, 'me')
  const hasAnswer = shouldDisplayPastAttendance(event, now, 'me')
  // Comparing the whole list also fails when the buttons and the answer show at once.
  expect(
    [hasButtons && 'buttons', hasAnswer && 'answer', !hasButtons && !hasAnswer && 'nothing'].filter(Boolean),
  ).toEqual([shown])
})

test("a guest's own answer counts", () => {
  // The other guest comes first, so taking the first entry instead of the user's own would give
  // "DENIED".
  const invitedUsers = [
    { user: { id: 'other' }, status: 'DENIED' as const },
    { user: { id: 'me' }, status: 'CONFIRMED' as const },
  ]
  expect(getInvitationStatus(createEvent('event', '1', { invitedUsers }), 'me')).toBe('CONFIRMED')
  expect(getInvitationStatus(createEvent('event', '1', { invitedUsers }), null)).toBeUndefined()
})

/**
 * With `participation` left out it is undefined, which counts as unanswered only for staff at a
 * game.
 */
const questionnaire = (type: 'PRE' | 'POST', participation?: boolean): CalendarEventData => ({
  questionnaires: [{ id: 'q', type, participation }],
})

// The cases at 08:00:30 and 08:01 fix the edge for a POST questionnaire: still closed at the
// first, open at the second.
test.each([
  ['before the day', createEvent('training', '1', questionnaire('PRE', false)), dayBefore, false],
  ['on the day', createEvent('training', '1', questionnaire('PRE', false)), sameDay, true],
  ['answered', createEvent('training', '1', questionnaire('PRE', true)), sameDay, false],
  ['afterwards', createEvent('training', '1', questionnaire('POST', false)), '2024-06-10T08:01:00.000Z', true],
  ['at the start', createEvent('training', '1', questionnaire('POST', false)), '2024-06-10T08:00:30.000Z', false],
  ['of staff at a game', createEvent('gamev2', '1', questionnaire('PRE'), { target: 'coach' }), sameDay, true],
  ['of a player at a game', createEvent('gamev2', '1', questionnaire('PRE'), { target: 'player' }), sameDay, false],
  ['of a scout, at any time', createEvent('scoutingevent', '1', questionnaire('POST', false)), dayBefore, true],
])('a questionnaire %s', (_, event, now, isOpen) => {
  expect(shouldAnswerquestionnaire(event, now)).toBe(isOpen)
})
