import { View, type ViewProps } from 'react-native'
import { DimmingTouchable, type DimmingTouchableProps } from './DimmingTouchable'
import { RippleTouchable } from './RippleTouchable'

export type TouchableProps = DimmingTouchableProps & {
  /** A ripple in place of dimming. */
  useNativeFeedback?: boolean
}

/** The press area of rows and tiles. */
export const Touchable = ({ useNativeFeedback, disabled, ...props }: TouchableProps) => {
  if (disabled) {
    const { onPress, onPressIn, onPressOut, onLongPress, activeOpacity, ...viewProps } = props
    return <View {...(viewProps as ViewProps)} />
  }
  return useNativeFeedback ? <RippleTouchable {...props} /> : <DimmingTouchable {...props} />
}
