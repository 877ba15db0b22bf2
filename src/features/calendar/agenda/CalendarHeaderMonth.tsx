/*
 * Shows the weekday names above one line for each week of a month. The month shown and the current
 * day are separate, so the grid can show a month in which nothing is selected.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { DEFAULT_ISO_START_WEEK } from '#/club/calendar/calendarRecords'
import { getWeeksOfMonth } from '#/forms/dateRange'
import { formatDate } from '#/model/calendarDates'
import { CalendarHeaderWeekDays } from '#/ui/components/CalendarHeaderWeekDays'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { type CalendarDaysProps, CalendarHeaderLine } from './CalendarHeaderLine'

type Props = CalendarDaysProps & {
  /** A day of the month to show. */
  date: string
}

/** The grid of a month, filled up with its neighbours' days. */
export const CalendarHeaderMonth = ({ date, ...props }: Props) => {
  // The names and the weeks must use the same first day, or the columns would not match.
  const { startOfWeekIso = DEFAULT_ISO_START_WEEK } = props
  // Any day of the month will do: 2024-05-15 is taken back to 2024-05-01 before the weeks are
  // made.
  return (
    <View>
      <CalendarHeaderWeekDays startOfWeekIso={startOfWeekIso} />
      <View style={styles.space} />
      {getWeeksOfMonth(formatDate(dayjs(date).startOf('month')), startOfWeekIso).map((days) => (
        <CalendarHeaderLine key={days[0]} days={days} month={date} {...props} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ space: { height: THEME_SPACING } })
