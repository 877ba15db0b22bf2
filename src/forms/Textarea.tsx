/*
 * Turns Input into a multiline field: the caller's inputProps may override the five rows and the
 * alignment, while its style is merged after the fixed height.
 */
import { StyleSheet } from 'react-native'
import { Input, type InputProps } from './Input'

/** A text of several lines. */
export const Textarea = ({ inputProps, ...props }: InputProps) => (
  <Input
    {...props}
    inputType="text"
    returnKeyType={undefined}
    disabledClearable
    inputProps={{
      multiline: true,
      numberOfLines: 5,
      textAlignVertical: 'top',
      ...inputProps,
      style: [styles.text, inputProps?.style],
    }}
  />
)

const styles = StyleSheet.create({ text: { height: 100 } })
