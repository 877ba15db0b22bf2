/*
 * Puts a checkbox with its label into the form frame, which gets the error; `checkboxProps` is
 * spread last, so what it holds wins over the checked state, the handler and the disabled flag.
 */
import { Checkbox, type CheckboxProps } from '#/ui/components/Checkbox'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'

export type CheckboxFormProps = Pick<FormFieldProps, 'label' | 'error' | 'disabled'> & {
  /** Ticked when truthy. */
  value?: unknown
  onChange: (isChecked: boolean) => void
  checkboxProps?: Partial<CheckboxProps>
}

export const CheckboxForm = ({ label, value, onChange, error, disabled, checkboxProps }: CheckboxFormProps) => (
  <FormControlWrapper error={error}>
    <Checkbox checked={Boolean(value)} onValueChange={onChange} disabled={disabled} {...checkboxProps}>
      {label}
    </Checkbox>
  </FormControlWrapper>
)
