import '#/platform/focusRing'
import type { Ref } from 'react'
import { Pressable, type PressableProps, type View } from 'react-native'
import { useTouchablePressHook } from './useTouchablePressHook'

export type PressAreaProps = PressableProps & { ref?: Ref<View> }

/** A press area without feedback of its own. */
export const PressArea = ({ onPressIn, onPress, role, accessibilityRole, ...props }: PressAreaProps) => (
  <Pressable
    role={role ?? (accessibilityRole ? undefined : 'button')}
    accessibilityRole={accessibilityRole}
    {...props}
    {...useTouchablePressHook(onPressIn, onPress)}
  />
)
