/*
 * Lays out today's events as compact rows, in one column or two, and adds a card that counts those
 * left out. `getTodayEventToRender` picks the events and orders them for the grid. A press on the
 * card calls `onPressMoreEvents`.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { Grid } from '#/ui/components/Grid'
import { Typography } from '#/ui/components/Typography'
import { useBreakpoint } from '#/ui/components/useBreakpoint'
import { THEME_SPACING, THEME_SPACING_3 } from '#/ui/theme/spacing'
import { TodayEventSmallItem } from './TodayEventSmallItem'
import type { TodayEventsBodyProps } from './TodayEventsLarge'
import { getTodayEventToRender } from './todayEventsToRender'

/** A row for each event, as many as there is room for. */
export const TodayEventsSmall = ({ calendarEvents, onPressMoreEvents, now, ...item }: TodayEventsBodyProps) => {
  const breakpoint = useBreakpoint()
  const isWide = breakpoint === 'lg' || breakpoint === 'xl'
  // The column count must agree with the grid, where `lg={6}` puts two rows side by side, because
  // the events are ordered for it. Six events on a wide screen come as 0, 3, 1, 4, 2, 5, so the
  // left column reads 0, 1, 2.
  const shown = getTodayEventToRender(calendarEvents, now, isWide ? 10 : 5, isWide ? 2 : 1)
  // Covers events before the shown ones as well as after them: 12 events with 5 shown give 7.
  const hiddenCount = calendarEvents.length - shown.length
  return (
    <View>
      <Grid container spacing={2}>
        {shown.map((event) => (
          <Grid item key={event.uid} xs={12} lg={6}>
            <TodayEventSmallItem {...item} event={event} now={now} />
          </Grid>
        ))}
      </Grid>
      {hiddenCount > 0 && (
        <Card disabledPadding onPress={onPressMoreEvents} style={styles.more}>
          <Typography fontSize="xs" style={styles.moreText}>
            {translate('dashboard.today_events.x_events_more', { count: hiddenCount })}
          </Typography>
        </Card>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  more: { alignSelf: 'center', marginTop: THEME_SPACING },
  moreText: { paddingVertical: THEME_SPACING, paddingHorizontal: THEME_SPACING_3 },
})
