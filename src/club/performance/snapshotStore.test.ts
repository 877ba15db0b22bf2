/*
 * Runs the store's real configuration against a test client that records requests and leaves them
 * open until a test answers or refuses them. A test opens its own store, calls actions, answers
 * what was sent and then reads the state. That makes the order of answers controllable, which the
 * cases about closed lists and left events depend on. The recorded requests are shared by the
 * tests and emptied before each one, so indexes into `sent` count from the start of a test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { ConflictError } from '#/api/errors'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { createStore } from '#/store/engine'
import type { SnapshotEntity } from './PerfbiSnapshotContext'
import { initialSnapshotFilters as filters } from './snapshotFilters'
import { configPerfbiSnapshotContext, type SnapshotProps } from './snapshotStore'

// Submitting a report sends the time zone of the phone; a fixed one keeps the tests independent of
// the device.
vi.mock('#/platform/timeZone', () => ({ getPhoneTimezone: () => 'UTC' }))

const { dao, sent } = createTestClient()
const coach: SnapshotProps = {
  dao,
  accountSubscriptionId: 'A',
  connectedUserId: 'me',
  profileUserType: 'coach',
  locale: 'en-GB',
}
/**
 * `read` is a function because the state is replaced on changes: a value taken at opening would
 * show the old one.
 */
const open = (props: Partial<SnapshotProps> = {}) => {
  const store = createStore(configPerfbiSnapshotContext, { ...coach, ...props })
  store.mount()
  return { ...store.actions, read: () => store.getView().state }
}
const snapshot = (id: string, rest: object = {}) => ({ id, dashboardId: 'd', createdAt: '2024', ...rest })
/**
 * The dashboard's id repeats the total, so a test can tell which answer a dashboard came from.
 */
const page = (total: number, ...snapshots: object[]) => ({
  snapshots,
  dashboards: [{ dashboardId: `of ${total}` }],
  pagination: { total },
})
/** Lets the request of a call go out. */
const settle = () => new Promise((resolve) => setTimeout(resolve))
/**
 * Answers go one after another to the latest request. Settling before each one matters for calls
 * that send a second request after the first answer, such as submitting and reading again.
 */
const answer = async (call: Promise<unknown>, ...answers: unknown[]) => {
  for (const one of answers) {
    await settle()
    sent.at(-1)?.answer(one)
  }
  return call
}
beforeEach(() => {
  // Emptied in place, because the client goes on recording into this same array.
  sent.length = 0
})

test('further pages join the list, and the first one replaces it', async () => {
  const { onGetPerfbiSnapshots, read } = open()
  const load = (number: number, result: object) => answer(onGetPerfbiSnapshots('all', number, filters), result)
  const list = () => read().snapshotsMap.all
  await load(0, page(12, snapshot('1')))
  await load(1, page(13, snapshot('2')))
  expect(sent[1].body).toMatchObject({ pagination: { offset: 10, limit: 10 } })
  // The newest total counts: 13 reports at 10 a page make 2 pages, although 12 were announced with
  // the first page.
  expect(list()).toMatchObject({ page: 1, totalSnapshots: 13, totalPage: 2 })
  expect(list()?.snapshots.map(({ id }) => id)).toEqual(['1', '2'])
  expect(Object.keys(list()?.dashboardMap ?? {})).toEqual(['of 12', 'of 13'])
  await load(0, page(1, snapshot('3')))
  expect(list()?.snapshots.map(({ id }) => id)).toEqual(['3'])
  expect(Object.keys(list()?.dashboardMap ?? {})).toEqual(['of 1'])
})

test('an answer for a closed list opens it no more', async () => {
  const { onGetPerfbiSnapshots, onRemoveSnapshotMapItem, read } = open()
  // Not awaited, so the list is removed while its request is still open.
  const loading = onGetPerfbiSnapshots('all', 0, filters)
  onRemoveSnapshotMapItem('all')
  await answer(loading, page(1, snapshot('1')))
  expect(read().snapshotsMap).toEqual({})
})

test('a player searches by few fields, and nowhere in an account', async () => {
  const { onGetPerfbiSnapshots } = open({ profileUserType: 'player' })
  await answer(onGetPerfbiSnapshots('all', 0, { ...filters, readStatus: 'read', mode: 'hpt' }), page(0))
  expect(sent[0].request).toBe('POST /performance/search-snapshots')
  // The mode is dropped for players, and so is the visibility filter that other searches carry.
  expect(JSON.parse(JSON.stringify(sent[0].body)).filters).toEqual({ sortDirection: 'desc', read: true })
})

test('of the lists of assignments the last ten are kept', async () => {
  const { onGetPerfbiSnapshots, read } = open()
  // Faking the date alone leaves `setTimeout` real, which `settle` needs to ever finish.
  vi.useFakeTimers({ toFake: ['Date'] })
  for (let index = 0; index < 11; index += 1) {
    vi.setSystemTime(index * 1000)
    await answer(onGetPerfbiSnapshots(index ? `${index}-assignment_link` : 'all', 0, filters), page(0))
  }
  // This is the eleventh list of assignments, so the oldest, loaded at second 1, has to go. 'all'
  // was loaded even earlier but isn't such a list: ten assignments and 'all' make 11 keys.
  await answer(onGetPerfbiSnapshots('last-assignment_link', 0, filters), page(0))
  vi.useRealTimers()
  const keys = Object.keys(read().snapshotsMap)
  expect(keys).toHaveLength(11)
  expect(keys).toContain('all')
  expect(keys).not.toContain('1-assignment_link')
})

const event: SnapshotEntity = { id: 'E', type: 'scouting_event' }
const draft = snapshot('auto', { mode: 'automatic', isDraft: true, sharing: { owner: { id: 'me' } } })

test('the draft made of answers joins the list of its event, and is told once submitted', async () => {
  const told: unknown[] = []
  PubSub.addListener(PubSubMessageType.AssignationStatus, 'test', (message) => told.push(message))
  const { read, ...actions } = open()
  await answer(actions.onGetPerfbiSnapshots('E', 0, filters, event), page(0))
  await answer(actions.onLazyGetAutomaticSnapshot(event, null, true, 0, true), page(1, draft))
  expect(read().snapshotsMap.E).toMatchObject({ totalSnapshots: 1, totalPage: 1 })
  const submitted = { ...draft, isDraft: false, links: [event] }
  // The first answer belongs to the submission, the second to reading the report again, which
  // supplies `isDraft: false`.
  await answer(actions.onFinalizeSnapshot('auto'), null, submitted)
  expect(read().automaticSnapshot?.snapshot.isDraft).toBe(false)
  expect(read().snapshotsMap.E?.snapshots[0].isDraft).toBe(false)
  expect(told).toMatchObject([{ value: 'in_progress' }, { eventId: 'E', value: 'done' }])

  // An automatic report of another owner counts as none, so it also clears the one shown before.
  const ofSomebodyElse = { ...draft, sharing: { owner: { id: 'other' } } }
  await answer(actions.onLazyGetAutomaticSnapshot(event, null, true, 0, false), page(1, ofSomebodyElse))
  expect(read().automaticSnapshot).toBeNull()
})

test('a draft whose submission was only not confirmed counts as submitted at the next try', async () => {
  const { read, ...actions } = open()
  await answer(actions.onGetPerfbiSnapshots('all', 0, filters), page(1, draft))
  const submit = async (found: object) => {
    const submitting = actions.onFinalizeSnapshot('auto')
    await settle()
    // The conflict leads to a second request that reads the report. What it finds decides: still a
    // draft means the error is passed on, submitted means success.
    sent.at(-1)?.refuse(new ConflictError({ status: 409 }))
    return answer(submitting, found)
  }
  await expect(submit(draft)).rejects.toThrow()
  await submit({ ...draft, isDraft: false })
  expect(read().snapshotsMap.all?.snapshots[0].isDraft).toBe(false)
})

test('the report of an event that was left does not take the place of the open one', async () => {
  const { read, ...actions } = open()
  const late = actions.onLazyGetAutomaticSnapshot({ id: 'left', type: 'scouting_event' }, null, true, 0, true)
  const current = actions.onLazyGetAutomaticSnapshot(event, null, false, 0, false)
  await settle()
  sent[1].answer(page(1, draft))
  await current
  // The late answer holds no report. Without the check of the entity it would set the open event's
  // report back to null.
  sent[0].answer(page(0))
  await late
  expect(read().automaticSnapshot?.entity).toEqual(event)
})

test('a deleted report leaves every list', async () => {
  const { read, ...actions } = open()
  await answer(actions.onGetPerfbiSnapshots('all', 0, filters), page(11, snapshot('1'), snapshot('2')))
  await answer(actions.onGetPerfbiSnapshots('other', 0, filters), page(1, snapshot('1')))
  await answer(actions.onDeleteSnapshot('1'), null)
  // The total drops from 11 to 10 and thereby from two pages to one, even though just two reports
  // of the list were loaded.
  expect(read().snapshotsMap.all).toMatchObject({ totalSnapshots: 10, totalPage: 1, snapshots: [{ id: '2' }] })
  expect(read().snapshotsMap.other).toMatchObject({ totalSnapshots: 0, snapshots: [] })
})
