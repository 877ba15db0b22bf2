/*
 * Drives the notes store without React, against a test client that keeps each request in `sent`
 * until the test answers or refuses it. A test calls an action, answers its request, waits with
 * settle and then reads the state. Requests are addressed by their place in `sent`, so adding a
 * call that asks the back end shifts the numbers after it.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { createStore } from '#/store/engine'
import type { NoteLink, NoteRecord } from './noteRecords'
import { type NotesProps, notesConfig } from './notesStore'

const player: NoteLink = { id: 'player', type: 'player' }
const game: NoteLink = { id: 'game', type: 'game_v2' }

const createNote = (id: string, links: NoteLink[] = []): NoteRecord => ({
  id,
  title: id,
  content: '',
  tags: [],
  pinned: false,
  links,
  sharing: {},
  context: 'scouting',
})
const createNotes = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index) => createNote(`${from + index}`))
/**
 * A timer fires only after the pending promise callbacks, so the effects of an answer are in the
 * state by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const open = () => {
  const { dao, sent } = createTestClient()
  const props: NotesProps = { dao, accountSubscriptionId: 'a', connectedUserId: 'me' }
  const store = createStore(notesConfig, props)
  store.mount()
  // Gives undefined for a key without a list, and an empty array for a list without notes.
  const listIds = (key: string) => store.getView().state.notesMap[key]?.notes.map(({ id }) => id)
  return { ...store, ...store.actions, props, sent, listIds, getState: () => store.getView().state }
}

/**
 * Shared with afterEach, so the store is unmounted and the listeners removed even when a test
 * fails halfway.
 */
let store: ReturnType<typeof open>
afterEach(() => {
  store.unmount()
  PubSub.removeAllListeners()
})

test('a list goes on after its last note until a page is short', async () => {
  store = open()
  store.onGetNotes('all', { endDate: '2026-05-01T21:59:59.999Z' })
  expect(store.sent[0].body).toMatchObject({
    dateRange: { endDate: '2026-05-01T21:59:59.999Z' },
    refId: null,
    limit: 20,
  })
  // Twenty notes fill the page exactly, so there may be more.
  store.sent[0].answer({ notes: createNotes(20) })
  await settle()
  expect(store.getState().notesMap.all?.endReached).toBe(false)

  store.onGetNotes('all', {}, '19')
  expect(store.sent[1].body).toMatchObject({ dateRange: null, refId: '19' })
  // Three are fewer than the limit of twenty, which ends the list at 20 + 3 = 23 notes.
  store.sent[1].answer({ notes: createNotes(3, 20) })
  await settle()
  expect(store.listIds('all')).toHaveLength(23)
  expect(store.getState().notesMap.all?.endReached).toBe(true)
})

test('the opened note follows a newer copy in a list, and no older one', async () => {
  store = open()
  const written = (content: string, lastUpdatedAt: string) => ({ ...createNote('a'), content, lastUpdatedAt })
  // Reloads the first page with a single note and returns what the opened note says afterwards.
  const load = async (note: NoteRecord) => {
    store.onGetNotes('all', {})
    store.sent.at(-1)?.answer({ notes: [note] })
    await settle()
    return store.getState().note?.content
  }
  store.onGetNoteDetails('a')
  store.sent[0].answer(written('mine', '2026-05-01T10:00:00Z'))
  await settle()
  expect(await load(written('a colleague’s', '2026-05-01T11:00:00Z'))).toBe('a colleague’s')
  // 10:30 is later than the copy opened first, but earlier than the 11:00 one taken since, so it
  // must not win.
  expect(await load(written('outdated', '2026-05-01T10:30:00Z'))).toBe('a colleague’s')
})

test('answers to former filters and to closed lists are dropped', async () => {
  store = open()
  store.onGetNotes('all', { tags: ['old'] })
  store.onGetNotes('all', { tags: ['new'] })
  store.onGetNotes('closed', {})
  store.onRemoveNotesKey('closed')
  // The answers come out of order on purpose: the one for the old tags arrives last and would
  // replace the new list if it counted.
  store.sent[1].answer({ notes: [createNote('new')] })
  store.sent[0].answer({ notes: [createNote('old')] })
  store.sent[2].answer({ notes: [createNote('closed')] })
  await settle()
  expect(store.listIds('all')).toEqual(['new'])
  expect(store.getState().notesMap.closed).toBeUndefined()
})

test('every list follows a change, and nothing of it is left for the next user', async () => {
  store = open()
  const onPlayerNotes = vi.fn()
  PubSub.addListener(PubSubMessageType.UpdatePlayerNotes, 'test', onPlayerNotes)
  for (const [key, link] of Object.entries({ all: null, ofPlayer: player, ofGame: game }))
    store.onGetNotes(key, { link })
  // These are requests 0 to 2, so creating the note is number 3.
  for (const { answer } of store.sent) answer({ notes: [] })
  await settle()
  const { title, content, tags, links, context } = createNote('n', [player])
  store.onCreateNote({ title, content, tags, links, context })
  store.sent[3].answer(createNote('n', [player]))
  await settle()
  // The list without a link takes the note, as does the player's; the game isn't among its links.
  expect(['all', 'ofPlayer', 'ofGame'].map(store.listIds)).toEqual([['n'], ['n'], []])

  store.onSetNotePin('n', true)
  store.sent[4].answer(null)
  await settle()
  // Changes the state without a request, so the removal below is still number 5.
  store.onUpdateNoteFilesCount('n', 2)
  const changed = { pinned: true, numberOfFiles: 2 }
  expect(store.getState()).toMatchObject({ note: changed, notesMap: { ofPlayer: { notes: [changed] } } })

  store.onRemoveNote('n')
  // A refused removal must leave the note in place and tell no player.
  store.sent[5].refuse()
  await settle()
  expect(store.listIds('all')).toEqual(['n'])
  store.onRemoveNote('n')
  store.sent[6].answer(null)
  await settle()
  expect(store.listIds('all')).toEqual([])
  // One call for the creation and one for the removal that succeeded.
  expect(onPlayerNotes.mock.calls).toEqual([[{ userId: 'player' }], [{ userId: 'player' }]])

  store.onAddTag('fast')
  // Another user is another owner, so even the tag that was just added has to go.
  store.setProps({ ...store.props, connectedUserId: 'other' })
  store.runWatches()
  expect(store.getState()).toEqual({ notesMap: {}, note: null, tags: [] })
})
