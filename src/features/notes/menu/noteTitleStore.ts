/*
 * Saves a title, either on an existing note or by creating one. `onDone` chooses the path: an
 * existing note is fetched anew and written back with its title replaced, a new one is created
 * without text. The inner actions reject on failure, which stops the chain and makes `onDone`
 * fail, so its side effects do not run and the dialog stays open.
 */
import dayjs from 'dayjs'
import type { NotesValue } from '#/club/notes/NotesContext'
import { type NoteLink, type NoteRecord, onSetLinks } from '#/club/notes/noteRecords'
import { translate } from '#/i18n/toolkit'
import { NoteContext } from '#/model/enums'
import type { StoreConfig } from '#/store/useLocalStore'

type State = { data: { title: string } }
export type NoteTitleInputs = {
  /** Without one, saving creates a note. */
  note?: NoteRecord | null
  link?: NoteLink | null
  additionalLinks?: NoteLink[]
  onClose: () => void
  onActionDone?: (note: NoteRecord) => void
}
type Props = NoteTitleInputs & Pick<NotesValue, 'onGetNoteDetails' | 'onUpdateNote' | 'onCreateNote'>
type Actions = {
  onFormChange: (name: string, value: unknown) => void
  onGetLatestNote: (noteId: string) => NoteRecord
  onUpdateNoteTitle: () => NoteRecord
  onCreateNoteTitle: () => NoteRecord
  onDone: () => NoteRecord
}

/** A note without a title is called after the moment at which it was written. */
export const getTitleToSave = (title?: string) => title || dayjs().format('lll')

/** The notes' own store tells a failure. */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }

export const configNoteTitleModal: StoreConfig<State, Props, Actions> = {
  // A note without a title, like no note at all, starts with an empty field.
  getInitialState: ({ note }) => ({ data: { title: note?.title ?? '' } }),
  actions: {
    onFormChange: ({ s, args: [name, value] }) => ({ data: { ...s.data, [name]: value } }),
    onGetLatestNote: {
      rejectPromiseOnError: true,
      // This step is not marked as managed, so its own failure is told with this message. The
      // actions around it are marked, so the same failure is not told again.
      getErrorMessage: () => translate('note.error_update_content'),
      getPromise: ({ p, args: [noteId] }) => p.onGetNoteDetails(noteId) as Promise<NoteRecord>,
    },
    onUpdateNoteTitle: {
      ...managed,
      getPromise: async ({ s, p, a }) => {
        if (!p.note) throw new Error('There is no note to call by another title')
        // The text goes along with the title, and somebody may have gone on writing since the list was loaded.
        const { id, context, content, tags, links } = (await a.onGetLatestNote(p.note.id)) as NoteRecord
        // Typing 'New' saves 'New'; an emptied field saves the present date and time.
        const title = getTitleToSave(s.data.title)
        // Pin and sharing are not part of the update, so a change of title does not touch them.
        return p.onUpdateNote(id, { context, title, content, tags, links }) as Promise<NoteRecord>
      },
    },
    onCreateNoteTitle: {
      ...managed,
      // The title is all the user gives here; the links come from the entity the note was started
      // from.
      getPromise: ({ s, p }) =>
        p.onCreateNote({
          context: NoteContext.Scouting,
          title: getTitleToSave(s.data.title),
          content: '',
          tags: [],
          links: onSetLinks(p.link, p.additionalLinks),
        }) as Promise<NoteRecord>,
    },
    onDone: {
      isErrorManaged: true,
      getPromise: ({ p, a }) => (p.note ? a.onUpdateNoteTitle() : a.onCreateNoteTitle()) as Promise<NoteRecord>,
      // The dialog closes first, then the caller gets the saved note. In the note menu that second
      // call closes the menu.
      sideEffects: ({ p, res }) => {
        p.onClose()
        p.onActionDone?.(res)
      },
    },
  },
}
