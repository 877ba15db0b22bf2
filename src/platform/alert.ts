import { Alert, type AlertButton } from 'react-native'
import { longestDoubleTap } from './longestDoubleTap'

export type { AlertButton }

/** The system's dialog; without buttons it has one that closes it. `cancelable` lets a tap outside close it too. */
export const alert = (
  title: string,
  message?: string | null,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
) => {
  const openedAt = Date.now()
  // The second tap lands beside the dialog.
  const onDismiss = () => {
    if (Date.now() - openedAt < longestDoubleTap) alert(title, message, buttons, options)
  }
  Alert.alert(title, message ?? undefined, buttons, { ...options, onDismiss })
}
