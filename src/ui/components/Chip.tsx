/*
 * Draws a small rounded label on top of `Button`, which may be pressed, deleted or merely read.
 * `Chip` derives colour, sizes, role and spoken label from its handlers and `size`, then spreads
 * the remaining props last, so that a caller can override most of these.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useTheme } from '#/ui/theme/useTheme'
import { Button, type ButtonProps } from './Button'
import { getTouchMargin } from './touchArea'

export type ChipProps = Omit<ButtonProps, 'onPress' | 'flex'> & {
  /** "sm" unless given. */
  size?: 'xs' | 'sm' | 'md'
  onPress?: ButtonProps['onPress']
  /** Adds a cross; pressing the chip then deletes it, unless it has another action. */
  onDelete?: ButtonProps['onPress']
  /** Keeps the neutral colour although the chip can be pressed. */
  disabledActionColor?: boolean
  enabledSpaceAround?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * Both the least height of a chip and the basis of its touch margin; `tinyHeight` serves the
 * margin alone.
 */
const height = 30
const tinyHeight = 23

export const Chip = ({
  size = 'sm',
  variant = 'contained',
  color,
  onPress,
  onDelete,
  disabledActionColor,
  enabledSpaceAround,
  style,
  buttonStyle,
  typographyProps,
  children,
  ...props
}: ChipProps) => {
  const { chip, isDark, getSpacing } = useTheme()
  const isTiny = size === 'xs'
  // An action gives the primary colour unless that is switched off. A filled chip without one
  // takes the theme's neutral colour, and an outlined one is white on dark and primary on light. A
  // given `color` beats all of this.
  const getDefaultColor = () => {
    if ((onPress || onDelete) && !disabledActionColor) return 'primary'
    if (variant !== 'outlined') return chip.default
    return isDark ? '#ffffff' : 'primary'
  }
  const space = enabledSpaceAround ? { marginBottom: getSpacing(1), marginRight: getSpacing(1) } : null
  const touchMargin = getTouchMargin(isTiny ? tinyHeight : height)
  // True when a press deletes, as no `onPress` takes precedence. The spoken label then has the
  // translated word for removing after the text, which works only if the child is a plain string.
  const isDeleted = !onPress && onDelete && typeof children === 'string'
  return (
    <Button
      variant={variant}
      color={color || getDefaultColor()}
      onPress={onPress ?? onDelete}
      borderRadius="full"
      isSmall={size !== 'md'}
      endIconName={onDelete ? 'close-circle' : undefined}
      iconSize={isTiny ? 10 : undefined}
      textStyle={isTiny ? styles.tinyLabel : undefined}
      style={[styles.box, space, style]}
      buttonStyle={[isTiny ? styles.tinyChip : styles.chip, buttonStyle]}
      typographyProps={{ numberOfLines: 1, ...typographyProps }}
      hitSlop={{ top: touchMargin, bottom: touchMargin }}
      // Without an action it is a mere label.
      role={onPress || onDelete ? undefined : 'none'}
      accessibilityLabel={isDeleted ? `${children}, ${translate('remove')}` : undefined}
      {...props}
    >
      {children}
    </Button>
  )
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center' },
  chip: { minHeight: height, paddingVertical: 4 },
  tinyChip: { minHeight: 10, paddingVertical: 3, paddingHorizontal: 6 },
  tinyLabel: { fontSize: 10 },
})
