import { Alert, type AlertButton } from 'react-native'

export type { AlertButton }

const longestDoubleTap = 400

/** The system's dialog; without buttons it has one that closes it. `cancelable` lets a tap outside close it too. */
export const alert = (
  title: string,
  message?: string | null,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
) => {
  const openedAt = Date.now()
  // The second of two quick taps lands beside the dialog that the first one has opened.
  const onDismiss = () => {
    if (Date.now() - openedAt < longestDoubleTap) alert(title, message, buttons, options)
  }
  Alert.alert(title, message ?? undefined, buttons, { ...options, onDismiss })
}
