import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'
import { Button, type ButtonProps } from './Button'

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
  ...props
}: ChipProps) => {
  const { chip, isDark, getSpacing } = useTheme()
  const isTiny = size === 'xs'
  const getDefaultColor = () => {
    if ((onPress || onDelete) && !disabledActionColor) return 'primary'
    if (variant !== 'outlined') return chip.default
    return isDark ? '#ffffff' : 'primary'
  }
  const space = enabledSpaceAround ? { marginBottom: getSpacing(1), marginRight: getSpacing(1) } : null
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
      {...props}
    />
  )
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center' },
  chip: { minHeight: 30, paddingVertical: 4 },
  tinyChip: { minHeight: 10, paddingVertical: 3, paddingHorizontal: 6 },
  tinyLabel: { fontSize: 10 },
})
