/*
 * Puts the sharing details of a note in a slide and supplies their presses with real navigation.
 * Each handler that leads away is wrapped by closeAnd, which calls onClose first and then opens
 * the target with the arguments it was given.
 */
import type { NoteRecord } from '#/club/notes/noteRecords'
import { onNavigateToScoutingFixtureAction } from '#/club/scouting/onNavigateToScoutingFixtureAction'
import { NoteContext } from '#/model/enums'
import { Slide } from '#/ui/components/Slide'
import { onNavigateToManageSharing, onNavigateToNoteEntity, onNavigateToPlayer } from '../noteNavigation'
import { SharingDetailsView } from './SharingDetailsView'

type Props = { note: NoteRecord; onClose: () => void }

/** The sharing of a note in a sheet, which closes before another screen opens. */
export const SharingDetailsSlide = ({ note, onClose }: Props) => {
  // Generic over the argument list, so handlers with different signatures keep their types:
  // onNavigateToPlayer still receives userId, label and the optional tab as its third argument.
  const closeAnd =
    <Args extends unknown[]>(open: (...args: Args) => void) =>
    (...args: Args) => {
      // Closing comes first so that the sheet is already told to go when the next screen is
      // requested.
      onClose()
      open(...args)
    }
  return (
    <Slide isOpen onClose={onClose}>
      <SharingDetailsView
        sharing={note.sharing}
        createdAt={note.createdAt}
        lastUpdatedAt={note.lastUpdatedAt}
        lastUpdatedBy={note.lastUpdatedBy}
        isLegacy={Boolean(note.legacyId)}
        isScouting={note.context === NoteContext.Scouting}
        links={note.links}
        onPressScoutingPlayer={closeAnd(onNavigateToPlayer)}
        onPressScoutingPlayerCardActions={closeAnd(onNavigateToScoutingFixtureAction)}
        onPressEntity={closeAnd(onNavigateToNoteEntity)}
        onNavigateToManageSharing={closeAnd(() => onNavigateToManageSharing(note.id))}
      />
    </Slide>
  )
}
