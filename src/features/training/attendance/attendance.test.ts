/*
 * Checks the rules for attendances from the filter up to the request that is sent. The first tests
 * call the pure functions with a small set of statuses. The later ones open the real store of the
 * form with a test client, change a field, save, and compare the request body with what the list
 * is told.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import type { AccountAttendanceStatus } from '#/club/account/AccountGenericStatusesContext'
import type { TrainingPlayer } from '#/club/training/trainingRecords'
import { alert } from '#/platform/alert'
import { createStore } from '#/store/engine'
import {
  computeAttendanceForInput,
  computeDurationMatchingAttendance,
  filterAttendanceStatus,
} from './attendanceStatuses'
import { getPlayerDuration } from './playerDuration'
import { trainingPlayerUpdateActions } from './trainingPlayerUpdateStore'

// Replaces the dialog with a mock, so that the tests can read its buttons and press them by
// themselves.
vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))

const status = (
  id: string,
  information: AccountAttendanceStatus['attendanceStatusInformation'],
  disabled = false,
): AccountAttendanceStatus => ({ id, label: id, disabled, attendanceStatusInformation: information })
/**
 * These differ in one respect each: school and away in their event type, late in having no group,
 * and old in being disabled.
 */
const statuses = [
  status('school', { attendanceStatus: 'justified_absence', eventTypes: ['training'] }),
  status('away', { attendanceStatus: 'justified_absence', eventTypes: ['game'] }),
  status('late', { eventTypes: [] }),
  status('old', { attendanceStatus: 'present' }, true),
]

test('a status is offered for its events, and one out of use only to whoever has it', () => {
  const offer = (...args: [currentId?: string]) =>
    filterAttendanceStatus(statuses, 'training', null, ...args).map(({ id }) => id)
  // away is for games and drops out, while late names no event type and fits all of them. old
  // appears only when it is passed as the current id.
  expect([offer(), offer('old')]).toEqual([
    ['school', 'late'],
    ['school', 'late', 'old'],
  ])
  // late has no group of its own, so asking for a group excludes it, even though it is stored as
  // present.
  expect(filterAttendanceStatus(statuses, 'training', 'justified_absence').map(({ id }) => id)).toEqual(['school'])
})

// An unknown id gives no attendance but leaves the 45 minutes alone. Only a known absence, like
// school, sets them to 0.
test.each([
  ['present', { status: 'present' }, 45],
  ['school', { status: 'justified_absence', customStatusId: 'school' }, 0],
  ['late', { status: 'present', customStatusId: 'late' }, 45],
  ['unknown', null, 45],
  ['', null, 45],
])('"%s" is stored as %j and leaves %d of 45 minutes', (id, stored, duration) => {
  expect(computeAttendanceForInput(id, statuses)).toEqual(stored)
  expect(computeDurationMatchingAttendance(id, 45, statuses)).toBe(duration)
})

const present: TrainingPlayer = { playerId: 'p', status: { status: 'present' }, rating: 3, duration: 45 }

// In turn: the player's own 45 beats the training's 90, somebody present without an entry gets the
// full 90, and without a status the result is 0.
test.each([
  [present, 45],
  [{ ...present, duration: null }, 90],
  [{ ...present, duration: null, status: null }, 0],
])('%j took part for %d minutes', (player, minutes) => {
  expect(getPlayerDuration(player, 90)).toBe(minutes)
})

/**
 * Opens the form's store for one player and adds save, which answers the request and returns its
 * body.
 */
const open = (player: TrainingPlayer) => {
  const { dao, sent } = createTestClient()
  const onPlayerDataChange = vi.fn()
  const onClose = vi.fn()
  const store = createStore(trainingPlayerUpdateActions, {
    dao,
    player,
    trainingId: '7',
    teamId: 'A',
    filteredAttendancedStatuses: statuses,
    onPlayerDataChange,
    onClose,
  })
  store.mount()
  const save = async () => {
    const saved = store.actions.onUpdatePlayerData()
    // The answer has to come between starting the action and awaiting it, as the action waits for
    // the request. If nothing was changed there is no request, hence the optional access.
    sent[0]?.answer(null)
    await saved
    return sent[0]?.body
  }
  return { ...store, save, onPlayerDataChange, onClose }
}

const absence = { status: 'justified_absence', customStatusId: 'school' }

test.each([
  ['forgets the minutes, which the back end then does by itself', 'Yes', undefined],
  ['keeps the minutes, of which the back end is told', 'No', 45],
])('a new absence %s', async (_what, answer, duration) => {
  const { actions, save, onPlayerDataChange } = open(present)
  actions.onFormChange('statusId', 'school')
  // The mock is shared by the cases and isn't reset, so the last call is the one that belongs to
  // this case. The buttons are its third argument.
  const buttons = vi.mocked(alert).mock.lastCall?.[2]
  // No has no onPress, so pressing it does nothing and the 45 minutes stay in the draft.
  buttons?.find(({ text }) => text === answer)?.onPress?.()
  // toEqual treats an undefined property like a missing one, which is how the case without minutes
  // matches.
  expect(await save()).toEqual({ attendanceStatus: absence, duration })
  expect(onPlayerDataChange).toHaveBeenCalledWith({ playerId: 'p', status: absence, duration })
})

// Whatever isn't sent may have been changed by a colleague since the form was opened.
test.each([
  ['nothing new', present, 'duration', '45', undefined],
  ['minutes', { ...present, rating: null }, 'duration', '80', { duration: 80 }],
  ['minutes that were taken away', present, 'duration', null, { duration: null }],
  ['a long rating', present, 'rating', '3.456', { rating: 3.46 }],
  [
    'a rating beside an attendance that the account no longer knows',
    { ...present, status: { status: 'present', customStatusId: 'gone' } } satisfies TrainingPlayer,
    'rating',
    '4',
    { rating: 4 },
  ],
])('only what was changed is sent: %s', async (_case, player, field, value, body) => {
  const { actions, save, onPlayerDataChange, onClose } = open(player)
  actions.onFormChange(field, value)
  // An undefined body means that no request was sent, as for the text 45 on stored minutes of 45.
  expect(await save()).toEqual(body)
  // Spreading an undefined body adds nothing, so without changes the list is told the playerId
  // alone.
  expect(onPlayerDataChange).toHaveBeenCalledWith({ playerId: 'p', ...body })
  expect(onClose).toHaveBeenCalled()
})
