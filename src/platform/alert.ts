import { Alert, type AlertButton } from 'react-native'

export type { AlertButton }

/** The system's dialog; without buttons it has one that closes it. */
export const alert = (title: string, message?: string | null, buttons?: AlertButton[]) =>
  Alert.alert(title, message ?? undefined, buttons)
