import dayjs from 'dayjs'
import { useEffect, useRef } from 'react'
import type { DatePickerMode, SystemDatePickerProps } from './SystemDatePicker'

const types = { date: 'date', time: 'time', datetime: 'datetime-local' } as const
const formats = { date: 'YYYY-MM-DD', time: 'HH:mm', datetime: 'YYYY-MM-DDTHH:mm' } as const

/** The half that the browser doesn't ask for stays as it is. */
const readDate = (text: string, mode: DatePickerMode, value: Date) => {
  const known = dayjs(value)
  if (mode === 'date') return dayjs(`${text}T${known.format('HH:mm:ss')}`)
  return dayjs(mode === 'time' ? `${known.format('YYYY-MM-DD')}T${text}` : text)
}

/** The browser's picker. */
export const SystemDatePicker = (props: SystemDatePickerProps) => {
  const { mode, value, onChange, minimumDate, maximumDate, isDark, accentColor, label } = props
  const input = useRef<HTMLInputElement>(null)
  useEffect(() => {
    try {
      input.current?.focus()
      input.current?.showPicker()
    } catch {
      // Browsers open it only after a press; the field can be typed in all the same.
    }
  }, [])
  const format = (date?: Date) => (date && mode !== 'time' ? dayjs(date).format(formats[mode]) : undefined)
  return (
    <input
      ref={input}
      type={types[mode]}
      aria-label={label ?? undefined}
      defaultValue={dayjs(value).format(formats[mode])}
      min={format(minimumDate)}
      max={format(maximumDate)}
      onChange={({ target }) => onChange(target.value ? readDate(target.value, mode, value).toDate() : null)}
      style={{
        boxSizing: 'border-box',
        width: '100%',
        minHeight: 44,
        padding: '0 12px',
        border: '1px solid #8888',
        borderRadius: 5,
        font: '16px system-ui, sans-serif',
        colorScheme: isDark ? 'dark' : 'light',
        accentColor,
      }}
    />
  )
}
