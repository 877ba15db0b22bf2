import { memo, type RefObject } from 'react'
import { FormComponent, type FormComponentProps } from './FormComponent'
import type { FormDescriptor } from './FormDescriptor'
import type { FieldHandle } from './fieldProps'

/** The return key of a field at that position. */
export type SubmitInput = (index: number, entry: FormDescriptor, value: unknown) => void

type Props = Omit<FormComponentProps, 'onChange' | 'onSubmitInput' | 'ref'> & {
  onChange: (entry: FormDescriptor, value: unknown) => void
  onSubmitInput: SubmitInput
  /** The fields that can take the focus, by their position in the form. */
  handles: RefObject<Map<number, FieldHandle>>
}

/** One entry in its form. A keystroke draws its own field again, not the others: give it the same functions each time. */
export const FormEntry = memo(({ onChange, onSubmitInput, handles, ...props }: Props) => {
  const { index, desc } = props
  return (
    <FormComponent
      {...props}
      onChange={(value) => onChange(desc, value)}
      onSubmitInput={(value) => onSubmitInput(index, desc, value)}
      ref={(handle) => {
        if (handle) handles.current.set(index, handle)
        return () => {
          if (handles.current.get(index) === handle) handles.current.delete(index)
        }
      }}
    />
  )
})
