/*
 * Draws the day number in a circle with the short weekday under it, both coloured when the day is
 * today. Without a date it leaves an empty column of the same width, which keeps the later cards
 * of a day in line with the first.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { EVENT_DATE_WIDTH } from '#/club/calendar/calendarRecords'
import { useToday } from '#/session/useToday'
import { Typography } from '#/ui/components/Typography'
import { getContrastColor } from '#/ui/theme/colors'
import { getReadableColor } from '#/ui/theme/getReadableColor'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'

/** The day beside its first card. */
export const CalendarEventDateColumn = ({ date }: { date?: string | null }) => {
  const theme = useTheme()
  const { primaryLight } = theme
  // Stands above the early return because hooks must run on every render.
  const isToday = useToday() === date
  if (!date) return <View style={styles.column} />
  const day = dayjs(date)
  return (
    <View style={styles.column}>
      <View style={[styles.circle, isToday && { backgroundColor: primaryLight }]}>
        <Typography
          fontSize={28}
          maxFontSizeMultiplier={largestScale}
          color={isToday ? getContrastColor(primaryLight) : undefined}
          style={styles.number}
        >
          {day.date()}
        </Typography>
      </View>
      <Typography
        maxFontSizeMultiplier={largestScale}
        color={isToday ? getReadableColor(primaryLight, theme) : undefined}
        style={styles.weekday}
      >
        {day.format('ddd')}
      </Typography>
    </View>
  )
}

/** The column doesn't grow with the text. */
const largestScale = 1.3
/**
 * The circle has a fixed size: the number's font grows from 28 to 28 × 1.3 = 36.4 at most, still
 * below 40.
 */
const CIRCLE_SIZE = 40

const styles = StyleSheet.create({
  column: { width: EVENT_DATE_WIDTH, alignItems: 'center', paddingTop: THEME_SPACING_2 },
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { lineHeight: 34, fontWeight: '200' },
  weekday: { lineHeight: 18 },
})
