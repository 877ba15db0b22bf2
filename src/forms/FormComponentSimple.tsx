/*
 * Turns the description of a field into the input that draws it. A table pairs each field type
 * with a component and a function that shapes its props; the component below builds the shared
 * groups of props, lets that function combine them and renders the result. The props are untyped
 * on the way, so the compiler does not notice when a prop is renamed in an input but not here.
 */
import type { ComponentType, Ref } from 'react'
import { View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { AutocompleteAddressInput } from './AutocompleteAddressInput'
import { CheckboxForm } from './CheckboxForm'
import { ColorPicker } from './ColorPicker'
import { DaysInput } from './DaysInput'
import { DurationInput } from './DurationInput'
import { FileInput } from './FileInput'
import { FormCustomValue } from './FormCustomValue'
import { FormDateTimePicker } from './FormDateTimePicker'
import type { FieldError, FieldType, FormDescriptor } from './FormDescriptor'
import { FormTextValue } from './FormTextValue'
import type { FieldHandle } from './fieldProps'
import { Input } from './Input'
import { LinkInput } from './LinkInput'
import { PasswordInput } from './PasswordInput'
import { PhoneNumberInput } from './PhoneNumberInput'
import { RangePickerForm } from './RangePickerForm'
import { SearchFormInput } from './SearchFormInput'
import { Select } from './Select'
import { SelectButtons } from './SelectButtons'
import { SwitchForm } from './SwitchForm'
import { Textarea } from './Textarea'

export type FormComponentSimpleProps = {
  desc: FormDescriptor
  value: unknown
  isLoading?: boolean
  error: FieldError
  onChange: (value: unknown) => void
  /** The return key. */
  onSubmitInput: (value: unknown) => void
  ref?: Ref<FieldHandle>
  /** The field is the form's last. */
  lastIndexVisible?: boolean
  /**
   * Only selects, custom values and address fields are given this; a select knows it as
   * `onSlideOpen`.
   */
  onOpenSlideChange: (isOpen: boolean) => void
}

/** What an input gets. Each takes its part of it; which part is written in its own file. */
type Fields = Record<string, unknown>
/**
 * The inputs have no props type in common, so the component is kept as unknown and cast just
 * before it is drawn.
 */
type Drawing = [input: unknown, getProps: (field: FieldParts) => Fields]

/**
 * `base` holds the value, label, state and the description's own props. `frame` adds the error and
 * the names that framed inputs use, and `keyboard` holds what concerns the return key.
 */
type FieldParts = Pick<FormComponentSimpleProps, 'desc' | 'value' | 'error' | 'onChange' | 'onOpenSlideChange'> & {
  base: Fields
  frame: Fields
  keyboard: Fields
}

/**
 * Later entries win. The form's value, error and handlers therefore override any of the same name
 * in the description's props, whereas `variant` comes first and can be changed there.
 */
const typed = ({ frame, value, error, keyboard, onChange }: FieldParts): Fields => ({
  variant: 'contained',
  ...frame,
  value,
  error,
  ...keyboard,
  onChangeText: onChange,
})
const typedWithType = (field: FieldParts) => ({ ...typed(field), inputType: field.desc.type })
/**
 * Value and error are already part of `frame`.
 */
const chosen = ({ frame, onChange }: FieldParts): Fields => ({ ...frame, onChange })
/**
 * The three date types share one input, which learns from `mode` which of them to offer.
 */
const dated = ({ desc, frame, value, onChange }: FieldParts): Fields => ({
  ...frame,
  mode: desc.type,
  date: value,
  onDateChange: onChange,
})

/**
 * `displayPasswordCondition` comes from the description's own props, which reach this point
 * through `frame`.
 */
const getPasswordProps = (field: FieldParts) => {
  const props = typed(field)
  // The input lists the rules that are not met.
  const hasOwnList = props.displayPasswordCondition && field.error.hasError
  // The field stays marked as invalid, but a short text replaces the message so that the rules are
  // not told twice.
  return hasOwnList ? { ...props, error: { hasError: true, text: translate('password.invalid_password') } } : props
}

/**
 * The `Record` demands an entry for each `FieldType`, so a new type does not compile until it has
 * one here.
 */
const drawings: Record<FieldType, Drawing> = {
  text: [Input, typedWithType],
  email: [Input, typedWithType],
  number: [Input, typedWithType],
  link: [LinkInput, typed],
  duration: [
    DurationInput,
    ({ desc, base, value, error, keyboard, onChange }) => ({
      ...base,
      isRequired: desc.required,
      value,
      error,
      ...keyboard,
      onChange,
    }),
  ],
  password: [PasswordInput, getPasswordProps],
  tel: [PhoneNumberInput, typed],
  select: [Select, (field) => ({ ...chosen(field), onSlideOpen: field.onOpenSlideChange })],
  'search-select': [
    SearchFormInput,
    (field) => ({ ...chosen(field), multiple: Boolean(field.frame.multiple), info: false }),
  ],
  days: [DaysInput, chosen],
  datetime: [FormDateTimePicker, dated],
  time: [FormDateTimePicker, dated],
  date: [FormDateTimePicker, dated],
  checkbox: [CheckboxForm, chosen],
  textarea: [Textarea, ({ frame, keyboard, onChange }) => ({ ...frame, ...keyboard, onChangeText: onChange })],
  switch: [SwitchForm, ({ frame, onChange }) => ({ ...frame, onValueChange: onChange })],
  'text-value': [FormTextValue, ({ frame }) => frame],
  'select-buttons': [SelectButtons, chosen],
  range: [RangePickerForm, chosen],
  file: [FileInput, chosen],
  color: [ColorPicker, chosen],
  'custom-value': [
    FormCustomValue,
    (field) => ({ ...chosen(field), render: field.desc.render, onOpenSlideChange: field.onOpenSlideChange }),
  ],
  'autocomplete-address': [
    AutocompleteAddressInput,
    (field) => ({ ...chosen(field), onOpenSlideChange: field.onOpenSlideChange }),
  ],
}

/** The fields that the form moves to. */
const focusableTypes = new Set<string>([
  'text',
  'email',
  'number',
  'link',
  'duration',
  'password',
  'tel',
  'select',
  'textarea',
])

/** Draws a field with the input of its type. */
export const FormComponentSimple = (props: FormComponentSimpleProps) => {
  const { desc, value, isLoading, error, onChange, onOpenSlideChange, ref, lastIndexVisible } = props
  const { type, name, label, required } = desc
  // The wider type admits that a description may carry a type outside the table at run time. Such
  // an entry draws an empty view instead of failing.
  const drawing = (drawings as Partial<Record<string, Drawing>>)[type]
  if (!drawing) return <View />
  const [input, getProps] = drawing
  const AnyInput = input as ComponentType<Fields>
  const disabled = Boolean(desc.disabled || isLoading)
  // The description's props come last and can override the value, label, required and disabled set
  // before them.
  const base = { value, label, required, disabled, ...desc.props }
  // Required and disabled go out under two names each, as not all inputs use the same one.
  const frame = { nativeId: name, isRequired: required, error, isDisabled: disabled, ...base }
  const keyboard = {
    onSubmit: props.onSubmitInput,
    returnKeyType: lastIndexVisible ? 'done' : 'next',
  }
  // A disabled field, or a type that is not listed such as "date", gets no ref, which leaves the
  // form no handle to focus. The ref is set after the other props so that none of them can replace
  // it.
  const canTakeFocus = focusableTypes.has(type) && !disabled
  return (
    <AnyInput
      {...getProps({ desc, value, error, onChange, onOpenSlideChange, base, frame, keyboard })}
      ref={canTakeFocus ? ref : undefined}
    />
  )
}
