/*
 * Puts up a confirmation with a cancel and a destructive button, where onDelete runs from the
 * destructive one alone; the consultation variant fills in its texts.
 */
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

type Question = {
  title: string
  message: string
  onDelete: () => void
  /** A tap outside doesn't answer it. */
  isModal?: boolean
}

/**
 * Without isModal, cancelable comes out as true.
 */
export const askToDelete = ({ title, message, onDelete, isModal }: Question) =>
  alert(
    title,
    message,
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('delete'), style: 'destructive', onPress: onDelete },
    ],
    { cancelable: !isModal },
  )

export const askToDeleteConsultation = (onDelete: () => void) =>
  askToDelete({
    title: translate('medical.delete_consultation'),
    message: translate('medical.delete_consultation_confirm'),
    onDelete,
  })
