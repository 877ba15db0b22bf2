/*
 * Drives one animated opacity that lives as long as the component. When blinking starts or stops,
 * the effect's cleanup ends the running motion before the next one starts: an endless fade between
 * 1 and 0.2, or a short return to full opacity.
 */
import { useEffect, useState } from 'react'
import { Animated, Platform } from 'react-native'
import { useReducedMotion } from '#/platform/reducedMotion'

const lowOpacity = 0.2
const halfPeriod = 700
const returnDuration = 200
const useNativeDriver = Platform.OS !== 'web'

/** An opacity that goes down and up for as long as something waits. */
export const useBlinking = (isBlinking: boolean) => {
  const [opacity] = useState(() => new Animated.Value(1))
  const isStill = useReducedMotion() || !isBlinking
  useEffect(() => {
    const fade = (toValue: number, duration: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver, isInteraction: false })
    const motion = isStill
      ? fade(1, returnDuration)
      : Animated.loop(Animated.sequence([fade(lowOpacity, halfPeriod), fade(1, halfPeriod)]))
    motion.start()
    return () => motion.stop()
  }, [opacity, isStill])
  return opacity
}
