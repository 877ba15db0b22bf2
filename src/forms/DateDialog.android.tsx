import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { useEffect, useEffectEvent } from 'react'
import type { DateDialogProps } from './DateDialog'

/** The system has a dialog of its own. */
export const DateDialog = (props: DateDialogProps) => {
  const { mode } = props
  const open = useEffectEvent((answer: (date: Date | null) => void) => {
    const { startDate, minimumDate, maximumDate } = props
    DateTimePickerAndroid.open({
      value: startDate,
      display: mode === 'time' ? 'clock' : 'calendar',
      is24Hour: true,
      onValueChange: (_, date) => answer(date),
      onDismiss: () => answer(null),
      onError: () => answer(null),
      ...{ mode, minimumDate, maximumDate },
    })
  })
  const report = useEffectEvent(props.onAnswer)
  useEffect(() => {
    let isOpen = true
    open((date) => {
      if (!isOpen) return
      isOpen = false
      report(date)
    })
    return () => {
      if (!isOpen) return
      isOpen = false
      DateTimePickerAndroid.dismiss(mode)
    }
  }, [mode])
  return null
}
