/*
 * Draws each option as a rounded button, filled when chosen, in rows that wrap. It keeps no state:
 * a press computes the next choice from `value` and hands it to `onChange`, and the buttons change
 * only when the owner passes the new value back. A single choice is reported as it is, even when
 * pressed again; several are reported as a new array.
 */
import { StyleSheet, View } from 'react-native'
import { Button, type ColoredIcon } from '#/ui/components/Button'
import { useTheme } from '#/ui/theme/useTheme'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'

export type SelectButtonOption<Value = unknown> = {
  /**
   * Compared by identity. Its text is also the React key, so the texts must differ: 1 and '1'
   * would clash.
   */
  value: Value
  label: string
  /** A name or an element. */
  icon?: string | ColoredIcon | null
}

// As methods, these accept functions that expect one kind of choice.
type Choice<Value> =
  | { multiple?: false; value?: Value | null; onChange(value: Value): void }
  | { multiple: true; value?: readonly Value[] | null; onChange(value: Value[]): void }

export type SelectButtonsProps<Value = unknown> = Pick<
  FormFieldProps,
  'label' | 'isRequired' | 'error' | 'disabled'
> & { options: readonly SelectButtonOption<Value>[] } & Choice<Value>

/** One or several choices that all show at once. */
export const SelectButtons = <Value,>(props: SelectButtonsProps<Value>) => {
  const { options, label, isRequired, error, disabled } = props
  // A list in both cases, so that one `includes` finds the selected buttons. Without a single
  // value it holds undefined or null, which selects no option with another value.
  const chosen = props.multiple === true ? (props.value ?? []) : [props.value]
  const onPress = (value: Value) => {
    if (props.multiple !== true) return props.onChange(value)
    // New values go to the end, so the order is that of the presses: with [1, 2], pressing 3 gives
    // [1, 2, 3] and pressing 1 gives [2]. Of a value that occurs twice, only the first goes.
    const place = chosen.indexOf(value)
    props.onChange((place < 0 ? [...chosen, value] : chosen.filter((_, index) => index !== place)) as Value[])
  }
  return (
    <FormControlWrapper {...{ label, isRequired, error }}>
      <View style={styles.options}>
        {options.map((option) => (
          <SelectButtonItem
            key={String(option.value)}
            option={option}
            selected={chosen.includes(option.value)}
            disabled={disabled}
            onPress={() => onPress(option.value)}
          />
        ))}
      </View>
    </FormControlWrapper>
  )
}

type ItemProps = { option: SelectButtonOption; selected: boolean; disabled?: boolean; onPress: () => void }

/**
 * A text goes to the button as an icon name and an element as the icon itself; at most one of the
 * two is set, and null counts as no icon.
 */
export const SelectButtonItem = ({ option: { label, icon }, selected, disabled, onPress }: ItemProps) => {
  const { isDark } = useTheme()
  return (
    <Button
      variant={selected ? 'contained' : 'outlined'}
      color={isDark ? 'text' : 'primary'}
      borderRadius="full"
      isSelected={selected}
      disabled={disabled}
      startIconName={typeof icon === 'string' ? icon : undefined}
      startIcon={typeof icon === 'string' ? undefined : (icon ?? undefined)}
      onPress={onPress}
      style={styles.option}
    >
      {label}
    </Button>
  )
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap' },
  option: { margin: 4 },
})
