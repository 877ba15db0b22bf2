/*
 * Runs deletion and pinning for the note menu and tracks its two dialogs. The menu closes in the
 * side effects of a request, after it has succeeded, so a failure leaves it open for another try.
 */
import type { NotesValue } from '#/club/notes/NotesContext'
import type { NoteRecord } from '#/club/notes/noteRecords'
import type { StoreConfig } from '#/store/useLocalStore'

type State = { slideSharingOpen: boolean; modalTitleOpen: boolean }
type Props = {
  note: NoteRecord | null
  onClose: () => void
  onDeleteDone?: () => void
} & Pick<NotesValue, 'onRemoveNote' | 'onSetNotePin'>
type Actions = {
  onDelete: () => void
  onSwitchPin: () => void
  onOpenSharing: () => void
  onOpenTitle: () => void
  onCloseAll: () => void
}

export const configNoteMenuSlide: StoreConfig<State, Props, Actions> = {
  getInitialState: () => ({ slideSharingOpen: false, modalTitleOpen: false }),
  actions: {
    onDelete: {
      isErrorManaged: true,
      // Without a note nothing is sent.
      getPromise: ({ p: { note, onRemoveNote } }) => note && onRemoveNote(note.id),
      sideEffects: ({ p }) => {
        // The menu is closed first, while its parent is still there, and then the caller learns of
        // the deletion.
        p.onClose()
        p.onDeleteDone?.()
      },
    },
    onSwitchPin: {
      isErrorManaged: true,
      getPromise: ({ p: { note, onSetNotePin } }) => note && onSetNotePin(note.id, !note.pinned),
      sideEffects: ({ p }) => p.onClose(),
    },
    onOpenSharing: () => ({ slideSharingOpen: true }),
    onOpenTitle: () => ({ modalTitleOpen: true }),
    // Closes whichever dialog is open, so both can share it as `onClose`.
    onCloseAll: () => ({ slideSharingOpen: false, modalTitleOpen: false }),
  },
}
