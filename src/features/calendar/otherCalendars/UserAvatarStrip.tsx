/*
 * Fills one line with avatars according to the width at hand. Measure supplies the width,
 * countPlaces turns it into a number of places, and Avatars draws that many people followed by a
 * count of the rest.
 */
import { StyleSheet, View } from 'react-native'
import { translateUserName, type UserNames } from '#/i18n/labels'
import { Measure } from '#/ui/components/Measure'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { getContrastColor } from '#/ui/theme/colors'
import { CENTER_ROW } from '#/ui/theme/layout'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * An entry may be undefined, since an id can be selected while its user is not in the map.
 */
export type CalendarUserMap = Readonly<Record<string, (UserNames & { id: string }) | undefined>>

/**
 * Size and gap feed both the styles and the calculation of places. A value changed in only one of
 * them would make the line overflow or end early.
 */
const avatarSize = 30
const gap = 4

/**
 * Shows a question mark for an id without a user instead of failing.
 */
export const getCalendarUserName = (userId: string, usersMap: CalendarUserMap) =>
  usersMap[userId] ? translateUserName(usersMap[userId]) : '?'

/** One place is kept for the number of those who find none. */
const countPlaces = (width: number | null | undefined) => Math.max(1, Math.floor((width ?? 0) / (avatarSize + gap)) - 1)

type Props = { userIds: string[]; usersMap: CalendarUserMap }

/** As many people as fit into one line, and how many more there are. */
export const UserAvatarStrip = ({ userIds, usersMap }: Props) => (
  <Measure hideBeforeLayout style={styles.strip}>
    {({ width }) => <Avatars userIds={userIds} usersMap={usersMap} places={countPlaces(width)} />}
  </Measure>
)

/**
 * A width of 200 holds floor(200 / 34) = 5 circles, of which one is reserved, so places is 4. Ten
 * people then give four avatars and "+6", and four people give no number. An unknown or very small
 * width still leaves one place.
 */
const Avatars = ({ userIds, usersMap, places }: Props & { places: number }) => {
  const { background } = useTheme()
  // Zero or negative when everyone fits, hence the check before the number is drawn.
  const othersCount = userIds.length - places
  return (
    <View style={[CENTER_ROW, styles.avatars]}>
      {userIds.slice(0, places).map((userId) => (
        <UserAvatar
          key={userId}
          userId={userId}
          name={getCalendarUserName(userId, usersMap)}
          avatarProps={{ size: avatarSize }}
        />
      ))}
      {othersCount > 0 && (
        <View style={[styles.others, { backgroundColor: background.default }]}>
          <Typography fontSize="xs" color={getContrastColor(background.default)}>
            +{othersCount}
          </Typography>
        </View>
      )}
    </View>
  )
}

/**
 * The minimum height holds the line open before it is measured. Hiding the overflow covers widths
 * too small for the one guaranteed avatar and the number.
 */
const styles = StyleSheet.create({
  strip: { flex: 1, minHeight: avatarSize, overflow: 'hidden' },
  avatars: { gap },
  others: {
    width: avatarSize,
    height: avatarSize,
    borderRadius: avatarSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
