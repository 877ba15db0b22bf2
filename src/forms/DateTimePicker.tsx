/*
 * Keeps the open state of a date field and leaves the drawing to `DialogDateTimePicker`. Later
 * changes of that state go through `setOpen`, so that `onOpenChanged` hears of them; an initially
 * open field isn't reported.
 */
import { useState } from 'react'
import { DialogDateTimePicker } from './DialogDateTimePicker'
import type { DateFieldProps, DateValue } from './dateFields'

export type DateTimePickerProps = DateFieldProps & {
  initialIsOpen?: boolean
  onOpenChanged?: (isOpen: boolean) => void
}

/** A date, a time or both, in the device's local time. */
export const DateTimePicker = ({ initialIsOpen = false, onOpenChanged, ...props }: DateTimePickerProps) => {
  const { disabled, onDateChange } = props
  const [isOpen, setIsOpen] = useState(initialIsOpen)
  const setOpen = (isOpenNow: boolean) => {
    setIsOpen(isOpenNow)
    onOpenChanged?.(isOpenNow)
  }
  const report = (date: DateValue) => {
    // Clearing closes the picker too; after a choice the dialog has already called
    // `onClosePicker`.
    if (!date) setOpen(false)
    onDateChange(date)
  }
  return (
    <DialogDateTimePicker
      {...props}
      onDateChange={report}
      isOpen={isOpen}
      onOpenPicker={() => !disabled && setOpen(!isOpen)}
      onClosePicker={() => setOpen(false)}
    />
  )
}
