/*
 * Puts the system's switch between up to two labels that can be pressed as well. The state belongs
 * to the parent: switch and labels pass the wanted state to `onPress`, and the display follows
 * `value`. While loading, a spinner takes the switch's place and the labels stop responding.
 */
import '#/platform/focusRing'
import type { ReactNode } from 'react'
import {
  Platform,
  type StyleProp,
  StyleSheet,
  Switch as SystemSwitch,
  type SwitchProps as SystemSwitchProps,
  View,
  type ViewStyle,
} from 'react-native'
import { lighten } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { getControlColor } from './getControlColor'
import { Spinner } from './Spinner'
import { SwitchLabel } from './SwitchLabel'
import type { TypographyProps } from './Typography'
import { getTouchMargin } from './touchArea'

export type SwitchProps = {
  value?: boolean
  /** Takes the new state, from the switch and from its labels. */
  onPress?: (isOn: boolean) => void
  label?: string | null
  /** Stands on the other side of the switch. */
  secondaryLabel?: string | null
  labelPosition?: 'left' | 'right'
  /**
   * Reaches the labels alone, along with the icons and text props; the switch keeps its size.
   */
  isSmall?: boolean
  isLoading?: boolean
  disabled?: boolean
  typographyProps?: TypographyProps
  touchableStyle?: StyleProp<ViewStyle>
  /** Before and after the text of each label. */
  startIcon?: ReactNode
  endIcon?: ReactNode
  /**
   * Spread after the switch's own props, so it can replace any of them, even `value` or the change
   * handler. Just the style is merged, with the height for browsers last.
   */
  switchProps?: SystemSwitchProps
  style?: StyleProp<ViewStyle>
}

const height = 20

export const Switch = ({
  value = false,
  onPress,
  label,
  secondaryLabel,
  labelPosition,
  isLoading,
  disabled,
  switchProps,
  style,
  ...labelProps
}: SwitchProps) => {
  const theme = useTheme()
  const activeColor = getControlColor(theme.primary, theme)
  const thumbColor = disabled ? theme.disabled : '#ffffff'
  // Without a `labelPosition` the main label stands on the right. Label "Day" with secondary label
  // "Night" gives Night, switch, Day, and the switch is named "Night, Day" in that same order.
  const [left, right] = labelPosition === 'left' ? [label, secondaryLabel] : [secondaryLabel, label]
  // A label has no state of its own, so it asks for the opposite of `value`: pressed while on, it
  // sends false. Both labels toggle; neither stands for a fixed state.
  const renderLabel = (text?: string | null) =>
    text ? (
      <SwitchLabel {...labelProps} disabled={disabled || isLoading} onPress={() => onPress?.(!value)}>
        {text}
      </SwitchLabel>
    ) : null
  return (
    <View style={[styles.row, style]}>
      {renderLabel(left)}
      {isLoading ? (
        <Spinner />
      ) : (
        <SystemSwitch
          value={value}
          onValueChange={(isOn) => onPress?.(isOn)}
          disabled={disabled}
          trackColor={{ false: theme.disabled, true: disabled ? theme.disabled : activeColor }}
          thumbColor={thumbColor}
          {...(Platform.OS === 'web' && { activeThumbColor: thumbColor })}
          ios_backgroundColor={disabled ? lighten(theme.disabled, 0.2) : lighten(activeColor, 0.5)}
          hitSlop={getTouchMargin(height)}
          // On phones a switch knows no `aria-label`.
          accessibilityLabel={[left, right].filter(Boolean).join(', ') || undefined}
          {...switchProps}
          style={[switchProps?.style, styles.switch]}
        />
      )}
      {renderLabel(right)}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, minHeight: 30, overflow: 'hidden' },
  // Phones draw a switch in a size of their own.
  switch: Platform.OS === 'web' ? { height } : {},
})
