/*
 * Renders one player as an avatar with a name, an optional line of info and whatever the caller
 * adds beside them. The whole row is a single press area.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CaptainIcon } from '#/club/games/icons/CaptainIcon'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_3 } from '#/ui/theme/spacing'

type Props = {
  playerId: string
  teamId?: string | null
  /**
   * Goes to the avatar only; the text shown in the row is `name`.
   */
  lastName?: string | null
  name: string
  nameColor?: string
  /** Under the name. */
  info?: string | null
  isCaptain?: boolean
  hideAvatar?: boolean
  /**
   * Without it the row is disabled, so a list that is only read simply leaves it out.
   */
  onPress?: () => void
  /** Beside the name, within the row's press area. */
  children?: ReactNode
}

/**
 * Given to both the icon and the avatar, so that the badge and the room kept for it agree.
 */
const badgeSize = 15

/** A player in one of a game's lists. */
export const LegacyPlayerRow = (props: Props) => {
  const { playerId, teamId, lastName, name, nameColor, info, isCaptain, hideAvatar, onPress, children } = props
  return (
    <Touchable useNativeFeedback disabled={!onPress} onPress={onPress} style={[CENTER_ROW, styles.row]}>
      <UserAvatar
        playerId={playerId}
        teamId={teamId}
        name={lastName}
        hideAvatar={hideAvatar}
        badge={isCaptain && <CaptainIcon size={badgeSize} />}
        badgeSize={badgeSize}
      />
      <View style={styles.texts}>
        <Typography bold numberOfLines={2} color={nameColor}>
          {name}
        </Typography>
        {info ? <Typography sub>{info}</Typography> : null}
      </View>
      {children}
    </Touchable>
  )
}

/**
 * The texts take the free width, which pushes `children` to the end of the row. The height is a
 * minimum, so a name on two lines with info below can still grow the row.
 */
const styles = StyleSheet.create({
  row: { flex: 1, gap: THEME_SPACING_2, minHeight: 48, paddingHorizontal: THEME_SPACING_3 },
  texts: { flex: 1 },
})
