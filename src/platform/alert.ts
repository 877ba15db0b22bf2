import { Alert, type AlertButton } from 'react-native'
import { longestDoubleTap } from './longestDoubleTap'

export type { AlertButton }

let newest = 0

/** The system's dialog; without buttons it has one that closes it. `cancelable` lets a tap outside close it too. */
export const alert = (
  title: string,
  message?: string | null,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
) => {
  const openedAt = Date.now()
  const own = ++newest
  /** The second tap lands on a button or beside the dialog. Android closes it for a newer one too, which has to stay. */
  const openAgainOr = (act?: () => void) => () => {
    if (own === newest && Date.now() - openedAt < longestDoubleTap) alert(title, message, buttons, options)
    else act?.()
  }
  Alert.alert(
    title,
    message ?? undefined,
    buttons?.map((button) => ({ ...button, onPress: openAgainOr(button.onPress) })),
    { ...options, onDismiss: openAgainOr() },
  )
}
