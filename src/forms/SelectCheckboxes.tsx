/*
 * Offers options as boxes in columns when several may be chosen, else as a list of switches. It
 * keeps no state: what is on comes from `value`, and a press reports the next choice through
 * `onChange`.
 */
import { StyleSheet, View } from 'react-native'
import { Switch } from '#/ui/components/Switch'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { CheckboxColumns, type CheckboxOption } from './CheckboxColumns'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'
import { toggleValue } from './toggleValue'

// As methods, these accept functions that expect one kind of choice.
type Choice<Value> =
  | { multiple?: false; value?: Value | null; onChange(value: Value): void }
  | { multiple: true; value?: readonly Value[] | null; onChange(value: Value[]): void }

export type SelectCheckboxesProps<Value = string> = Pick<
  FormFieldProps,
  'label' | 'isRequired' | 'error' | 'disabled'
> & {
  options: readonly CheckboxOption<Value>[]
  /**
   * Locks the options just as `disabled` does.
   */
  loading?: boolean
} & Choice<Value>

/** One or several choices that all show at once: boxes for several, else switches. */
export const SelectCheckboxes = <Value,>(props: SelectCheckboxesProps<Value>) => {
  const { options, label, isRequired, error } = props
  const disabled = Boolean(props.disabled || props.loading)
  // A single value is wrapped in a list, so that the switches can test both kinds of choice with
  // `includes`.
  const chosen = props.multiple === true ? (props.value ?? []) : [props.value]
  // Serves the switches only; the columns report their whole new list themselves. Pressing the
  // switch of the current single choice reports that value again.
  const onPress = (value: Value) =>
    props.multiple === true ? props.onChange(toggleValue(props.value ?? [], value)) : props.onChange(value)
  // With `multiple` and just one option a switch is drawn, yet `onChange` still gets an array. The
  // test of `multiple` is repeated here because it also tells TypeScript which `onChange` it has.
  return (
    <FormControlWrapper {...{ label, isRequired, error }}>
      {props.multiple === true && options.length > 1 ? (
        <CheckboxColumns
          options={options}
          value={props.value ?? []}
          onChange={(value) => props.onChange(value)}
          disabled={disabled}
        />
      ) : (
        <View style={styles.switches}>
          {options.map((option) => (
            <Switch
              key={String(option.value)}
              label={option.label}
              value={chosen.includes(option.value)}
              disabled={disabled}
              onPress={() => onPress(option.value)}
            />
          ))}
        </View>
      )}
    </FormControlWrapper>
  )
}

const styles = StyleSheet.create({ switches: { gap: THEME_SPACING } })
