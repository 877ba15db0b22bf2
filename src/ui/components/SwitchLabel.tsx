/*
 * Draws the pressable text beside a switch, with optional icons before and after it. It knows
 * nothing of the switch's state and just reports the press, from which the parent works out the
 * new value. It is kept out of the focus order and the accessibility tree, so the switch has to
 * carry the label's text as its own name.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { Touchable } from './Touchable'
import { Typography, type TypographyProps } from './Typography'

export type SwitchLabelProps = {
  children: string
  onPress: () => void
  disabled?: boolean
  /**
   * Makes the text smaller and drops its side margins.
   */
  isSmall?: boolean
  startIcon?: ReactNode
  endIcon?: ReactNode
  /**
   * Spread last on the text, so it overrides the two-line limit, the margins and the style set
   * here.
   */
  typographyProps?: TypographyProps
  touchableStyle?: StyleProp<ViewStyle>
}

/** A larger target for the finger. Keyboards and screen readers have the switch itself, which bears the same name. */
export const SwitchLabel = ({
  children,
  onPress,
  disabled,
  isSmall,
  startIcon,
  endIcon,
  typographyProps,
  touchableStyle,
}: SwitchLabelProps) => (
  <Touchable
    disabled={disabled}
    onPress={onPress}
    role="none"
    accessible={false}
    focusable={false}
    aria-hidden
    style={[styles.row, touchableStyle]}
  >
    {startIcon ? <View style={styles.startIcon}>{startIcon}</View> : null}
    <Typography
      sub={isSmall}
      numberOfLines={2}
      marginHorizontal={isSmall ? 0 : THEME_SPACING}
      style={styles.text}
      {...typographyProps}
    >
      {children}
    </Typography>
    {endIcon ? <View style={styles.endIcon}>{endIcon}</View> : null}
  </Touchable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  text: { flexShrink: 1 },
  startIcon: { marginRight: THEME_SPACING },
  endIcon: { marginLeft: THEME_SPACING },
})
