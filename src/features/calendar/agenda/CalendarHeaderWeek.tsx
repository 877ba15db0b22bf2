/*
 * Shows the weekday names and, under them, the seven days of the week that holds the current day.
 */
import { StyleSheet, View } from 'react-native'
import { formatDate, getStartOfTheWeek } from '#/model/calendarDates'
import { CalendarHeaderWeekDays } from '#/ui/components/CalendarHeaderWeekDays'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { type CalendarDaysProps, CalendarHeaderLine } from './CalendarHeaderLine'

/** The week of the current day. */
export const CalendarHeaderWeek = (props: CalendarDaysProps) => {
  const { currentDate, startOfWeekIso } = props
  // For 2024-05-08, a Wednesday, in weeks that begin on Monday, this is 2024-05-06, and the
  // indexes 0 to 6 give the 6th to the 12th.
  const start = getStartOfTheWeek(currentDate, startOfWeekIso)
  return (
    <View style={styles.week}>
      <CalendarHeaderWeekDays startOfWeekIso={startOfWeekIso} />
      <CalendarHeaderLine days={[0, 1, 2, 3, 4, 5, 6].map((index) => formatDate(start.add(index, 'day')))} {...props} />
    </View>
  )
}

const styles = StyleSheet.create({ week: { marginBottom: THEME_SPACING } })
