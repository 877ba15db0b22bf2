/*
 * Offers the actions on one note in a sheet and carries the dialogs these open. A local store runs
 * deletion and pinning and remembers which dialog is open, while the component keeps the last note
 * it was given. That copy lets a dialog outlive the sheet, whose parent may pass null as soon as
 * it closes. Role, ownership and the screen decide which actions appear.
 */
import { useState } from 'react'
import { useNotes } from '#/club/notes/NotesContext'
import type { NoteRecord } from '#/club/notes/noteRecords'
import { translate } from '#/i18n/toolkit'
import { SharingRole } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { SlideActions } from '#/ui/components/SlideActions'
import { kvColor } from '#/ui/theme/kvColor'
import { onNavigateToDetails, onNavigateToDocuments } from '../noteNavigation'
import { SharingDetailsSlide } from '../sharing/SharingDetailsSlide'
import { NoteTitleModal } from './NoteTitleModal'
import { configNoteMenuSlide } from './noteMenuStore'
import { onDisplayAlertDeleteNote } from './onDisplayAlertDeleteNote'

type Props = {
  note: NoteRecord | null
  isOpen: boolean
  onClose: () => void
  /** For the note's own screen, which shows and edits it already. */
  isOnNoteScreen?: boolean
  onDeleteDone?: () => void
}

/** Everything that can be done with one note. */
export const NoteMenuSlide = ({ note, isOpen, onClose, isOnNoteScreen = false, onDeleteDone }: Props) => {
  const { connectedUserId } = useSdk()
  const notes = useNotes(({ onRemoveNote, onSetNotePin }) => ({ onRemoveNote, onSetNotePin }))
  // The store gets the `note` prop and not the kept copy, so deletion and pinning do nothing once
  // the prop is null. That is why both options keep the sheet open when pressed; the store closes
  // it after success.
  const { state, actions, loadingMap } = useLocalStore(configNoteMenuSlide, { note, onClose, onDeleteDone, ...notes })
  // What the sheet has opened goes on showing the note once the sheet has let it go.
  const [currentNote, setCurrentNote] = useState(note)
  // React renders again at once when state is set during rendering, and the comparison ends the
  // loop on the second pass. A newer record of the same note, such as one just pinned, is taken
  // over too, while null leaves the copy alone.
  if (note && note !== currentNote) setCurrentNote(note)
  // Reached until a first note has been given. It has to stay below the hooks, which must run in
  // the same order at each render.
  if (!currentNote) return null

  const { id, title, pinned, sharing } = currentNote
  const isEditor = sharing.connectedUserRole === SharingRole.Editor
  return (
    <>
      <SlideActions
        isOpen={isOpen}
        onClose={onClose}
        title={title}
        options={[
          {
            id: 'title',
            text: translate('note.change_title'),
            iconName: 'format-title',
            hidden: !isEditor,
            action: actions.onOpenTitle,
          },
          {
            id: 'pin',
            text: translate(pinned ? 'note.pinned_note' : 'note.pin_note'),
            iconName: pinned ? 'pin' : 'pin-outline',
            selected: pinned,
            loading: loadingMap.onSwitchPin,
            disabledCloseOnPress: true,
            action: actions.onSwitchPin,
          },
          {
            id: 'sharing',
            text: translate('note.note_sharing'),
            iconName: 'account-details-outline',
            action: actions.onOpenSharing,
          },
          {
            id: 'documents',
            text: translate('note.associated_documents'),
            iconName: 'paperclip',
            // The second argument carries the user's editing right along, so the documents screen
            // need not work it out from the id.
            action: () => onNavigateToDocuments(id, isEditor),
          },
          {
            id: 'see',
            text: translate('see'),
            iconName: 'eye-outline',
            hidden: isOnNoteScreen,
            // See and edit open the same screen; the flag alone tells them apart, false here and
            // true for edit.
            action: () => onNavigateToDetails(id, false),
          },
          {
            id: 'edit',
            text: translate('edit'),
            iconName: 'pencil-outline',
            hidden: isOnNoteScreen || !isEditor,
            action: () => onNavigateToDetails(id, true),
          },
          {
            id: 'delete',
            text: translate('delete'),
            iconName: 'delete-outline',
            color: kvColor.red.main,
            hidden: !connectedUserId || connectedUserId !== sharing.owner?.id,
            loading: loadingMap.onDelete,
            disabledCloseOnPress: true,
            // The press only asks; `onDelete` runs once the user confirms. Being an editor is not
            // enough for this option: the connected user must be the note's owner.
            action: () => onDisplayAlertDeleteNote(actions.onDelete, currentNote),
          },
        ]}
      />
      {state.slideSharingOpen && <SharingDetailsSlide note={currentNote} onClose={actions.onCloseAll} />}
      {state.modalTitleOpen && (
        <NoteTitleModal note={currentNote} onClose={actions.onCloseAll} onActionDone={onClose} />
      )}
    </>
  )
}
