import { PressableBase, type PressableBaseProps } from './PressableBase'
import { useTouchablePressHook } from './useTouchablePressHook'

export type PressAreaProps = PressableBaseProps

/** A press area without feedback of its own. */
export const PressArea = ({ onPressIn, onPress, ...props }: PressAreaProps) => (
  <PressableBase {...props} {...useTouchablePressHook(onPressIn, onPress)} />
)
