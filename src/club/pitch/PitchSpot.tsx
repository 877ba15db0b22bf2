/*
 * Draws one spot of the pitch: a jersey when a player is passed, an empty marker otherwise. Both
 * get the translated position label, the size and the selected and disabled flags. A press takes
 * one of two ways. On an empty spot, or on a filled one while editing, it reports the position
 * with its side and the starter status; on a filled spot outside editing it hands over just the
 * player.
 */
import { memo } from 'react'
import { StyleSheet } from 'react-native'
import type { GamePlayer } from '#/club/games/gameRecords'
import { translateSportPosition } from '#/i18n/labels'
import { type GameSide, PlayerCompositionStatus } from '#/model/enums'
import { useTheme } from '#/ui/theme/useTheme'
import { EmptyPlayerSpot } from './EmptyPlayerSpot'
import { PitchPlayerJersey } from './PitchPlayerJersey'
import { nameTagRoom } from './pitchLayout'
import type { PositionPressInfo } from './positionPressInfo'

/**
 * The memo compares these by identity, so `player` and the handlers must keep their references
 * between renders, or the spot renders again with its parent.
 */
type Props = {
  sportId?: string | null
  side: GameSide
  positionId: string
  player?: GamePlayer
  size: number
  isSelected: boolean
  isEditing?: boolean
  isDisabled?: boolean
  onPressPosition?: (press: PositionPressInfo) => void
  onPressPlayer?: (player: GamePlayer) => void
  onLongPressPlayer?: (player: GamePlayer) => void
}

const Spot = (props: Props) => {
  const { sportId, side, positionId, player, size, isSelected, isEditing, isDisabled } = props
  const { onPressPosition, onPressPlayer, onLongPressPlayer } = props
  const { primary, isDark } = useTheme()
  const positionLabel = translateSportPosition(sportId, positionId)
  const press = () => onPressPosition?.({ player, positionId, side, status: PlayerCompositionStatus.Starter })
  if (!player) {
    return (
      <EmptyPlayerSpot
        maxWidth={size}
        disabled={isDisabled}
        selected={isSelected}
        onPress={press}
        positionLabel={positionLabel}
        style={styles.free}
      />
    )
  }
  // Stays undefined without a handler, so outside editing the jersey gets no `onPress` rather than
  // one that does nothing.
  const pressPlayer = onPressPlayer && (() => onPressPlayer(player))
  return (
    <PitchPlayerJersey
      player={player}
      size={size}
      isCaptain={player.isCaptain}
      avatarBackgroundColor={primary}
      isDarkMode={isDark}
      disabled={isDisabled}
      selected={isSelected}
      onPress={isEditing ? press : pressPlayer}
      onLongPress={isEditing || !onLongPressPlayer ? undefined : () => onLongPressPlayer(player)}
      positionLabel={positionLabel}
    />
  )
}

/** A player or a free position. Memoised, since a selection changes two of two dozen. */
export const PitchSpot = memo(Spot)

const styles = StyleSheet.create({
  // In line with the pictures of the players beside it.
  free: { marginBottom: nameTagRoom },
})
