/*
 * Asks for confirmation in a modal dialog before a prescription goes; the deletion itself is the
 * caller's `onDelete`.
 */
import { translate } from '#/i18n/toolkit'
import { askToDelete } from '#/ui/components/askToDelete'

export const askToDeletePrescription = (onDelete: () => void) =>
  askToDelete({
    title: translate('medical.delete_prescription'),
    message: translate('medical.delete_prescription_confirm'),
    answer: translate('delete'),
    onDelete,
    isModal: true,
  })
