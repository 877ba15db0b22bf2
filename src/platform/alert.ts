import { Alert, type AlertButton } from 'react-native'

export type { AlertButton }

/** The system's dialog; without buttons it has one that closes it. `cancelable` lets a tap outside close it too. */
export const alert = (
  title: string,
  message?: string | null,
  buttons?: AlertButton[],
  options?: { cancelable?: boolean },
) => Alert.alert(title, message ?? undefined, buttons, options)
