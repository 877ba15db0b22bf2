/*
 * Renders a group of checkboxes whose ticked values are held by the caller. A change of one box or
 * of the box for all reports a complete new array through onChange, and the display follows once
 * the caller passes it back as value.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Checkbox } from '#/ui/components/Checkbox'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { toggleValue } from './toggleValue'

/**
 * The value also serves as the React key after conversion to a string, so two options need values
 * that differ as text.
 */
export type CheckboxOption<Value = string> = {
  value: Value
  label: string
  subLabel?: string | null
  icon?: ReactNode
}

type Props<Value> = {
  options: readonly CheckboxOption<Value>[]
  value: readonly Value[]
  onChange: (value: Value[]) => void
  disabled?: boolean
}

/** Several choices in two columns, below a box for all of them. */
export const CheckboxColumns = <Value,>({ options, value, onChange, disabled }: Props<Value>) => {
  // Compares counts, not contents, so value should hold nothing that is not among the options. The
  // Set drops repeats: with three options, a, a and b count as 2 and the box stays unticked.
  const areAllTicked = new Set(value).size === options.length
  // Pressing the upper box clears the selection if everything is ticked. Otherwise, also from a
  // partial selection, it reports the values of all options in their own order.
  return (
    <View style={styles.group}>
      <View style={styles.box}>
        <Checkbox
          checked={areAllTicked}
          disabled={disabled}
          onValueChange={() => onChange(areAllTicked ? [] : options.map((option) => option.value))}
        >
          {translate('select_all')}
        </Checkbox>
      </View>
      <View style={styles.columns}>
        {options.map((option) => (
          <View key={String(option.value)} style={[styles.box, styles.column]}>
            <Checkbox
              checked={value.includes(option.value)}
              disabled={disabled}
              accessibilityLabel={option.label}
              onValueChange={() => onChange(toggleValue(value, option.value))}
            >
              <View style={[CENTER_ROW, styles.label]}>
                {option.icon}
                <View style={styles.text}>
                  <Typography numberOfLines={2}>{option.label}</Typography>
                  {option.subLabel ? (
                    <Typography sub numberOfLines={1}>
                      {option.subLabel}
                    </Typography>
                  ) : null}
                </View>
              </View>
            </Checkbox>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * Half the width for each column together with wrapping puts two options in a row. The text may
 * shrink, so a long label breaks within its column instead of pushing past it.
 */
const styles = StyleSheet.create({
  group: { gap: THEME_SPACING },
  columns: { flexDirection: 'row', flexWrap: 'wrap', rowGap: THEME_SPACING },
  column: { width: '50%', paddingRight: THEME_SPACING_2 },
  box: { flexDirection: 'row', minHeight: 36 },
  label: { flex: 1, gap: THEME_SPACING },
  text: { flexShrink: 1 },
})
