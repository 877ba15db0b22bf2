import { BackHandler } from 'react-native'

/** Asks before the device's back button acts; true keeps it from acting. Returns what ends it. */
export const interceptBackButton = (answer: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', answer)
  return () => subscription.remove()
}
