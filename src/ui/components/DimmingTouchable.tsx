import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { PressArea, type PressAreaProps } from './PressArea'

export type DimmingTouchableProps = Omit<PressAreaProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** How much of the content stays visible while it is pressed. */
  activeOpacity?: number
}

export const DimmingTouchable = ({ style, activeOpacity = 0.2, ...props }: DimmingTouchableProps) => (
  <PressArea style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]} {...props} />
)
