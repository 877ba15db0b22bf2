/*
 * Lets the user choose a period, or a single day with `disabledEndDate`, by tapping days in a
 * month. The selection is kept here while it is incomplete and starts over from `value` when the
 * stored days change. Each tap runs through `selectDay`, and the owner hears of it only if
 * `toDateRange` yields a range.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Chip } from '#/ui/components/Chip'
import { Icon } from '#/ui/components/Icon'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { DateRangeMonth, type DateRangeMonthProps } from './DateRangeMonth'
import { type DateRange, type Day, type RangeSelection, selectDay, toDateRange, toSelection } from './dateRange'

export type DateRangePickerProps = Omit<DateRangeMonthProps, 'selection' | 'onDayPress'> & {
  value?: DateRange | null
  onChange: (range: { startDate: string; endDate: string }) => void
}

/** Keeps the selection between the two taps of a period. */
export const DateRangePicker = ({ value, onChange, ...month }: DateRangePickerProps) => {
  const stored = toSelection(value)
  const [followed, setFollowed] = useState(stored)
  const [selection, setSelection] = useState(stored)
  // Compares days and not objects, so an owner that passes an equal range in a new object doesn't
  // wipe out a half-chosen period. Setting state while rendering makes React render again at once,
  // before the old selection is shown. `followed` has to be set too, or the condition would stay
  // true and the renders would loop.
  if (followed.startDate !== stored.startDate || followed.endDate !== stored.endDate) {
    setFollowed(stored)
    setSelection(stored)
  }
  const onDayPress = (day: Day) => {
    const next = selectDay(selection, day, month.disabledEndDate)
    setSelection(next)
    const range = toDateRange(next)
    if (range) onChange(range)
  }
  return <DateRangePickerView selection={selection} onDayPress={onDayPress} {...month} />
}

const DateRangePickerView = (props: DateRangeMonthProps) => (
  <View>
    {!props.disabledEndDate && <DateRangeHeader {...props.selection} />}
    <DateRangeMonth {...props} />
  </View>
)

/**
 * The alert icon shows between the two taps, while a start waits for its end.
 */
const DateRangeHeader = ({ startDate, endDate }: RangeSelection) => (
  <View style={styles.header}>
    <View style={styles.column}>
      <Chip size="sm">{translate('start_date')}</Chip>
      <Typography>{formatEnd(startDate)}</Typography>
    </View>
    <View style={styles.column}>
      <Chip size="sm">{translate('end_date')}</Chip>
      <View style={styles.end}>
        {startDate && !endDate && <Icon name="alert" color={kvColor.yellow.main} />}
        <Typography>{formatEnd(endDate)}</Typography>
      </View>
    </View>
  </View>
)

const formatEnd = (day: Day | null) => (day ? dayjs(day).format('ll') : translate('no_date'))

const styles = StyleSheet.create({
  header: { flexDirection: 'row', justifyContent: 'space-around', marginBottom: THEME_SPACING_2 },
  column: { alignItems: 'center', gap: THEME_SPACING },
  end: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
})
