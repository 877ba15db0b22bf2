/*
 * Tests the editor's store without a screen: `open` builds it with fake note calls, mounts it and
 * loads the note, and the tests then call actions and read the state. They are mainly about what a
 * save, a load or a changed prop may replace: text written meanwhile, a copy that a colleague has
 * changed, or a note that another screen has opened.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { NoteInput, NoteRecord } from '#/club/notes/noteRecords'
import { createStore } from '#/store/engine'
import { globalConfig, setGlobalConfig } from '#/store/globalConfig'
import { configScoutingNoteEditor, type NoteEditorProps } from './noteEditorStore'

const note: NoteRecord = {
  id: 'own',
  title: 'Own',
  content: 'stored',
  tags: ['old'],
  pinned: false,
  links: [{ id: 'player', type: 'player' }],
  sharing: { connectedUserRole: 'editor' },
  context: 'scouting',
}
/**
 * Builds what the editor sends: a JSON array with one paragraph, and a tag node in it if a tag is
 * given. The store saves a shorter form, so write('First') becomes [["p",[["t","First"]]]].
 */
const write = (text: string, tag?: string) =>
  JSON.stringify([{ type: 'p', children: [{ text }, ...(tag ? [{ type: 'tag', label: tag }] : [])] }])

beforeEach(() => setGlobalConfig({ ...globalConfig, notifyError: () => undefined }))

const open = async (inputs: Partial<NoteEditorProps>) => {
  // Answers with the stored note overlaid by what was saved, so a created note gets the id 'own'
  // as well.
  const save = vi.fn(async (input: NoteInput): Promise<NoteRecord> => ({ ...note, ...input }))
  const props = {
    openedNote: null,
    onGetNoteDetails: async () => note,
    onLazyGetNoteTags: async () => ({}),
    onCreateNote: save,
    onUpdateNote: (_noteId: string, input: NoteInput) => save(input),
    ...inputs,
  } as NoteEditorProps
  const store = createStore(configScoutingNoteEditor, props)
  store.mount()
  // Waits for a whole load, so the tests start with its result in the state.
  await store.actions.onInit()
  return { ...store, ...store.actions, props, save, getState: () => store.getView().state }
}

test('a new note takes its links from the screen and its tags from the text, and is then shown', async () => {
  const links = [note.links[0], { id: 'game', type: 'game_v2' }] as const
  const { save, getState, ...store } = await open({ viewType: 'create', link: links[0], additionalLinks: [links[1]] })
  store.onTitleChange('New')
  store.onNoteContentChange(write('Fast ', 'winger'))
  await store.onSaveNote()
  // The tag stays in the content as a '#' entry and is also collected into `tags`.
  const content = '[["p",[["t","Fast "],["#","winger"]]]]'
  expect(save).toHaveBeenCalledWith({ context: 'scouting', title: 'New', content, tags: ['winger'], links })
  expect(getState()).toMatchObject({ currentViewType: 'view', isDirty: false, note: { title: 'New' } })
})

test('what is written while a save runs still has to be saved', async () => {
  const { getState, ...store } = await open({ noteId: 'own', viewType: 'edit' })
  store.onNoteContentChange(write('First'))
  // Not awaited yet: the save goes on with 'First' while the next line changes the text, so the
  // two differ when it ends.
  const saving = store.onSaveNote()
  store.onNoteContentChange(write('First and second'))
  await saving
  expect(getState()).toMatchObject({ isDirty: true, note: { content: '[["p",[["t","First"]]]]' } })
})

test('whoever goes on writing while a note is created stays at it', async () => {
  const { getState, ...store } = await open({ viewType: 'create' })
  // The page has to count as loaded first. Only then can the end show that a save overtaken by
  // newer text leaves isInitialize true.
  store.onSetInitialize(true)
  store.onNoteContentChange(write('First'))
  const saving = store.onSaveNote()
  store.onNoteContentChange(write('First and second'))
  await saving
  const noteContent = write('First and second')
  expect(getState()).toMatchObject({ currentViewType: 'edit', isInitialize: true, isDirty: true, noteContent })
})

test('once a text is saved or dropped, the editor begins with the note as it is stored', async () => {
  const { getState, ...store } = await open({ noteId: 'own', viewType: 'edit' })
  store.onNoteContentChange(write('Saved'))
  await store.onSaveNote()
  expect(getState()).toMatchObject({ isDirty: false, noteContent: '' })
  store.onNoteContentChange(write('Saved and dropped'))
  const saving = store.onSaveNote()
  // Clears the text and isDirty while the save is running. Its result must not mark the note as
  // changed again, although the saved text differs from the now empty one.
  store.onRefresh()
  await saving
  expect(getState()).toMatchObject({ isDirty: false, noteContent: '' })
})

test('a note that was opened before is shown at once, and asked for anew before it is edited', async () => {
  const onGetNoteDetails = vi.fn(async () => ({ ...note, title: 'Renamed', content: 'a colleague’s' }))
  const { getState, props, ...store } = await open({ noteId: 'own', openedNote: note, onGetNoteDetails })
  // The initial state is computed again from the props, because the load has already replaced the
  // opened copy in the running store.
  expect(configScoutingNoteEditor.getInitialState(props).note?.content).toBe('stored')
  expect(getState().note?.content).toBe('a colleague’s')
  onGetNoteDetails.mockResolvedValue({ ...note, content: 'another colleague’s' })
  await store.onSwitchMode()
  // The load that the switch starts may end after the action itself, so the state is polled.
  await expect.poll(() => getState().note?.content).toBe('another colleague’s')
  expect(await store.onInitNoteContext()).toMatchObject({ id: 'own', content: 'another colleague’s' })
})

test('a text that cannot be read never empties the note', async () => {
  const { save, getState, ...store } = await open({ noteId: 'own', viewType: 'edit' })
  // This JSON is cut off, so encoding it fails before a request is made. The stored note and the
  // unsaved flag both stay.
  store.onNoteContentChange('[{"type":')
  await store.onSaveNote()
  expect(save).not.toHaveBeenCalled()
  expect(getState()).toMatchObject({ isDirty: true, note: { content: 'stored' } })
})

test('the screen follows its own note and keeps it while another one is opened above', async () => {
  const { getState, setProps, runWatches, props } = await open({ noteId: 'own' })
  // First comes the own note with a new pin, then a note with another id. Only the first matches
  // the shown one, so its pin is taken over and the second is ignored.
  for (const openedNote of [
    { ...note, pinned: true },
    { ...note, id: 'other' },
  ]) {
    setProps({ ...props, openedNote })
    runWatches()
  }
  expect(getState().note).toMatchObject({ id: 'own', pinned: true })
})
