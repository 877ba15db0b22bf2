/*
 * Shows one parameter as a small chip. The props steer three things: whether a skeleton replaces
 * the value, whether the colours are muted, and whether the chip can be pressed. One computed
 * colour goes to value, label, icon and border, so they change together.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { Skeleton } from '#/ui/components/Skeleton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

export type ExerciseParameterProps = {
  label: string
  value: string | number
  /**
   * Set after the value with a space between. An empty string counts as no unit, so no space is
   * left at the end.
   */
  valueUnit?: string
  iconName?: string
  /** Nobody has set the value. */
  notEdited?: boolean
  loading?: boolean
  disabledPress?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** Cards of a fixed height hold the chip. */
const largestFontScale = 1.3

/** A value over its label. */
export const ExerciseParameter = (props: ExerciseParameterProps) => {
  const { label, value, valueUnit, iconName, notEdited, loading, disabledPress, onPress, style } = props
  const { disabled, textColor } = useTheme()
  // A value that is loading or not edited takes the theme's disabled colour. Only notEdited also
  // takes away the bold type.
  const color = notEdited || loading ? disabled : textColor
  // A handler alone is not enough, since disabledPress overrules it. The border follows the same
  // flag, so a chip that does not react to a press has none.
  const isPressable = Boolean(onPress) && !disabledPress
  return (
    <Touchable
      disabled={!isPressable}
      onPress={onPress}
      style={[styles.chip, isPressable && { borderWidth: 1, borderColor: color }, style]}
    >
      {loading ? (
        <Skeleton width={25} height={17} style={styles.placeholder} />
      ) : (
        <Typography
          bold={!notEdited}
          textAlign="center"
          color={color}
          numberOfLines={1}
          maxFontSizeMultiplier={largestFontScale}
        >
          {valueUnit ? `${value} ${valueUnit}` : value}
        </Typography>
      )}
      <View style={styles.label}>
        <Typography
          fontSize="2xs"
          textAlign="center"
          color={color}
          numberOfLines={1}
          maxFontSizeMultiplier={largestFontScale}
        >
          {label}
        </Typography>
        {iconName && <Icon name={iconName} size="xs" color={color} />}
      </View>
    </Touchable>
  )
}

/**
 * The skeleton takes up 21 in height: its own 17 and a margin of 2 above and below.
 */
const styles = StyleSheet.create({
  chip: {
    minWidth: 60,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: THEME_SPACING,
    paddingHorizontal: THEME_SPACING_2,
    borderRadius: 12,
  },
  placeholder: { marginVertical: 2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
})
