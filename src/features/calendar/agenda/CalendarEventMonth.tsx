/*
 * Draws a heading that names a month, by its bare name if it belongs to the current year.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { capitalise, formatMonth } from '#/model/calendarDates'
import { useToday } from '#/session/useToday'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'

/** The band above the first day of a month. */
export const CalendarEventMonth = ({ day }: { day: string }) => {
  const { background } = useTheme()
  // Compares the first four characters of the day texts: "2024-05-01" and "2024-12-31" both give
  // "2024".
  const isThisYear = day.slice(0, 4) === useToday().slice(0, 4)
  return (
    <View style={[styles.band, { backgroundColor: background.paper }]}>
      <Typography role="heading" fontSize="lg" bold textAlign="center" numberOfLines={1}>
        {isThisYear ? capitalise(dayjs(day).format('MMMM')) : formatMonth(day)}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  band: { flex: 1, justifyContent: 'center', marginVertical: 5, paddingHorizontal: 10 },
})
