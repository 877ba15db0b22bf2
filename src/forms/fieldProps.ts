import type { Ref } from 'react'
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native'
import type { FieldError } from './FormDescriptor'
import type { HelperIconButtonProps } from './HelperIconButton'

/** A field offers it as its `ref`: the form moves from field to field with it. */
export type FieldHandle = { focus: () => void }

/** What a field hands on to its frame, `FormControlWrapper`. */
export type FrameProps = {
  label?: string | null
  /** What a screen reader says where the title is drawn elsewhere, in place of `label`. */
  accessibilityLabel?: string | null
  isRequired?: boolean
  error?: FieldError | null
  subtitle?: string | null
  caption?: string | null
  helperProps?: HelperIconButtonProps
  style?: StyleProp<ViewStyle>
}

/** What the form hands to every field besides its value and its change function. */
export type FormFieldProps = FrameProps & {
  /** The field's name. */
  nativeId?: string
  isDisabled?: boolean
  /** The same as `isRequired` and `isDisabled`. */
  required?: boolean
  disabled?: boolean
}

/** What the form hands to the fields that are typed in. */
export type KeyboardProps<Value = string | null> = {
  ref?: Ref<FieldHandle>
  /** The return key. The form stores the value, then moves on or submits. */
  onSubmit?: (value: Value) => void
  returnKeyType?: TextInputProps['returnKeyType']
}
