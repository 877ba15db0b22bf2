/*
 * Draws one player as a row with avatar, name, an optional extra line and status, ending in a box
 * or a bin. It keeps no selection itself: a press reports the player's id, and the owner answers
 * with a new `isSelected`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { PlayerStatusBadge } from '#/club/players/PlayerStatusBadge'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translatePlayer } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { CheckboxRow } from '#/ui/components/CheckboxRow'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { UserAvatar } from '#/ui/components/UserAvatar'

export type ConvocationPlayerRowProps = {
  player: TeamSeasonPlayer
  isSelected: boolean
  /** A bin in place of the box. */
  onlyRemovable?: boolean
  /** Only the box or the bin reacts to a press. */
  disableAllLinePressable?: boolean
  /**
   * Also called by the bin, so the owner decides whether a press toggles or removes.
   */
  onToggleSelectPlayer: (playerId: string) => void
  teamId?: string | null
  /** The line under the name. */
  renderPlayerSubInfo?: (player: TeamSeasonPlayer) => ReactNode
}

const badgeSize = 10
/**
 * Widens the small bin's touch area, a little less on the left, where the rest of the row lies.
 */
const binTouchArea = { top: 30, right: 30, bottom: 30, left: 20 }

export const ConvocationPlayerRow = ({
  player,
  isSelected,
  onlyRemovable,
  disableAllLinePressable,
  onToggleSelectPlayer,
  teamId,
  renderPlayerSubInfo,
}: ConvocationPlayerRowProps) => {
  // The last name comes first, as in "Adams Kim", which matches a list sorted by last name. The
  // same text labels the row and the bin, so that screen readers can tell one bin from another.
  const name = translatePlayer(player, true)
  // Shared by the whole line and the bin; `disabledLine` is what leaves the press to the bin or
  // box alone.
  const toggle = () => onToggleSelectPlayer(player.playerId)
  return (
    <CheckboxRow
      label={name}
      isChecked={isSelected}
      onToggle={toggle}
      disabledLine={disableAllLinePressable}
      renderEnd={
        onlyRemovable && (
          <IconButton
            isSmall
            variant="ghost"
            iconName="delete-outline"
            accessibilityLabel={`${translate('remove')}, ${name}`}
            buttonProps={{ hitSlop: binTouchArea }}
            onPress={toggle}
          />
        )
      }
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
    </CheckboxRow>
  )
}

const styles = StyleSheet.create({ texts: { flex: 1 } })
