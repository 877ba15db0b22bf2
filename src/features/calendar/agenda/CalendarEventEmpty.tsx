/*
 * Shows days without events in one of three forms: a card for a day in the week display, a card
 * for a whole empty month, or one line for each week of the run.
 */
import { StyleSheet, View } from 'react-native'
import { CalendarDisplay, EVENT_DATE_WIDTH } from '#/club/calendar/calendarRecords'
import { translate } from '#/i18n/toolkit'
import { Divider } from '#/ui/components/Divider'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING_4 } from '#/ui/theme/spacing'
import { CalendarNoEventCard } from './CalendarNoEventCard'
import { type EmptyRun, getEmptyWeeks, isWholeMonth } from './emptyWeeks'

type Props = Partial<EmptyRun> & { calendarDisplay: CalendarDisplay }

/** A run of days without events. */
export const CalendarEventEmpty = ({ startDate, endDate, daysCount, calendarDisplay }: Props) => {
  if (!startDate) return null
  // Comes before the run is looked at, so the week display shows the same card whatever the count.
  if (calendarDisplay === CalendarDisplay.Week) {
    return <CalendarNoEventCard text={translate('calendar.no_event_day')} />
  }
  const run = { startDate, endDate, daysCount }
  // Must precede the weeks, or an empty month would be listed week by week.
  if (isWholeMonth(run)) {
    return <CalendarNoEventCard iconName="calendar-text" text={translate('calendar.no_event_month')} />
  }
  // The weeks share the row's height equally. A week from 6 to 12 May reads "06 - 12 May", and one
  // cut down to a single day reads "12 May".
  return (
    <View style={styles.weeks}>
      {getEmptyWeeks(run).map(({ firstDay, lastDay }) => (
        <View key={firstDay.valueOf()} style={styles.week}>
          <Typography fontSize="xs" color="sub" textAlign="center" width={EVENT_DATE_WIDTH} numberOfLines={1}>
            {`${translate('week_short')} ${firstDay.week()}`}
          </Typography>
          <Divider style={styles.line} />
          <Typography fontSize="xs" bold>
            {`${firstDay.format('DD')} ${firstDay.isSame(lastDay, 'day') ? firstDay.format('MMMM') : `- ${lastDay.format('DD MMMM')}`}`}
          </Typography>
          <Divider style={styles.line} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  weeks: { flex: 1 },
  week: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_4 },
  line: { flex: 1, width: 'auto' },
})
