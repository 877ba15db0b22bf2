import { useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { translate } from '#/i18n/toolkit'
import { formatDate } from '#/model/calendarDates'
import { useAppState } from '#/session/AppStateContext'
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
  const { isActive } = useAppState()
  const [isShown, setIsShown] = useState(false)
  const dismissedDay = useRef<string | null>(null)

  useEffect(() => {
    if (!isActive) return
    const today = formatDate()
    const isOld = lastRefreshDate !== null && formatDate(lastRefreshDate) !== today
    setIsShown(isOld && dismissedDay.current !== today)
  }, [isActive, lastRefreshDate])

  if (!isShown) return null
  const refresh = () => {
    setIsShown(false)
    dismissedDay.current = null
    onRefresh(formatDate())
  }
  const close = () => {
    setIsShown(false)
    dismissedDay.current = formatDate()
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
