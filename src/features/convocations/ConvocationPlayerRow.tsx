/*
 * Renders a player as a row with a pressable person part and a control at its end, either a
 * checkbox or a bin. Both parts call the same toggle, which reports the player's id to the caller.
 * The row keeps no state of its own: the box changes only once the parent passes a new
 * `isSelected`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { TeamSeasonPlayer } from '#/features/players/PlayersContext'
import { PlayerStatusBadge } from '#/features/players/status/PlayerStatusBadge'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { Checkbox } from '#/ui/components/Checkbox'
import { IconButton } from '#/ui/components/IconButton'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2, THEME_SPACING_4 } from '#/ui/theme/spacing'

export type ConvocationPlayerRowProps = {
  player: TeamSeasonPlayer
  /**
   * Has no effect with `onlyRemovable`, where no box is drawn.
   */
  isSelected: boolean
  /** A bin in place of the box. */
  onlyRemovable?: boolean
  /** Only the box or the bin reacts to a press. */
  disableAllLinePressable?: boolean
  /**
   * Receives the id alone, whether the press selects, deselects or removes, so the caller must
   * decide from its own selection.
   */
  onToggleSelectPlayer: (playerId: string) => void
  teamId?: string | null
  /** The line under the name. */
  renderPlayerSubInfo?: (player: TeamSeasonPlayer) => ReactNode
}

/**
 * Shared by the checkbox and the view around it, so that the two stay the same size.
 */
const boxSize = 18
const badgeSize = 10
/**
 * Extends the touch area of the small bin. It reaches less far to the left, where the pressable
 * person part lies.
 */
const binTouchArea = { top: 30, right: 30, bottom: 30, left: 20 }

export const ConvocationPlayerRow = (props: ConvocationPlayerRowProps) => {
  const { player, isSelected, onlyRemovable, disableAllLinePressable, teamId, renderPlayerSubInfo } = props
  // Also labels the control at the end, so a screen reader says whose box or bin it is.
  const name = translatePlayer(player, true)
  // Ignores the new value that the checkbox reports, which lets the line, the box and the bin
  // share it.
  const toggle = () => props.onToggleSelectPlayer(player.playerId)
  return (
    <View style={[CENTER_ROW, styles.row]}>
      {/* Screen readers and keyboards find the button at the end alone. */}
      <Touchable
        role="none"
        accessible={false}
        focusable={false}
        disabled={disableAllLinePressable}
        onPress={toggle}
        style={[CENTER_ROW, styles.person]}
      >
        <UserAvatar
          playerId={player.playerId}
          teamId={teamId}
          name={player.lastName}
          hideAvatar={!player.hasProfilePicture}
        />
        <View style={styles.texts}>
          <Typography bold numberOfLines={2}>
            {name}
          </Typography>
          {renderPlayerSubInfo?.(player)}
        </View>
        <PlayerStatusBadge status={player.status} showLabel size={badgeSize} />
      </Touchable>
      {onlyRemovable ? (
        <IconButton
          isSmall
          variant="ghost"
          iconName="delete-outline"
          accessibilityLabel={`${translate('remove')}, ${name}`}
          buttonProps={{ hitSlop: binTouchArea }}
          onPress={toggle}
        />
      ) : (
        <View style={styles.box}>
          <Checkbox size={boxSize} checked={isSelected} onValueChange={toggle} accessibilityLabel={name} />
        </View>
      )}
    </View>
  )
}

/**
 * The person part takes the free width and its texts take what is left inside, so long names wrap
 * before they push the badge or the end control out.
 */
const styles = StyleSheet.create({
  row: { gap: THEME_SPACING_2, paddingHorizontal: THEME_SPACING_4 },
  person: { flex: 1, gap: THEME_SPACING_2, minHeight: 48 },
  texts: { flex: 1 },
  box: { width: boxSize, height: boxSize },
})
