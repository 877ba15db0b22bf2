/*
 * Draws an option as a pressable row: icon, label, second line and, when selected, a tick on a
 * grey background. It holds no selection itself; the list passes `selected` and learns of a press
 * through `onSelect`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography, type TypographyProps } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import type { SelectOption } from './SelectOption'

export type SelectItemProps = {
  item: SelectOption
  selected?: boolean
  /**
   * Gets the whole option, not just its value, so the owner can derive a key from it.
   */
  onSelect: (item: SelectOption) => void
  disabled?: boolean
  /**
   * For the label only. They are spread after `textAlign`, so they can replace the left alignment.
   */
  typographyProps?: TypographyProps
  /** In place of the tick of a selected row. */
  endIcon?: ReactNode
}

/** One row of a list of options. */
export const SelectItem = ({
  item,
  selected = false,
  onSelect,
  disabled,
  typographyProps,
  endIcon,
}: SelectItemProps) => {
  const { isDark, textColor } = useTheme()
  // The background must stand out from the theme without hiding the text, hence a dark grey in
  // dark mode and a light one otherwise.
  const selectedColor = isDark ? kvColor.grey.darker : kvColor.grey.lighter
  // `endIcon` shows only on a selected row, and null falls back to the tick.
  return (
    <Touchable
      disabled={disabled}
      onPress={() => onSelect(item)}
      aria-selected={selected}
      aria-disabled={disabled}
      style={[styles.row, selected && { backgroundColor: selectedColor }]}
    >
      {item.icon ? <View style={styles.icon}>{item.icon}</View> : null}
      <View style={styles.texts}>
        <Typography textAlign="left" {...typographyProps}>
          {item.label}
        </Typography>
        {item.subLabel ? (
          // Grey on grey would be hard to read.
          <Typography sub color={selected ? textColor : undefined}>
            {item.subLabel}
          </Typography>
        ) : null}
      </View>
      {selected && (endIcon ?? <Icon name="check" size={20} />)}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, padding: THEME_SPACING_2, borderRadius: 8 },
  icon: { marginRight: 8 },
  texts: { flex: 1 },
})
