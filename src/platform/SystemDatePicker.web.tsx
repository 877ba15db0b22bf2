import dayjs from 'dayjs'
import { useEffect, useRef } from 'react'
import type { SystemDatePickerProps } from './SystemDatePicker'

const types = { date: 'date', time: 'time', datetime: 'datetime-local' } as const
const formats = { date: 'YYYY-MM-DD', time: 'HH:mm', datetime: 'YYYY-MM-DDTHH:mm' } as const

/** A year that is typed with two digits is one of this century, or the last one where this can't be. */
const completeYear = (text: string, latestYear: number) =>
  text.replace(/^00(\d\d)-/, (_, digits) => `${Number(`20${digits}`) > latestYear ? 19 : 20}${digits}-`)

/** The half that the browser doesn't ask for stays as it is. Null for a year that no calendar knows. */
const readDate = (text: string, { mode, value, maximumDate }: SystemDatePickerProps) => {
  const known = dayjs(value)
  if (mode === 'time') return dayjs(`${known.format('YYYY-MM-DD')}T${text}`).toDate()
  const day = completeYear(text, maximumDate?.getFullYear() ?? Number.POSITIVE_INFINITY)
  const date = dayjs(mode === 'date' ? `${day}T${known.format('HH:mm:ss')}` : day)
  return /^\d{4}-/.test(day) && date.isValid() ? date.toDate() : null
}

/** The browser's picker. */
export const SystemDatePicker = (props: SystemDatePickerProps) => {
  const { mode, value, onChange, onSubmit, minimumDate, maximumDate, isDark, accentColor, label } = props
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
      onChange={({ target }) => onChange(target.value ? readDate(target.value, props) : null)}
      onKeyDown={(event) => {
        if (event.key !== 'Enter' || !onSubmit) return
        // Else the key also presses what has the focus next.
        event.preventDefault()
        onSubmit()
      }}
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
