/*
 * Adapts a Switch to a form field: a value that may be null goes in, a plain boolean comes out
 * through onValueChange, and the wrapper receives the error. The value itself stays with the
 * parent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Switch, type SwitchProps } from '#/ui/components/Switch'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'
import { HelperIconButton } from './HelperIconButton'

export type SwitchFormProps = Omit<SwitchProps, 'onPress' | 'label' | 'value'> &
  Pick<FormFieldProps, 'label' | 'error' | 'helperProps'> & {
    value?: boolean | null
    onValueChange: (isOn: boolean) => void
    formControlWrapperStyle?: StyleProp<ViewStyle>
  }

export const SwitchForm = ({
  label,
  value,
  onValueChange,
  helperProps,
  error,
  formControlWrapperStyle,
  ...props
}: SwitchFormProps) => {
  // The spread comes first, so props can't override the label's position, the value or the
  // handler. Null and undefined both show as off.
  const control = (
    <Switch
      {...props}
      label={label}
      labelPosition="right"
      value={Boolean(value)}
      onPress={(isOn) => onValueChange(Boolean(isOn))}
    />
  )
  // With a helper button the switch takes the rest of the row, which pushes the button to the
  // edge.
  return (
    <FormControlWrapper error={error} style={formControlWrapperStyle}>
      {helperProps ? (
        <View style={styles.row}>
          <View style={styles.control}>{control}</View>
          <HelperIconButton {...helperProps} />
        </View>
      ) : (
        control
      )}
    </FormControlWrapper>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  control: { flex: 1 },
})
