import { translate } from '#/i18n/toolkit'
import { askToDelete } from '../askToDelete'

export const askToDeletePrescription = (onDelete: () => void) =>
  askToDelete({
    title: translate('medical.delete_prescription'),
    message: translate('medical.delete_prescription_confirm'),
    onDelete,
    isModal: true,
  })
