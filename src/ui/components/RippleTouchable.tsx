/*
 * Runs both press handlers through `useTouchablePressHook` and spreads its result last, so it wins
 * over the other props.
 */
import { TouchableButton, type TouchableButtonProps } from './TouchableButton'
import { useTouchablePressHook } from './useTouchablePressHook'

export type RippleTouchableProps = TouchableButtonProps

export const RippleTouchable = ({ onPressIn, onPress, ...props }: RippleTouchableProps) => (
  <TouchableButton {...props} {...useTouchablePressHook(onPressIn, onPress)} />
)
