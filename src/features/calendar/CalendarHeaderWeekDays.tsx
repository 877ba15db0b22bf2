/*
 * Draws a line of seven short weekday names, beginning with the given first day of the week.
 */
import { StyleSheet, View } from 'react-native'
import { getStartOfTheWeek } from '#/model/calendarDates'
import { Typography } from '#/ui/components/Typography'
import { kvColor } from '#/ui/theme/kvColor'

/** The names of the weekdays above their days. */
export const CalendarHeaderWeekDays = ({ startOfWeekIso }: { startOfWeekIso?: number }) => {
  // Only the weekday of this date counts. Cutting to three letters before adding the dot keeps
  // French "lun." from ending in two dots.
  const start = getStartOfTheWeek(null, startOfWeekIso)
  return (
    <View style={styles.line}>
      {[0, 1, 2, 3, 4, 5, 6].map((index) => (
        <Typography key={index} fontSize="xs" color={kvColor.disabled} textAlign="center" flex={1}>
          {`${start.add(index, 'day').format('ddd').slice(0, 3)}.`}
        </Typography>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: 'row' } })
