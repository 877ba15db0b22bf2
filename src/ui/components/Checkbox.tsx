import { Children, isValidElement, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { getControlColor } from './getControlColor'
import { Icon } from './Icon'
import { PressableBase } from './PressableBase'
import { Typography } from './Typography'
import { getTouchMargin } from './touchArea'

export type CheckboxProps = {
  checked?: boolean
  onValueChange?: (isChecked: boolean) => void
  /** The caller's own; with one the box has its active colour although `checked` is absent. */
  value?: unknown
  size?: number
  isRounded?: boolean
  disabled?: boolean
  /** The label; a press on it ticks the box too. */
  children?: ReactNode
  /** What a screen reader says; the text of the label when absent. */
  accessibilityLabel?: string
}

const getText = (node: ReactNode): string =>
  Children.toArray(node)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? getText(child.props.children) : String(child)))
    .join('')

export const Checkbox = ({
  checked,
  onValueChange,
  value,
  size = 18,
  isRounded,
  disabled,
  children,
  accessibilityLabel,
}: CheckboxProps) => {
  const theme = useTheme()
  const isActive = typeof checked === 'boolean' || Boolean(value)
  const inactiveColor = disabled ? theme.disabled : theme.textSecondaryColor
  const color = getControlColor(isActive ? theme.readable.primary : inactiveColor, theme)
  const toggle = () => onValueChange?.(!checked)
  return (
    <View style={styles.row}>
      <PressableBase
        role="checkbox"
        aria-checked={checked ?? false}
        aria-label={accessibilityLabel ?? (getText(children) || undefined)}
        disabled={disabled}
        onPress={toggle}
        hitSlop={getTouchMargin(size)}
        style={[
          styles.box,
          { width: size, height: size, borderRadius: isRounded ? size / 2 : 0, borderColor: color },
          checked && { backgroundColor: color },
          disabled && styles.disabled,
        ]}
      >
        {checked && <Icon name="check-bold" size={size - 2 * borderWidth} color={getContrastColor(color)} />}
      </PressableBase>
      {children ? (
        // A label may hold a link, so its parts stay in reach of screen readers, while the box alone tells the state.
        <PressableBase
          role="none"
          accessible={false}
          focusable={false}
          disabled={disabled}
          onPress={toggle}
          style={styles.label}
        >
          {typeof children === 'string' ? <Typography>{children}</Typography> : children}
        </PressableBase>
      ) : null}
    </View>
  )
}

const borderWidth = 2

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  box: { alignItems: 'center', justifyContent: 'center', borderWidth },
  disabled: { opacity: 0.5 },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: THEME_SPACING },
})
