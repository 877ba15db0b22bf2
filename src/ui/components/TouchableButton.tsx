import type { ReactNode } from 'react'
import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { PressableBase, type PressableBaseProps } from './PressableBase'

export type TouchableButtonProps = Omit<PressableBaseProps, 'style' | 'children' | 'android_ripple'> & {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** The platform's colour when absent; null for a press without any feedback. */
  rippleColor?: string | null
}

/** Answers a press with a ripple, or by dimming where the platform has none. */
export const TouchableButton = ({ style, rippleColor, ...props }: TouchableButtonProps) => (
  <PressableBase
    android_ripple={rippleColor === null ? null : { color: rippleColor, foreground: true }}
    style={({ pressed }) => [style, pressed && rippleColor !== null && styles.pressed]}
    {...props}
  />
)

const styles = StyleSheet.create({
  pressed: Platform.OS === 'android' ? {} : { opacity: 0.7 },
})
