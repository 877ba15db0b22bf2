/*
 * Puts the date range picker into the common form frame and settles on which day its weeks begin.
 */
import { userPreferences } from '#/session/PreferenceManager'
import { DateRangePicker, type DateRangePickerProps } from './DateRangePicker'
import { FormControlWrapper } from './FieldFrame'
import type { FormFieldProps } from './fieldProps'

/**
 * The first day is optional here: the caller's choice wins, then the user's preference, then
 * Monday.
 */
export type RangePickerFormProps = FormFieldProps &
  Omit<DateRangePickerProps, 'startOfWeekIso'> & { startOfWeekIso?: number }

/**
 * ISO counts weekdays from 1 for Monday to 7 for Sunday.
 */
const monday = 1

/** A period, or a single day, chosen on a month grid. */
export const RangePickerForm = ({
  value,
  onChange,
  startOfWeekIso,
  minDate,
  maxDate,
  disabledEndDate,
  eventDots,
  loadingDots,
  onCurrentMonthChange,
  ...frame
}: RangePickerFormProps) => (
  <FormControlWrapper {...frame}>
    <DateRangePicker
      startOfWeekIso={startOfWeekIso ?? userPreferences.get<number>('web.global.isoFdow') ?? monday}
      {...{ value, onChange, minDate, maxDate, disabledEndDate, eventDots, loadingDots, onCurrentMonthChange }}
    />
  </FormControlWrapper>
)
