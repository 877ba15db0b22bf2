import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, type GestureResponderEvent, Platform } from 'react-native'
import { useReducedMotion } from '#/platform/reducedMotion'

export const slideDuration = 300
const openOpacity = 0.5
const closingDistance = 100
const useNativeDriver = Platform.OS !== 'web'

type Drag = { from: number; to: number }

/**
 * Moves a sheet up when it opens, and with the finger that drags its handle. Let go near the window's bottom it closes,
 * unless the sheet has a rule of its own.
 */
export const useSlideMotion = (
  isOpen: boolean,
  windowHeight: number,
  close: () => void,
  isFarEnough = ({ to }: Drag) => windowHeight - to < closingDistance,
) => {
  const isMotionReduced = useReducedMotion()
  const [opacity] = useState(() => new Animated.Value(0))
  const [offset] = useState(() => new Animated.Value(windowHeight))
  const duration = isMotionReduced ? 0 : slideDuration

  useEffect(() => {
    if (!isOpen) return
    Animated.parallel([
      Animated.timing(opacity, { toValue: openOpacity, duration, useNativeDriver }),
      Animated.timing(offset, { toValue: 0, duration, easing: Easing.out(Easing.cubic), useNativeDriver }),
    ]).start()
    return () => {
      opacity.setValue(0)
      offset.setValue(windowHeight)
    }
    // Only opening and closing move the sheet, not a window that turns.
  }, [isOpen])

  const drag = useRef<{ from: number; last: number | null }>({ from: 0, last: null })
  const settle = () => {
    const { from, last } = drag.current
    if (last === null) return
    if (isFarEnough({ from, to: last })) close()
    // A sheet that refuses to close, since it is loading, comes back too.
    Animated.timing(offset, { toValue: 0, duration, useNativeDriver }).start()
  }
  const dragHandlers = {
    onStartShouldSetResponderCapture: () => true,
    onMoveShouldSetResponderCapture: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
      drag.current = { from: nativeEvent.pageY, last: null }
    },
    onResponderMove: ({ nativeEvent }: GestureResponderEvent) => {
      drag.current.last = nativeEvent.pageY
      offset.setValue(nativeEvent.pageY - drag.current.from)
    },
    onResponderRelease: settle,
    onResponderTerminate: settle,
  }
  return { opacity, offset, dragHandlers }
}
