import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import type { NoteRecord } from '../noteRecords'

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
