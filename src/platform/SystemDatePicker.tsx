import PlatformPicker from '@react-native-community/datetimepicker'

export type DatePickerMode = 'date' | 'time' | 'datetime'

export type SystemDatePickerProps = {
  mode: DatePickerMode
  value: Date
  /** Each change; null while a typed date is not whole. */
  onChange: (date: Date | null) => void
  /** The return key, where there is one. */
  onSubmit?: () => void
  minimumDate?: Date
  maximumDate?: Date
  locale?: string
  isDark?: boolean
  accentColor?: string
  /** For screen readers. */
  label?: string | null
}

/** The system's picker, drawn in place: a calendar, or wheels for a time. */
export const SystemDatePicker = ({
  mode,
  onChange,
  onSubmit,
  locale,
  isDark,
  label,
  ...props
}: SystemDatePickerProps) => (
  <PlatformPicker
    {...props}
    mode={mode}
    aria-label={label ?? undefined}
    display={mode === 'time' ? 'spinner' : 'inline'}
    // The wheels count to 24 only in a language that does.
    locale={mode === 'time' ? 'en-GB' : locale}
    themeVariant={isDark ? 'dark' : 'light'}
    onValueChange={(_, date) => onChange(date)}
  />
)
