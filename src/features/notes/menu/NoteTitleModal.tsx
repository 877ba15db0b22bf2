/*
 * Shows a form with one field in a dialog and leaves the saving to its local store. Mounting
 * starts that store with the note's title, so the parent opens and closes the dialog by rendering
 * it or not. The button in the footer submits the form, whose `onDone` saves. Success calls
 * `onClose`, while a failure leaves the dialog and the typed title in place.
 */
import dayjs from 'dayjs'
import { StyleSheet } from 'react-native'
import { useNotes } from '#/club/notes/NotesContext'
import { FormGenerator } from '#/forms/FormGenerator'
import { translate } from '#/i18n/toolkit'
import { usePresentMinute } from '#/session/usePresentMinute'
import { useLocalStore } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { Modal } from '#/ui/components/Modal'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { configNoteTitleModal, type NoteTitleInputs } from './noteTitleStore'

/** The dialog that gives a note its title, open as long as it is mounted. */
export const NoteTitleModal = (props: NoteTitleInputs) => {
  const notes = useNotes(({ onGetNoteDetails, onUpdateNote, onCreateNote }) => ({
    onGetNoteDetails,
    onUpdateNote,
    onCreateNote,
  }))
  const { state, actions, loadingMap } = useLocalStore(configNoteTitleModal, { ...props, ...notes })
  // `onDone` waits for the fetch as well as the write, so this one flag covers the whole saving.
  const isSaving = Boolean(loadingMap.onDone)
  // Shows the title that an empty field would get, so the format has to match the one in
  // `getTitleToSave`. The saved title takes the moment of saving.
  const now = dayjs(usePresentMinute()).format('lll')
  return (
    <Modal
      isOpen
      isFullWidth
      avoidKeyboard
      allowClickAwayDismiss
      isLoading={isSaving}
      onClose={props.onClose}
      title={translate('note.note_title')}
    >
      <FormGenerator
        disabledKeyboardAware
        disabledPadding
        descriptors={[{ type: 'text', name: 'title', label: translate('title'), props: { placeholder: now } }]}
        data={state.data}
        onFormChange={actions.onFormChange}
        onDone={actions.onDone}
        renderFooter={(onSubmit) => (
          <Button borderRadius="full" loading={isSaving} onPress={onSubmit} style={styles.save}>
            {translate('save')}
          </Button>
        )}
      />
    </Modal>
  )
}

const styles = StyleSheet.create({ save: { marginTop: 2 * VIEW_SPACING } })
