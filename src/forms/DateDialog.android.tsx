/*
 * Opens Android's date or time dialog from an effect, draws nothing itself and passes on at most
 * one answer for each run of the effect. The `isOpen` flag guards this: a real answer or the
 * cleanup turns it off.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { useEffect, useEffectEvent } from 'react'
import { longestDoubleTap } from '#/platform/longestDoubleTap'
import type { DateDialogProps } from './DateDialog'

/** The system has a dialog of its own. */
export const DateDialog = (props: DateDialogProps) => {
  const { mode } = props
  const open = useEffectEvent((answer: (date: Date | null, isSecondTap?: boolean) => void) => {
    const { startDate, minimumDate, maximumDate } = props
    const openedAt = Date.now()
    DateTimePickerAndroid.open({
      value: startDate,
      display: mode === 'time' ? 'clock' : 'calendar',
      is24Hour: true,
      onValueChange: (_, date) => answer(date),
      // The second tap lands beside the dialog.
      onDismiss: () => answer(null, Date.now() - openedAt < longestDoubleTap),
      onError: () => answer(null),
      ...{ mode, minimumDate, maximumDate },
    })
  })
  const report = useEffectEvent(props.onAnswer)
  useEffect(() => {
    let isOpen = true
    const answer = (date: Date | null, isSecondTap = false) => {
      if (!isOpen) return
      // The tap that closed the dialog belonged to the double tap that opened it, so the dialog
      // opens again and `isOpen` stays true.
      if (isSecondTap) return open(answer)
      isOpen = false
      report(date)
    }
    open(answer)
    return () => {
      if (!isOpen) return
      // Goes first, so that a dismissal reported because of the next call isn't taken for an
      // answer.
      isOpen = false
      DateTimePickerAndroid.dismiss(mode)
    }
  }, [mode])
  return null
}
