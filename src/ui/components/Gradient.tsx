import { LinearGradient } from 'expo-linear-gradient'
import type { StyleProp, ViewStyle } from 'react-native'

export type GradientProps = { colors: readonly string[]; style?: StyleProp<ViewStyle> }

/** The colours from left to right, evenly spread. */
export const Gradient = ({ colors, style }: GradientProps) => {
  // Fills up to the two colours a gradient needs: one colour is repeated, and an empty list gives
  // transparent twice.
  const [first = 'transparent', second = first, ...others] = colors
  return <LinearGradient colors={[first, second, ...others]} start={[0, 0.5]} end={[1, 0.5]} style={style} />
}
