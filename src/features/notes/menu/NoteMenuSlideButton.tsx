/*
 * Opens the menu for the note on screen and holds its open state. `isOnNoteScreen` leaves out see
 * and edit, and `onDeleteDone` tells the screen that its note is gone.
 */
import type { NoteRecord } from '#/club/notes/noteRecords'
import { IconButton } from '#/ui/components/IconButton'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { NoteMenuSlide } from './NoteMenuSlide'

/** For the header of the note's screen. */
export const NoteMenuSlideButton = ({ note, onDeleteDone }: { note: NoteRecord; onDeleteDone: () => void }) => {
  const [isOpen, show, hide] = useShowHideModal()
  return (
    <>
      <IconButton iconName="dots-vertical" variant="ghost" isSmall onPress={show} />
      <NoteMenuSlide note={note} isOpen={isOpen} onClose={hide} isOnNoteScreen onDeleteDone={onDeleteDone} />
    </>
  )
}
