import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'

type Question = {
  title: string
  message: string
  /** What the button that deletes says. */
  answer?: string
  onDelete: () => void
  /** A tap outside doesn't answer it. */
  isModal?: boolean
}

export const askToDelete = ({ title, message, answer = translate('confirm'), onDelete, isModal }: Question) =>
  alert(
    title,
    message,
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: answer, style: 'destructive', onPress: onDelete },
    ],
    { cancelable: !isModal },
  )
