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
import { configTrainingPlayerUpdate } from './trainingPlayerUpdateStore'

vi.mock('#/platform/alert', () => ({ alert: vi.fn() }))

const status = (
  id: string,
  information: AccountAttendanceStatus['attendanceStatusInformation'],
  disabled = false,
): AccountAttendanceStatus => ({ id, label: id, disabled, attendanceStatusInformation: information })
const statuses = [
  status('school', { attendanceStatus: 'justified_absence', eventTypes: ['training'] }),
  status('away', { attendanceStatus: 'justified_absence', eventTypes: ['game'] }),
  status('late', { eventTypes: [] }),
  status('old', { attendanceStatus: 'present' }, true),
]

test('a status is offered for its events, and one out of use only to whoever has it', () => {
  const offer = (...args: [currentId?: string]) =>
    filterAttendanceStatus(statuses, 'training', null, ...args).map(({ id }) => id)
  expect([offer(), offer('old')]).toEqual([
    ['school', 'late'],
    ['school', 'late', 'old'],
  ])
  expect(filterAttendanceStatus(statuses, 'training', 'justified_absence').map(({ id }) => id)).toEqual(['school'])
})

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

test.each([
  [present, 45],
  [{ ...present, duration: null }, 90],
  [{ ...present, duration: null, status: null }, 0],
])('%j took part for %d minutes', (player, minutes) => {
  expect(getPlayerDuration(player, 90)).toBe(minutes)
})

const open = (player: TrainingPlayer) => {
  const { dao, sent } = createTestClient()
  const onPlayerDataChange = vi.fn()
  const onClose = vi.fn()
  const store = createStore(configTrainingPlayerUpdate, {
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
    sent[0]?.answer(null)
    await saved
    return sent[0]?.body
  }
  return { ...store, save, onPlayerDataChange, onClose }
}

test('an absence offers to forget the minutes, which the back end then does by itself', async () => {
  const { actions, save, onPlayerDataChange } = open(present)
  actions.onFormChange('statusId', 'school')
  vi.mocked(alert).mock.lastCall?.[2]?.[1].onPress?.()
  const attendance = { status: 'justified_absence', customStatusId: 'school' }
  expect(await save()).toEqual({ attendanceStatus: attendance, rating: 3, duration: undefined })
  expect(onPlayerDataChange).toHaveBeenCalledWith({ ...present, status: attendance, duration: undefined })
})

test.each([
  ['nothing new', 'duration', '45', undefined],
  ['minutes that were taken away', 'duration', null, { attendanceStatus: present.status, rating: 3, duration: null }],
  ['a long rating', 'rating', '3.456', { attendanceStatus: present.status, rating: 3.46, duration: 45 }],
])('%s', async (_case, field, value, body) => {
  const { actions, save, onClose } = open(present)
  actions.onFormChange(field, value)
  expect(await save()).toEqual(body)
  expect(onClose).toHaveBeenCalled()
})

test('an attendance that the account no longer knows survives a new rating', async () => {
  const gone = { status: 'present', customStatusId: 'gone' } as const
  const { actions, save } = open({ ...present, status: gone })
  actions.onFormChange('rating', '4')
  expect(await save()).toMatchObject({ attendanceStatus: gone, rating: 4 })
})
