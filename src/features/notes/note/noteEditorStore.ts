/*
 * Holds the state of one note while it is read, written or created, and the actions that change
 * it. A load on mount brings the note; the editor's page then gets its starting content from
 * onInitNoteContext and sends changes to onNoteContentChange, which marks the note as dirty.
 * Saving encodes that text, creates or updates the note, and keeps as unsaved what was written
 * meanwhile. Changes made elsewhere come in through the openedNote prop, for the same id only.
 */
import { NotFoundError } from '#/api/errors'
import type { NotesValue } from '#/club/notes/NotesContext'
import type { NoteLink, NoteRecord } from '#/club/notes/noteRecords'
import { translate } from '#/i18n/toolkit'
import { NoteContext, RouteViewType } from '#/model/enums'
import { alert } from '#/platform/alert'
import type { StoreConfig } from '#/store/useLocalStore'
import { encodeDocument, onEncodeRichText } from '#/ui/richtext/richTextModel'
import { getTitleToSave } from '../menu/noteTitleStore'

export type NoteEditorState = {
  /** Null until it is loaded or, for a new one, saved. */
  note: NoteRecord | null
  /**
   * The mode that was asked for. Whether EDIT is granted also depends on the user's role, which
   * the view checks.
   */
  currentViewType: RouteViewType
  /** The editor's page is loaded. */
  isInitialize: boolean
  isDirty: boolean
  /**
   * The device's time at the last save made here, as an ISO string. Null before the first save and
   * again after a refresh.
   */
  lastSaveDate: string | null
  /** What the editor has sent since the note was last saved. */
  noteContent: string
  /** Of a new note. */
  title: string
}

export type NoteEditorProps = {
  noteId?: string
  viewType?: RouteViewType
  link?: NoteLink | null
  additionalLinks?: NoteLink[]
  /** The note that was opened last, here or on a screen above. */
  openedNote: NoteRecord | null
  tags: string[]
  isDark: boolean
  locale: string
  onGoBack: () => void
} & Pick<NotesValue, 'onGetNoteDetails' | 'onLazyGetNoteTags' | 'onSetNotePin' | 'onCreateNote' | 'onUpdateNote'>

/**
 * The text goes along with the saved note, so the effects can tell whether the state has moved on
 * since.
 */
type Saved = { note: NoteRecord; noteContent: string }

/** What the editor's page begins with. */
type EditorContext = { tags: string[]; theme: 'dark' | 'light'; locale: string; id?: string; content?: string }

export type NoteEditorActions = {
  /** Asks for the note anew: a colleague may have written since it was opened last. */
  onInit: () => NoteRecord | null
  onInitNoteContext: () => EditorContext
  onRefresh: () => void
  onSaveNote: () => Saved
  onSwitchPin: () => void
  onSwitchMode: () => void
  onSetInitialize: (isInitialize: boolean) => void
  onNoteContentChange: (content: string) => void
  onTitleChange: (title: string) => void
}

/**
 * Tells the user when the note no longer exists, and OK then runs onPress. It rejects in either
 * case, so the load ends as failed and its effects do not put an empty result into the state.
 */
const noteDoesNotExistCatch = (error: unknown, onPress: () => void): Promise<never> => {
  if (error instanceof NotFoundError) {
    alert(translate('warning'), translate('note.note_does_not_exist'), [{ text: translate('ok'), onPress }])
  }
  return Promise.reject(error)
}

const saveNote = async (state: NoteEditorState, props: NoteEditorProps) => {
  const { link, additionalLinks = [], onCreateNote, onUpdateNote } = props
  const tagSet = new Set<string>()
  // Encoding also fills tagSet, so it has to come before the tags are read. It throws on a text
  // that cannot be read, which ends the save before any request.
  const content = encodeDocument(state.noteContent, tagSet)
  const tags = [...tagSet]
  if (state.currentViewType === RouteViewType.CREATE) {
    const links = [...(link ? [link] : []), ...additionalLinks]
    return onCreateNote({ context: NoteContext.Scouting, title: getTitleToSave(state.title), content, tags, links })
  }
  if (!state.note) throw new Error('There is no note to save')
  // The others go along with the text, and may have changed while it was written.
  const { id, context, title, links } = (await props.onGetNoteDetails(state.note.id)) ?? state.note
  // If the note was renamed from 'Own' to 'Renamed' while the text was written, 'Renamed' is sent
  // back. Only the content and the tags come from this editor.
  return onUpdateNote(id, { context, title, links, content, tags })
}

export const configScoutingNoteEditor: StoreConfig<NoteEditorState, NoteEditorProps, NoteEditorActions> = {
  getInitialState: ({ noteId, openedNote, viewType = RouteViewType.VIEW }) => ({
    // The one that was opened last is shown at once.
    note: noteId && openedNote?.id === noteId ? openedNote : null,
    currentViewType: viewType,
    isInitialize: false,
    isDirty: false,
    lastSaveDate: null,
    noteContent: '',
    title: '',
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMountDeferred: ({ a }) => a.onInit(),
  onPropsChange: {
    getDeps: ({ openedNote }) => [openedNote],
    // Null changes nothing. A note with another id belongs to a different screen, and after a
    // deletion there is none; in both cases the shown copy stays.
    effects: ({ s: { note }, p: { openedNote } }) =>
      openedNote && openedNote.id === note?.id ? { note: openedNote } : null,
  },
  actions: {
    onInit: {
      isErrorManaged: true,
      getPromise: async ({ s, p: { noteId, onGetNoteDetails, onLazyGetNoteTags, onGoBack } }) => {
        // Once a new note is saved, its id is in the state before it can arrive as a prop. Before
        // that neither is set, and only the tags are loaded.
        const id = s.note?.id ?? noteId
        const [note] = await Promise.all([
          id ? onGetNoteDetails(id).catch((error) => noteDoesNotExistCatch(error, onGoBack)) : null,
          onLazyGetNoteTags(),
        ])
        return note ?? null
      },
      effects: ({ res }) => ({ note: res }),
    },

    onInitNoteContext: {
      // Unsaved text goes before the stored content, so a page that loads again begins with what
      // was last written. After a save without leftovers, or a refresh, noteContent is empty and
      // the note's own content is used.
      getPromise: async ({ s: { note, noteContent }, p: { tags, isDark, locale } }) => ({
        tags,
        theme: isDark ? 'dark' : 'light',
        locale,
        id: note?.id,
        content: noteContent ? onEncodeRichText(noteContent) : note?.content,
      }),
    },

    // Drops the unsaved text but keeps the note. Setting isDirty to false also keeps a save that
    // is still running from treating the difference as new text.
    onRefresh: () => ({ isInitialize: false, lastSaveDate: null, isDirty: false, noteContent: '' }),

    onSaveNote: {
      getErrorMessage: () => translate('note.error_save_note'),
      getPromise: async ({ s, p }) => {
        const note = (await saveNote(s, p)) as NoteRecord
        return { note, noteContent: s.noteContent }
      },
      // If 'First' was sent and the state now holds 'First and second', isDirty stays true, and a
      // new note goes on in EDIT with its page kept. If nothing was added, a new note ends in VIEW
      // and isInitialize becomes false. Only the text is compared; the title field is locked
      // during a save.
      effects: ({ s, res }) => {
        // Somebody may have gone on writing meanwhile, or have dropped it all.
        const isDirty = s.isDirty && s.noteContent !== res.noteContent
        const isCreated = s.currentViewType === RouteViewType.CREATE
        return {
          note: res.note,
          isInitialize: s.isInitialize && (isDirty || !isCreated),
          lastSaveDate: new Date().toISOString(),
          isDirty,
          noteContent: isDirty ? s.noteContent : '',
          ...(isCreated && { currentViewType: isDirty ? RouteViewType.EDIT : RouteViewType.VIEW }),
        }
      },
    },

    onSwitchPin: {
      isErrorManaged: true,
      // There are no effects here: the new pin reaches the state through onPropsChange once the
      // opened note has changed. Without a note nothing is sent.
      getPromise: ({ s: { note }, p }) => note && p.onSetNotePin(note.id, !note.pinned),
    },

    onSwitchMode: {
      // The editor's page exists only while writing, so isInitialize starts again at false with
      // each switch.
      effects: ({ s }) => ({
        isInitialize: false,
        currentViewType: s.currentViewType === RouteViewType.EDIT ? RouteViewType.VIEW : RouteViewType.EDIT,
      }),
      // `s` is the state after the effects, so the load runs on entering EDIT and not on leaving
      // it.
      sideEffects: ({ s, a }) => s.currentViewType === RouteViewType.EDIT && a.onInit(),
    },
    onSetInitialize: ({ args: [isInitialize] }) => ({ isInitialize }),
    // Nothing is compared with the stored text, so typing a word and deleting it again still
    // counts as a change.
    onNoteContentChange: ({ args: [noteContent] }) => ({ noteContent, isDirty: true }),
    onTitleChange: ({ args: [title] }) => ({ title, isDirty: true }),
  },
}
