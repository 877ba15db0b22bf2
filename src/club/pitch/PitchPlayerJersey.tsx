/*
 * Draws a player as a round picture with a name tag below it. One width, settled first, drives the
 * picture, the overlay, the touch margin and the least width of the tag, so they stay in
 * proportion. To a screen reader the whole is a single element whose label joins name, position
 * and captaincy, and whose role becomes an image when it cannot be pressed.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GamePlayer } from '#/club/games/gameRecords'
import { CaptainIcon } from '#/club/games/icons/CaptainIcon'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { DimmingTouchable } from '#/ui/components/DimmingTouchable'
import { Typography } from '#/ui/components/Typography'
import { getTouchMargin } from '#/ui/components/touchArea'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { useTheme } from '#/ui/theme/useTheme'
import { getPitchColors } from './pitchColors'

export type PitchPlayerJerseyProps = {
  player: GamePlayer
  /** The wanted diameter of the picture, which is never larger than 50. */
  size?: number
  isCaptain?: boolean
  /** Behind a number or an initial. */
  avatarBackgroundColor?: string
  isDarkMode?: boolean
  selected?: boolean
  disabled?: boolean
  /** Without it there is no long press either. */
  onPress?: () => void
  onLongPress?: () => void
  /**
   * Covers the picture and is clipped to its circle.
   */
  avatarOverlay?: ReactNode
  /** Read out after the player's name. */
  positionLabel?: string | null
}

/**
 * Also the diameter when no size is given.
 */
export const largestSpot = 50
const badgeSize = 15
/** The name tag has to fit into the room under the picture. */
const largestFontScale = 1.2

export const PitchPlayerJersey = ({
  player,
  size,
  isCaptain,
  avatarBackgroundColor,
  isDarkMode = false,
  selected,
  disabled,
  onPress,
  onLongPress,
  avatarOverlay,
  positionLabel,
}: PitchPlayerJerseyProps) => {
  const { readable } = useTheme()
  const { userInfo } = player.participant
  // A size of 0 counts as not given: 0 yields 50, 36 stays 36 and 80 is cut to 50.
  const width = Math.min(size || largestSpot, largestSpot)
  const colors = getPitchColors(isDarkMode)
  // Picture and tag share this colour, so a selection shows on both.
  const ringColor = selected ? readable.primary : colors.edge
  // A missing handler and the disabled state are treated alike: no press and no selected state to
  // read out.
  const canPress = Boolean(onPress) && !disabled
  // Used in one of two places. Without an overlay it is the avatar's own badge; with one it moves
  // to a layer above, as the overlay would otherwise cover it.
  const captainBadge = isCaptain && (
    <CaptainIcon size={badgeSize} style={[styles.badgeEdge, { borderColor: colors.edge }]} />
  )
  // Absent parts are filtered out before joining, so no stray commas are read. A captain gives
  // 'Kim Sand, Left defender, Captain', and a player without position or captaincy just the name.
  const label = [translatePlayer(userInfo, true, true), positionLabel, isCaptain && translate('game.captain')]
  return (
    // Stays the same view when it is disabled for a moment: the picture need not load again.
    <DimmingTouchable
      style={styles.jersey}
      disabled={!canPress}
      onPress={onPress}
      onLongPress={onLongPress}
      hitSlop={{ left: getTouchMargin(width), right: getTouchMargin(width) }}
      role={canPress ? undefined : 'img'}
      accessible
      aria-label={label.filter(Boolean).join(', ')}
      aria-selected={canPress ? selected : undefined}
    >
      <UserAvatar
        userId={userInfo.id}
        teamId={player.teamId}
        avatarSize={Math.round(width * 2)}
        shirtNumber={player.shirtNumber}
        name={userInfo.lastName}
        borderWidth={1}
        borderColor={ringColor}
        badge={avatarOverlay ? null : captainBadge}
        badgeSize={badgeSize}
        avatarProps={{ size: width, bgColor: avatarBackgroundColor }}
      />
      {avatarOverlay ? (
        <View style={[styles.above, { width, height: width }]}>
          <View style={[styles.overlay, { borderRadius: width / 2 }]}>{avatarOverlay}</View>
          {captainBadge && <View style={styles.badge}>{captainBadge}</View>}
        </View>
      ) : null}
      <Typography
        sub
        numberOfLines={1}
        textAlign="center"
        color={colors.text}
        maxFontSizeMultiplier={largestFontScale}
        style={[styles.name, { minWidth: width, backgroundColor: colors.surface, borderColor: ringColor }]}
      >
        {translatePlayer(userInfo, true, false, true)}
      </Typography>
    </DimmingTouchable>
  )
}

/**
 * The limits of 100% hold the jersey and its tag within the cell, so a long name is cut instead of
 * reaching over a neighbour. The badge sits outside the clipped overlay, where the round edge
 * cannot cut it off.
 */
const styles = StyleSheet.create({
  jersey: { alignItems: 'center', maxWidth: '100%' },
  above: { position: 'absolute', top: 0 },
  overlay: { flex: 1, overflow: 'hidden' },
  badge: { position: 'absolute', right: 0, bottom: 0 },
  // Told from a red picture.
  badgeEdge: { borderWidth: 1 },
  name: { maxWidth: '100%', marginTop: 1, paddingHorizontal: 4, borderWidth: 1, borderRadius: 9, overflow: 'hidden' },
})
