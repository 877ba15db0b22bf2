import type { ReactNode } from 'react'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'

type OnChange = (value: unknown) => void
type OnOpenSlideChange = (isOpen: boolean) => void

export type FormCustomValueProps = Pick<FormFieldProps, 'label' | 'isRequired' | 'error'> & {
  value?: unknown
  onChange: OnChange
  /** To be told when a sheet opens or closes. */
  onOpenSlideChange?: OnOpenSlideChange
  render?: (value: unknown, onChange: OnChange, onOpenSlideChange?: OnOpenSlideChange) => ReactNode
}

/** Puts a control of the form's owner into the frame of a field. */
export const FormCustomValue = ({
  label,
  isRequired,
  error,
  value,
  onChange,
  onOpenSlideChange,
  render,
}: FormCustomValueProps) => (
  <FormControlWrapper {...{ label, isRequired, error }}>
    {render?.(value, onChange, onOpenSlideChange)}
  </FormControlWrapper>
)
