/*
 * Draws a player's row: avatar and name in one pressable area, with the scouting status beside it.
 * The label is worked out once and serves as the avatar's name, the visible text and the second
 * argument of both press callbacks, so a caller gets the name just as it is shown. The status
 * stands outside the pressable area because it has presses of its own.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { UserInfo } from '#/club/people/personRecords'
import { translatePlayer } from '#/i18n/labels'
import { Card } from '#/ui/components/Card'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { ScoutingPlayerStatus } from '../status/ScoutingPlayerStatus'

type Press = (userId: string, label: string) => void

type Props = {
  user: UserInfo & { nickName?: string | null }
  pictureUrl?: string | null
  style?: StyleProp<ViewStyle>
  paperBackground?: boolean
  displayNickName?: boolean
  onPressUser?: Press
  onLongPressUser?: Press
}

/** Around each row of a list. */
export const USER_STATUS_SPACING = { marginBottom: VIEW_SPACING, marginHorizontal: VIEW_SPACING }

/** A scouted player on one line. */
export const ScoutingUserLightWithStatus = ({
  user,
  pictureUrl,
  style,
  paperBackground,
  displayNickName,
  ...props
}: Props) => {
  const { onPressUser, onLongPressUser } = props
  const label = translatePlayer(user, displayNickName)
  // Only the surface differs: both frames get the same row layout and the caller's style last.
  const Frame = paperBackground ? Card : View
  return (
    <Frame style={[CENTER_ROW, styles.row, style]}>
      <Touchable
        style={[CENTER_ROW, styles.player]}
        onPress={() => onPressUser?.(user.id, label)}
        onLongPress={onLongPressUser && (() => onLongPressUser(user.id, label))}
      >
        <UserAvatar userId={user.id} avatarUrl={pictureUrl} name={label} avatarProps={{ size: 'sm' }} />
        <Typography numberOfLines={2} style={styles.name}>
          {label}
        </Typography>
      </Touchable>
      <ScoutingPlayerStatus isSmall userId={user.id} />
    </Frame>
  )
}

/**
 * The player area takes the free width and the name may shrink inside it, so a long name wraps and
 * doesn't push the status out.
 */
const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2 },
  player: { flex: 1, gap: THEME_SPACING_2 },
  name: { flexShrink: 1 },
})
