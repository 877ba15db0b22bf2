/*
 * Turns the type of an input into the keyboard, autofill and input mode props of a React Native
 * text field. The three functions are separate lookups without shared state, and a type that has
 * no case of its own gets their last value.
 */
import type { TextInputProps } from 'react-native'

export type InputType = 'text' | 'email' | 'number' | 'password' | 'tel'

/**
 * The intersection with {} keeps editors suggesting the named types although every other string is
 * accepted too.
 */
type Given = InputType | (string & {}) | null

/** Nothing for a number, whose keyboard follows from its input mode. */
export const getKeyBoardTypeFromInputType = (
  inputType?: Given,
  _allowNegative?: boolean,
): TextInputProps['keyboardType'] => {
  if (inputType === 'number') return undefined
  if (inputType === 'email') return 'email-address'
  return inputType === 'tel' ? 'phone-pad' : 'default'
}

export const getAutoCompleteTypeFromInputType = (inputType?: Given): TextInputProps['autoComplete'] => {
  if (inputType === 'email') return 'email'
  return inputType === 'tel' ? 'tel' : undefined
}

export const getInputModeInputType = (inputType?: Given): TextInputProps['inputMode'] =>
  inputType === 'number' ? 'numeric' : undefined
