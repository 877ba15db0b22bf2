/*
 * Draws a date box and, while the field is open and enabled, the system's picker below it. The
 * mode selects one of three members, which differ in the format of the box and in what the picker
 * offers. Both parts get the same props, so the box and the picker work on one value.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { deviceFacts } from '#/platform/deviceFacts'
import { type DatePickerMode, SystemDatePicker } from '#/platform/SystemDatePicker'
import { useSdk } from '#/session/SdkContext'
import { useTheme } from '#/ui/theme/useTheme'
import { DateBox } from './DateBox'
import { type DateFamilyProps, getStartDate } from './dateFields'

type PickerProps = DateFamilyProps & { mode: DatePickerMode }

/**
 * Mounts the picker on opening and drops it on closing, which is what renews `openedAt`.
 */
const Picker = (props: PickerProps) => (props.isOpen && !props.disabled ? <OpenPicker {...props} /> : null)

const OpenPicker = ({ mode, ...props }: PickerProps) => {
  const { minimumDate, maximumDate, onDateChange } = props
  // Kept while the picker is open. A new date on each render could move the start value under the
  // user's finger.
  const [openedAt] = useState(() => new Date())
  const { isDark, readable } = useTheme()
  const locale = useSdk()?.locale
  return (
    <View style={styles.area}>
      <SystemDatePicker
        value={getStartDate(props, openedAt)}
        minimumDate={minimumDate ?? undefined}
        maximumDate={maximumDate ?? undefined}
        onChange={(date) => date && onDateChange(date)}
        accentColor={readable.primary}
        label={props.label}
        {...{ mode, locale, isDark }}
      />
    </View>
  )
}

const DatePicker = (props: DateFamilyProps) => (
  <View>
    <DateBox {...props} format="LL" />
    <Picker {...props} mode="date" />
  </View>
)

const TimePicker = (props: DateFamilyProps) => (
  <View>
    <DateBox {...props} format="LT" />
    <Picker {...props} mode="time" />
  </View>
)

const smallModels = ['iPhone SE', 'iPhone X', 'iPhone 7', 'iPhone 8']
/**
 * Names are compared whole, so "iPhone X" does not cover an "iPhone XR". On the listed models the
 * field gets no minimum height.
 */
const hasRoom = !smallModels.includes(deviceFacts.modelName)

const DateTimePicker = (props: DateFamilyProps) => (
  <View style={[styles.fullWidth, hasRoom && styles.tall]}>
    <DateBox {...props} format="LLL" />
    <Picker {...props} mode="datetime" />
  </View>
)

const members = { date: DatePicker, time: TimePicker, datetime: DateTimePicker }

/** The system's picker drawn under the field, which stays open and reports every change. */
export const InlineDateTimePicker = (props: DateFamilyProps) => {
  // No mode means date and time, and so does a mode that has no member.
  const Member = members[props.mode ?? 'datetime'] ?? DateTimePicker
  return <Member {...props} />
}

const styles = StyleSheet.create({
  fullWidth: { width: '100%' },
  /** The system's calendar with its clock doesn't scroll. */
  tall: { minHeight: 410 },
  area: { width: '100%', alignItems: 'center' },
})
