/*
 * Renders the field for one exercise parameter and translates between the stored number and the
 * one shown. A duration goes to DurationInput unconverted. Any other type goes to a numeric Input,
 * whose value is converted for display on the way in and converted back on each change and on
 * submit, so the caller handles stored values only.
 */
import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { ExerciseParameterEntry } from '#/club/exercises/exerciseRecords'
import { DurationInput } from '#/forms/DurationInput'
import type { FieldHandle } from '#/forms/fieldProps'
import { Input } from '#/forms/Input'
import { ExerciseDynamicParameterType } from '#/model/enums'
import { convertInputValueToParam, convertParamToInputValue, getParameterLabel } from '../dynamicParameters'

type Value = number | null

type Props = {
  ref?: Ref<FieldHandle>
  parameter: ExerciseParameterEntry
  /** As it is stored, like what is handed back. */
  value?: Value
  onChangeParamters: (value: Value) => void
  onSubmit: (value: Value) => void
  returnKeyType?: 'next' | 'done'
  disabledClearable?: boolean
  placeholder?: string
  style?: StyleProp<ViewStyle>
}

export const ExerciseParamInput = ({ parameter: entry, value, onChangeParamters, onSubmit, ...props }: Props) => {
  const { parameter: definition, defaultValue } = entry
  const label = getParameterLabel(definition)
  if (definition.type === ExerciseDynamicParameterType.Duration) {
    return (
      <DurationInput
        {...props}
        variant="outlined"
        label={label}
        defaultValue={defaultValue}
        value={value}
        onChange={onChangeParamters}
        onSubmit={onSubmit}
      />
    )
  }
  // Text without a leading number, empty or null included, becomes null, which stands for no
  // value. parseFloat reads as far as it can: "1." gives 1, and a distance shown in kilometres is
  // then handed back as 1000.
  const read = (text: string | null) => {
    const number = Number.parseFloat(text ?? '')
    return Number.isNaN(number) ? null : (convertInputValueToParam(number, definition) ?? null)
  }
  // Limits may be null in a definition and are passed on as undefined. The default value serves
  // only as a placeholder, and one from the caller goes before it.
  const { min, max, step } = definition
  return (
    <Input
      {...props}
      inputType="number"
      variant="outlined"
      label={label}
      min={min ?? undefined}
      max={max ?? undefined}
      step={step ?? undefined}
      placeholder={props.placeholder ?? convertParamToInputValue(defaultValue, definition)?.toString()}
      value={convertParamToInputValue(value, definition)}
      onChangeText={(text) => onChangeParamters(read(text))}
      onSubmit={(text) => onSubmit(read(text))}
    />
  )
}
