/*
 * Supplies the buttons that the note toolbars share: pin, documents and save. Each is stateless:
 * it turns its props into an IconButton and hands the press back through a callback, so the
 * loading and disabled states come from the caller.
 */
import { StyleSheet, View } from 'react-native'
import type { NoteRecord } from '#/club/notes/noteRecords'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'

export type NoteBarProps = {
  note: NoteRecord
  isPinning: boolean
  onSwitchPin: () => void
  onSwitchMode: () => void
  onNavigateToDocuments: () => void
}

export const PinButton = ({ note: { pinned }, isPinning, onSwitchPin }: NoteBarProps) => (
  <IconButton
    variant="ghost"
    iconName={pinned ? 'pin' : 'pin-outline'}
    accessibilityLabel={translate(pinned ? 'note.pinned_note' : 'note.pin_note')}
    loading={isPinning}
    onPress={onSwitchPin}
  />
)

/**
 * A count of 0 becomes null through `||`, so a note without files passes no number, while 3 files
 * pass 3.
 */
export const DocumentsButton = ({ note, onNavigateToDocuments }: NoteBarProps) => (
  <IconButton
    variant="ghost"
    iconName="paperclip"
    accessibilityLabel={translate('note.associated_documents')}
    displayedNumber={note.numberOfFiles || null}
    onPress={onNavigateToDocuments}
  />
)

export type SaveProps = { isSaving: boolean; saveDisabled: boolean; onSaveNote: () => void }

export const SaveButton = ({ isSaving, saveDisabled, onSaveNote }: SaveProps) => (
  <View style={styles.end}>
    <IconButton
      variant="ghost"
      iconName="check"
      accessibilityLabel={translate('save')}
      loading={isSaving}
      disabled={saveDisabled}
      onPress={onSaveNote}
    />
  </View>
)

/**
 * The auto margin takes up the free space of a row, which pushes the save button to its end.
 */
const styles = StyleSheet.create({ end: { marginLeft: 'auto' } })
