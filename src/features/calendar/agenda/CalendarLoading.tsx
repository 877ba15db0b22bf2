/*
 * Draws one placeholder row: a card-high skeleton and, in the month display, a box of the date
 * column's width to its left.
 */
import { StyleSheet, View } from 'react-native'
import { CalendarDisplay, EVENT_DATE_WIDTH } from '#/club/calendar/calendarRecords'
import { Skeleton } from '#/ui/components/Skeleton'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

/** The place of a row that still loads. */
export const CalendarLoading = ({ calendarDisplay }: { calendarDisplay: CalendarDisplay }) => {
  const isMonth = calendarDisplay === CalendarDisplay.Month
  return (
    <View style={styles.row}>
      {isMonth && (
        <View style={styles.date}>
          <Skeleton flex={1} />
        </View>
      )}
      <View style={[styles.card, isMonth && styles.besideDate]}>
        <Skeleton flex={1} />
      </View>
    </View>
  )
}

/**
 * besideDate drops the card's left padding because the date box already pads that side; with both,
 * the gap would be twice as wide.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  date: { width: EVENT_DATE_WIDTH, height: 50, padding: THEME_SPACING_2 },
  card: { flex: 1, height: 80, padding: THEME_SPACING_2 },
  besideDate: { paddingLeft: 0 },
})
