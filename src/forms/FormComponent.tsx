/*
 * Passes a form entry on to one of two components. Special entries need only their description,
 * error and position; fields also get their value and handlers.
 */
import { FormComponentSimple, type FormComponentSimpleProps } from './FormComponentSimple'
import { FormComponentSpecial } from './FormComponentSpecial'
import { isFormComponentSpecial } from './validation'

export type FormComponentProps = Omit<FormComponentSimpleProps, 'error'> & { index: number; error?: string }

/** Draws one entry of a form. */
export const FormComponent = ({ index, error: message, ...props }: FormComponentProps) => {
  const { desc } = props
  // An error in the description wins over the message, even when its `hasError` is false. An empty
  // message counts as no error.
  const error = desc.error ?? { hasError: Boolean(message), text: message }
  return isFormComponentSpecial(desc) ? (
    <FormComponentSpecial desc={desc} error={error} index={index} />
  ) : (
    <FormComponentSimple {...props} error={error} />
  )
}
