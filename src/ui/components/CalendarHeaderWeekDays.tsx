import { StyleSheet, View } from 'react-native'
import { formatWeekday, getStartOfTheWeek } from '#/model/calendarDates'
import { kvColor } from '#/ui/theme/kvColor'
import { Typography } from './Typography'

/** The names of the weekdays above their days. */
export const CalendarHeaderWeekDays = ({ startOfWeekIso }: { startOfWeekIso?: number }) => {
  const start = getStartOfTheWeek(null, startOfWeekIso)
  return (
    <View style={styles.line}>
      {[0, 1, 2, 3, 4, 5, 6].map((index) => (
        <Typography key={index} fontSize="xs" color={kvColor.disabled} textAlign="center" flex={1}>
          {formatWeekday(start.add(index, 'day'))}
        </Typography>
      ))}
    </View>
  )
}

/** The same line above the grid of a date range. */
export const DateRangeMonthWeekTitles = CalendarHeaderWeekDays

const styles = StyleSheet.create({ line: { flexDirection: 'row' } })
