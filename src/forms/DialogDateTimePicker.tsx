/*
 * Joins the box of a date field with the dialog it opens, for a date, a time or both. An answer
 * first closes the field through `onClosePicker`, and a chosen date then goes to `onDateChange`.
 * For both, two boxes share one date: the owner's `isOpen` opens the date dialog, while the time
 * half has an open flag of its own.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { DateBox, DateClearButton } from './DateBox'
import { DateDialog } from './DateDialog'
import { type DateFamilyProps, getStartDate, keepInLimits } from './dateFields'

type DialogProps = DateFamilyProps & { mode: 'date' | 'time' }

/**
 * Mounts the dialog anew for each opening, so the state in `OpenDialog` starts fresh.
 */
const Dialog = (props: DialogProps) => (props.isOpen && !props.disabled ? <OpenDialog {...props} /> : null)

const OpenDialog = ({ mode, ...props }: DialogProps) => {
  const { label, minimumDate, maximumDate, onClosePicker, onDateChange } = props
  // Stays fixed while the dialog is open, even if the props change meanwhile.
  const [startDate] = useState(() => getStartDate(props))
  return (
    <DateDialog
      mode={mode}
      startDate={startDate}
      minimumDate={minimumDate ?? undefined}
      maximumDate={maximumDate ?? undefined}
      title={label}
      onAnswer={(date) => {
        // Runs for a dismissal too: null closes the field and leaves the date as it was.
        onClosePicker()
        if (date) onDateChange(keepInLimits(date, props))
      }}
    />
  )
}

const DatePicker = (props: DateFamilyProps) => (
  <>
    <DateBox {...props} format="LL" />
    <Dialog {...props} mode="date" />
  </>
)

const TimePicker = (props: DateFamilyProps) => (
  <>
    <DateBox {...props} format="LT" />
    <Dialog {...props} mode="time" />
  </>
)

/** The date and the time are chosen one by one. */
const DateTimePicker = ({ enabledClearable, renderInput, ...props }: DateFamilyProps) => {
  const [showTimePicker, setShowTimePicker] = useState(false)
  // Either half may be the open one, so both flags are cleared.
  const close = () => {
    setShowTimePicker(false)
    props.onClosePicker()
  }
  // `enabledClearable` is kept out of `props`, so neither half draws a clear button and the one at
  // the end serves both. The time half gives up `nativeId`, which would otherwise stand on two
  // elements.
  return (
    <View style={styles.row}>
      {renderInput ? (
        <View style={styles.half}>
          <DatePicker {...props} renderInput={renderInput} onClosePicker={close} />
        </View>
      ) : (
        <>
          <View style={styles.half}>
            <DatePicker {...props} onClosePicker={close} />
          </View>
          <View style={styles.half}>
            <TimePicker
              {...props}
              nativeId={undefined}
              isOpen={showTimePicker}
              onOpenPicker={() => setShowTimePicker(!showTimePicker)}
              onClosePicker={close}
            />
          </View>
        </>
      )}
      <DateClearButton {...props} enabledClearable={enabledClearable} />
    </View>
  )
}

const members = { date: DatePicker, time: TimePicker, datetime: DateTimePicker }

/** The system's picker in a dialog; the field closes with its answer. */
export const DialogDateTimePicker = (props: DateFamilyProps) => {
  // A missing mode means a date, and so does one that isn't in `members`.
  const Member = members[props.mode ?? 'date'] ?? DatePicker
  return <Member {...props} />
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2 },
  half: { flex: 1 },
})
