import '#/platform/focusRing'
import type { ReactNode, Ref } from 'react'
import {
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native'

export type TouchableButtonProps = Omit<PressableProps, 'style' | 'children' | 'android_ripple'> & {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** The platform's colour when absent; null for a press without any feedback. */
  rippleColor?: string | null
  ref?: Ref<View>
}

/** Answers a press with a ripple, or by dimming where the platform has none. */
export const TouchableButton = ({ style, rippleColor, role, accessibilityRole, ...props }: TouchableButtonProps) => (
  <Pressable
    role={role ?? (accessibilityRole ? undefined : 'button')}
    accessibilityRole={accessibilityRole}
    android_ripple={rippleColor === null ? null : { color: rippleColor, foreground: true }}
    style={({ pressed }) => [style, pressed && rippleColor !== null && styles.pressed]}
    {...props}
  />
)

const styles = StyleSheet.create({
  pressed: Platform.OS === 'android' ? {} : { opacity: 0.7 },
})
