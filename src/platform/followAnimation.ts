import { Animated } from 'react-native'

export type AnimatedNumber = Animated.AnimatedInterpolation<number>

/**
 * Reports the number now and whenever it changes, until the returned function is called. It may move on the native side,
 * which tells only about plain values: one follows it.
 */
export const followAnimation = (animated: AnimatedNumber, onChange: (value: number) => void) => {
  const follower = new Animated.Value(0)
  follower.addListener(({ value }) => onChange(value))
  Animated.timing(follower, { toValue: animated, duration: 0, useNativeDriver: true }).start()
  return () => {
    follower.removeAllListeners()
    follower.stopAnimation()
  }
}
