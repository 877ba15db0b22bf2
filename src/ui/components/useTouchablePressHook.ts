import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

type PressHandler = ((event: GestureResponderEvent) => void) | null | undefined

const farthestMove = 2

/** Drops a press whose finger moved: a drag that ends where it began is no tap. */
export const useTouchablePressHook = (onPressIn: PressHandler, onPress: PressHandler) => {
  const start = useRef<{ pageX: number; pageY: number } | null>(null)
  return {
    onPressIn: (event: GestureResponderEvent) => {
      const { pageX, pageY } = event.nativeEvent
      start.current = { pageX, pageY }
      onPressIn?.(event)
    },
    onPress: (event: GestureResponderEvent) => {
      const { pageX, pageY } = event.nativeEvent
      const from = start.current
      // Presses by keyboard and screen reader come without a touch and must not be measured against an old one.
      start.current = null
      const hasMoved =
        from !== null && (Math.abs(from.pageX - pageX) > farthestMove || Math.abs(from.pageY - pageY) > farthestMove)
      if (!hasMoved) onPress?.(event)
    },
  }
}
