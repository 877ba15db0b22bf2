/*
 * Asks for confirmation before a consultation is deleted, handing its texts and onDelete to the
 * shared question.
 */
import { translate } from '#/i18n/toolkit'
import { askToDelete } from '#/ui/components/askToDelete'

export const askToDeleteConsultation = (onDelete: () => void) =>
  askToDelete({
    title: translate('medical.delete_consultation'),
    message: translate('medical.delete_consultation_confirm'),
    answer: translate('delete'),
    onDelete,
  })
