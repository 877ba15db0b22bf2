/*
 * Draws one player as a row with avatar, title, optional badge and subtitle, for the editor as
 * well as the reading lists. The row can be mirrored so that two teams face each other. Handlers
 * receive the player, so a parent can hand the same function to all rows, which is what lets the
 * memo skip unchanged ones.
 */
import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { GamePlayer } from '#/club/games/gameRecords'
import { translatePlayer } from '#/i18n/labels'
import { DimmingTouchable } from '#/ui/components/DimmingTouchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import { GamePlayerAvatar } from './GamePlayerAvatar'
import { getPlayerTitle } from './playerTexts'

type Props = {
  player: GamePlayer
  /**
   * Null or an empty text leaves the line out altogether.
   */
  subtitle?: string | null
  /** The away side beside the home side. */
  isMirrored?: boolean
  /**
   * Shown by the colour of the name alone.
   */
  isSelected?: boolean
  /** Follows the name. */
  badge?: ReactNode
  disabled?: boolean
  /**
   * A row with neither this nor onLongPress is not pressable.
   */
  onPress?: (player: GamePlayer) => void
  onLongPress?: (player: GamePlayer) => void
}

/**
 * Handlers are wrapped in here, below the memo, so these new functions never count as changed
 * props of the row.
 */
const Row = ({ player, subtitle, isMirrored, isSelected, badge, ...props }: Props) => {
  const { userInfo } = player.participant
  const { disabled, onPress, onLongPress } = props
  // Mirroring needs both parts: the reversed direction moves the avatar to the right edge, and
  // this aligns the texts with it.
  const textAlign = isMirrored ? 'right' : 'left'
  return (
    // Stays the same view when it is disabled for a moment: the pictures need not load again.
    <DimmingTouchable
      disabled={disabled || (!onPress && !onLongPress)}
      onPress={onPress && (() => onPress(player))}
      onLongPress={onLongPress && (() => onLongPress(player))}
      style={[styles.row, isMirrored && styles.mirrored]}
    >
      <GamePlayerAvatar
        player={player}
        userId={userInfo.id}
        name={translatePlayer(userInfo, true, true)}
        shirtNumber={player.shirtNumber}
        avatarProps={{ size: 'xs' }}
      />
      <View style={styles.texts}>
        <View style={[styles.title, isMirrored && styles.mirrored]}>
          <Typography
            numberOfLines={2}
            textAlign={textAlign}
            color={isSelected ? 'primary' : undefined}
            style={styles.name}
          >
            {getPlayerTitle(player, isMirrored)}
          </Typography>
          {badge}
        </View>
        {subtitle ? (
          <Typography sub textAlign={textAlign}>
            {subtitle}
          </Typography>
        ) : null}
      </View>
    </DimmingTouchable>
  )
}

/** A player in a list of both teams. Memoised, since a change concerns one or two of fifty. */
export const GamePlayerRow = memo(Row)

/**
 * The texts take the width beside the avatar. A long name shrinks within the title, which leaves
 * room for the badge after it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING_2, minHeight: 44 },
  mirrored: { flexDirection: 'row-reverse' },
  texts: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: THEME_SPACING },
  name: { flexShrink: 1 },
})
