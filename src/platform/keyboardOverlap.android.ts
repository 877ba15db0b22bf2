import { useEffect, useState } from 'react'
import { Keyboard, type KeyboardEvent } from 'react-native'
import type { useKeyboardOverlap as SharedHook } from './keyboardOverlap'

/** Android draws the keyboard over the window, and moves the focused field into a scroll view or page that gets smaller. */
export const useKeyboardOverlap: typeof SharedHook = (frame) => {
  const [overlap, setOverlap] = useState(0)
  useEffect(() => {
    const measure = ({ endCoordinates }: KeyboardEvent) =>
      frame.current?.measureInWindow((_x, y, _width, height) =>
        setOverlap(Math.max(0, y + height - endCoordinates.screenY)),
      )
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', measure),
      Keyboard.addListener('keyboardDidHide', () => setOverlap(0)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [frame])
  return overlap
}
