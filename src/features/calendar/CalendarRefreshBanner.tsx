/*
 * Shows a banner when the calendar was last loaded on another day than today, and reloads it on
 * request. The load date comes from the calendar context, the answer from local state, so closing
 * the banner changes nothing outside it.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { translate } from '#/i18n/toolkit'
import { formatDate } from '#/model/calendarDates'
import { useToday } from '#/session/useToday'
import { Card } from '#/ui/components/Card'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'

/** Offers to load anew what is of an earlier day. */
export const CalendarRefreshBanner = () => {
  const { lastRefreshDate, onRefresh } = useUserCalendar(({ lastRefreshDate, onRefresh }) => ({
    lastRefreshDate,
    onRefresh,
  }))
  const today = useToday()
  const [answeredDay, setAnsweredDay] = useState<string | null>(null)
  // The answer holds for one day: events loaded on the 19th bring up the banner on the 20th,
  // closing it hides it until the 21st. A null date means that there is no load to compare with.
  if (lastRefreshDate === null || formatDate(lastRefreshDate) === today || answeredDay === today) return null

  const close = () => setAnsweredDay(today)
  // Closing comes first, so the banner goes at once and doesn't wait for the load.
  const refresh = () => {
    close()
    onRefresh(today)
  }
  return (
    <Card disabledBackground disabledPadding style={styles.row}>
      <Touchable onPress={refresh} style={styles.text}>
        <Typography fontSize="xs">{translate('calendar_refresh_message')}</Typography>
      </Touchable>
      <IconButton
        iconName="autorenew"
        variant="ghost"
        size="sm"
        onPress={refresh}
        accessibilityLabel={translate('reload_page')}
      />
      <IconButton iconName="close" variant="ghost" size="sm" onPress={close} />
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingRight: 4, paddingVertical: 4 },
  text: { flex: 1 },
})
