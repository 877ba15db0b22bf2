/*
 * Draws a rounded, padded surface in a theme colour, with a shadow. `Card` merges its colour,
 * padding and shadow with the caller's `style`, which comes last and so wins. The same merged
 * style then goes either to a plain view or, once there is a press handler, to a
 * `RippleTouchable`. `computeElevation` is exported, so other raised surfaces can have the same
 * shadow.
 */
import type { ReactNode, Ref } from 'react'
import { Platform, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native'
import { CARD_PADDING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { RippleTouchable, type RippleTouchableProps } from './RippleTouchable'

export const CARD_BORDER_RADIUS = 12

const defaultElevation = 3

export type CardProps = Omit<ViewProps, 'style'> & {
  children?: ReactNode
  /** Wins over `reverseBackground`. */
  backgroundColor?: string | null
  /** The screen's colour in place of paper. */
  reverseBackground?: boolean
  /** Neither background nor shadow. */
  disabledBackground?: boolean
  disabledPadding?: boolean
  hideElevation?: boolean
  elevation?: number
  style?: StyleProp<ViewStyle>
  onPress?: RippleTouchableProps['onPress']
  onLongPress?: RippleTouchableProps['onLongPress']
  disabled?: boolean
  pressableProps?: RippleTouchableProps
  ref?: Ref<View>
}

/** The shadow of a raised surface. */
export const computeElevation = (_isDark?: boolean, isHidden?: boolean, elevation?: number | null): ViewStyle => {
  if (isHidden) return {}
  // Zero counts as not given, so it yields the default depth of 3 and, off Android, the shadow `0
  // 1px 3px`. Only `isHidden` removes the shadow.
  const depth = elevation || defaultElevation
  // Only Android draws an elevation.
  return Platform.OS === 'android'
    ? { elevation: depth }
    : { elevation: depth, boxShadow: `0 ${depth / 3}px ${depth}px rgba(0, 0, 0, 0.2)` }
}

export const Card = ({
  backgroundColor,
  reverseBackground,
  disabledBackground,
  disabledPadding,
  hideElevation,
  elevation,
  style,
  onPress,
  onLongPress,
  disabled,
  pressableProps,
  ...props
}: CardProps) => {
  const { background, isDark } = useTheme()
  // An empty or null colour falls through to the theme's.
  const surface = backgroundColor || (reverseBackground ? background.default : background.paper)
  const cardStyle = [
    styles.card,
    // In the browser, a padding that isn't in a style sheet would beat the one-sided ones of `style`.
    disabledPadding ? styles.unpadded : styles.padded,
    { backgroundColor: disabledBackground ? undefined : surface },
    computeElevation(isDark, hideElevation || disabledBackground, elevation),
    style,
  ]
  // Without a handler, `disabled` and `pressableProps` have no effect. With one, `pressableProps`
  // is spread late and may replace the handlers, while its style is added to the card's.
  if (!onPress && !onLongPress) return <View testID="card" {...props} style={cardStyle} />
  return (
    <RippleTouchable
      testID="card"
      {...(props as RippleTouchableProps)}
      disabled={disabled}
      onPress={onPress}
      onLongPress={onLongPress}
      {...pressableProps}
      style={[cardStyle, pressableProps?.style]}
    />
  )
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: CARD_BORDER_RADIUS },
  padded: { padding: CARD_PADDING },
  unpadded: { padding: 0 },
})
