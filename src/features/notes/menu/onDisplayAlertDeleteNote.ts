import type { NoteRecord } from '#/club/notes/noteRecords'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

export const onDisplayAlertDeleteNote = (onConfirm: () => void, { title }: NoteRecord) =>
  alert(
    title || translate('warning'),
    translate('note.delete_note_confirmation'),
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('confirm'), onPress: onConfirm },
    ],
    { cancelable: true },
  )
