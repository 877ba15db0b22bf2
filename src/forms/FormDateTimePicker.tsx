/*
 * Places the date picker in a field frame. The picker's settings are passed to it directly, while
 * the remaining props describe the frame and feed the accessibility hook.
 */
import { DateTimePicker, type DateTimePickerProps } from './DateTimePicker'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'
import { useFieldAccessibility } from './useFieldAccessibility'

export type FormDateTimePickerProps = FormFieldProps &
  Pick<
    DateTimePickerProps,
    'mode' | 'date' | 'onDateChange' | 'minimumDate' | 'maximumDate' | 'enabledClearable' | 'placeholder'
  >

/** The date field of forms. */
export const FormDateTimePicker = ({
  mode,
  date,
  onDateChange,
  minimumDate,
  maximumDate,
  disabled,
  enabledClearable,
  placeholder,
  nativeId,
  ...frame
}: FormDateTimePickerProps) => {
  // Both results belong together: `errorId` goes on the error line of the frame and `props` to the
  // picker, so they have to come from the same call.
  const { props, errorId } = useFieldAccessibility(frame)
  return (
    <FormControlWrapper {...frame} errorId={errorId}>
      <DateTimePicker
        {...{ mode, date, onDateChange, minimumDate, maximumDate, disabled, enabledClearable, placeholder, nativeId }}
        label={frame.label}
        accessibility={props}
      />
    </FormControlWrapper>
  )
}
