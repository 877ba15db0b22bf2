/*
 * Asks before a note is deleted, under its title or a general warning if it has none; `onConfirm`
 * runs as the dialog's `onDelete`.
 */
import type { NoteRecord } from '#/club/notes/noteRecords'
import { translate } from '#/i18n/toolkit'
import { askToDelete } from '#/ui/components/askToDelete'

export const onDisplayAlertDeleteNote = (onConfirm: () => void, { title }: NoteRecord) =>
  askToDelete({
    title: title || translate('warning'),
    message: translate('note.delete_note_confirmation'),
    onDelete: onConfirm,
  })
