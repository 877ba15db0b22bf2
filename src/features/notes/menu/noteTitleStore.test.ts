/*
 * Checks that a change of title writes the note as it stands on the server and not as the list had
 * it. The first attempt fails at the fetch, which must be told once and leave the dialog open. The
 * second must send the fetched text and tags with the new title, then close.
 */
import { expect, test, vi } from 'vitest'
import type { NoteRecord } from '#/club/notes/noteRecords'
import { createStore } from '#/store/engine'
import { setGlobalConfig } from '#/store/globalConfig'
import { configNoteTitleModal } from './noteTitleStore'

test('a new title takes back nothing that was written since the list was loaded', async () => {
  const notifyError = vi.fn()
  setGlobalConfig({ notifyError })
  const listed: NoteRecord = {
    id: 'n',
    title: 'Old',
    content: 'morning',
    tags: [],
    pinned: false,
    links: [],
    sharing: {},
    context: 'scouting',
  }
  // The rejection serves the first call alone; later calls get the newer record.
  const onGetNoteDetails = vi.fn().mockRejectedValueOnce(new Error('503'))
  onGetNoteDetails.mockResolvedValue({ ...listed, content: 'noon', tags: ['fast'] })
  const onUpdateNote = vi.fn(async (_noteId, input) => ({ ...listed, ...input }))
  const onClose = vi.fn()
  const props = { note: listed, onClose, onGetNoteDetails, onUpdateNote, onCreateNote: vi.fn() }
  const { actions } = createStore(configNoteTitleModal, props)
  actions.onFormChange('title', 'New')
  // This resolves although the fetch fails, because `onDone` does not reject on error.
  await actions.onDone()
  expect(notifyError).toHaveBeenCalledOnce()
  expect(onClose).not.toHaveBeenCalled()
  await actions.onDone()
  const saved = { context: 'scouting', title: 'New', content: 'noon', tags: ['fast'], links: [] }
  expect(onUpdateNote).toHaveBeenCalledExactlyOnceWith('n', saved)
  expect(onClose).toHaveBeenCalledOnce()
})
