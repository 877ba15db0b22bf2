/*
 * Follows the height of the on-screen keyboard for as long as the component is mounted.
 */
import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'

/** 0 while the keyboard is hidden or about to hide. */
export const useKeyboardHeight = () => {
  const [height, setHeight] = useState(0)
  useEffect(() => {
    const reset = () => setHeight(0)
    // Android doesn't send `keyboardWillHide`, so `keyboardDidHide` resets the height there. On
    // iOS the second reset finds 0 already and changes nothing.
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', (event) => setHeight(Math.floor(event?.endCoordinates?.height ?? 0))),
      Keyboard.addListener('keyboardWillHide', reset),
      Keyboard.addListener('keyboardDidHide', reset),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])
  return height
}
