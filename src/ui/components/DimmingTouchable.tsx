import '#/platform/focusRing'
import type { Ref } from 'react'
import { TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native'
import { useTouchablePressHook } from './useTouchablePressHook'

export type DimmingTouchableProps = TouchableOpacityProps & { ref?: Ref<View> }

export const DimmingTouchable = ({ onPressIn, onPress, role, accessibilityRole, ...props }: DimmingTouchableProps) => (
  <TouchableOpacity
    role={role ?? (accessibilityRole ? undefined : 'button')}
    accessibilityRole={accessibilityRole}
    {...props}
    {...useTouchablePressHook(onPressIn, onPress)}
  />
)
