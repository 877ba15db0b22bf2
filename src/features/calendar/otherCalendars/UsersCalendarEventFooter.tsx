/*
 * Shows under a calendar event the people in whose calendars it stands. A strip of avatars opens a
 * slide with one row per person; pressing a row closes the slide and hands that person to the
 * parent. The checks for what is drawn come from the same module that computes the footer's
 * height, so the two have to change together.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { UserCalendarItem } from '#/club/calendar/calendarRecords'
import { UserCalendarEventFooterScoutEvent } from '#/club/calendar/card/UserCalendarEventFooterScoutEvent'
import { Slide } from '#/ui/components/Slide'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { getCalendarUserName, UserAvatarStrip } from './UserAvatarStrip'
import type { CalendarUser } from './usersCalendarStore'
import { hasAssignmentFooter, hasUsersCalendarEventFooter } from './usersFooterHeight'

type Props = {
  /** In whose calendars the event stands; ids may come twice. */
  userIds: string[]
  usersMap: Record<string, CalendarUser | undefined>
  onPressUser?: (user: CalendarUser) => void
  event: Pick<UserCalendarItem, 'event'>
}

/** Whom an event concerns. */
export const UsersCalendarEventFooter = ({ userIds: givenIds, usersMap, onPressUser, event }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  // Stands after useState because React needs the same hooks to run in every render, also when
  // there is nothing to show.
  if (!hasUsersCalendarEventFooter(event)) return null
  // Repeated ids would give two rows the same React key. ['ann', 'ann', 'bob'] becomes ['ann',
  // 'bob'], and names follows the same indexes.
  const userIds = [...new Set(givenIds)]
  const names = userIds.map((userId) => getCalendarUserName(userId, usersMap))
  const close = () => setIsOpen(false)
  return (
    <View>
      {hasAssignmentFooter(event, userIds) && <UserCalendarEventFooterScoutEvent event={event.event} />}
      <Touchable onPress={() => setIsOpen(true)} aria-label={names.join(', ')} style={styles.strip}>
        <UserAvatarStrip userIds={userIds} usersMap={usersMap} />
      </Touchable>
      <Slide isOpen={isOpen} onClose={close}>
        {userIds.map((userId, index) => {
          // Undefined for an id that is not in the map: the row still stands there, but cannot be
          // pressed.
          const user = usersMap[userId]
          return (
            <Touchable
              key={userId}
              disabled={!onPressUser || !user}
              onPress={() => {
                close()
                if (user) onPressUser?.(user)
              }}
              style={[CENTER_ROW, styles.user]}
            >
              <UserAvatar userId={userId} name={names[index]} />
              <Typography flex={1}>{names[index]}</Typography>
            </Touchable>
          )
        })}
      </Slide>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { marginTop: THEME_SPACING_2 },
  user: { gap: THEME_SPACING_2, minHeight: 44 },
})
