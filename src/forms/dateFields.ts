import dayjs from 'dayjs'
import type { AccessibilityProps } from 'react-native'
import type { DatePickerMode } from '#/platform/SystemDatePicker'

export type DateValue = Date | null

export type DateFieldProps = {
  /** Any other value counts as "date". */
  mode?: DatePickerMode
  date?: DateValue
  onDateChange: (date: DateValue) => void
  placeholder?: string
  minimumDate?: Date | null
  maximumDate?: Date | null
  enabledClearable?: boolean
  disabled?: boolean
  /** Drawn in place of the box. */
  renderInput?: (open: () => void) => React.ReactNode
  /** Names the field for screen readers, and its dialog. */
  label?: string | null
  accessibility?: AccessibilityProps
  nativeId?: string
}

/** What both kinds of picker get of the field that owns their open state. */
export type DateFamilyProps = DateFieldProps & {
  isOpen: boolean
  onOpenPicker: () => void
  onClosePicker: () => void
}

type Limits = Pick<DateFieldProps, 'minimumDate' | 'maximumDate'>

/** Not every picker holds to the limits: a clock knows no day. */
export const keepInLimits = (date: Date, { minimumDate, maximumDate }: Limits) => {
  if (minimumDate && date < minimumDate) return minimumDate
  return maximumDate && date > maximumDate ? maximumDate : date
}

/** Where a picker starts. Some owners keep their dates as text. */
export const getStartDate = ({ date, ...limits }: Limits & { date?: DateValue }, now = new Date()) =>
  keepInLimits(date ? dayjs(date).toDate() : now, limits)
