/*
 * Draws one called-up player with a button that removes him. The player record supplies the name
 * and picture flag, while the lineup entry supplies the team, position group and status. Pressing
 * the row asks the parent to open the dialog, and pressing the bin asks it to remove the player;
 * the row keeps no state.
 */
import { StyleSheet, View } from 'react-native'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { translatePlayer, translatePlayerCompositionStatus, translateSportPositionGroup } from '#/i18n/labels'
import { translate } from '#/i18n/toolkit'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { CENTER_ROW } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { LegacyPlayerRow } from '../LegacyPlayerRow'
import type { LegacyLineupPlayer } from '../legacyComposition'
import { validatePlayerPositionGroup } from '../lineupPlayerMaps'

type Props = {
  player: TeamSeasonPlayer
  lineupPlayer: LegacyLineupPlayer
  sportId: string | null
  isCaptain: boolean
  onRemovePlayer: (playerId: string) => void
  onShowEditionModal: (playerId: string) => void
}

/** A player who is called up. */
export const GameSelectedPlayerRow = ({ player, lineupPlayer, sportId, isCaptain, ...props }: Props) => {
  const { playerId, lastName, hasProfilePicture } = player
  const { positionGroupId, status, teamId } = lineupPlayer
  // The same text is used for the row and in the bin's label, so a screen reader tells whom the
  // button removes.
  const name = translatePlayer(player, true)
  return (
    <View style={[CENTER_ROW, styles.row]}>
      <LegacyPlayerRow
        playerId={playerId}
        teamId={teamId}
        lastName={lastName}
        name={name}
        isCaptain={isCaptain}
        hideAvatar={!hasProfilePicture}
        info={
          validatePlayerPositionGroup(positionGroupId, sportId)
            ? translateSportPositionGroup(sportId, positionGroupId)
            : null
        }
        onPress={() => props.onShowEditionModal(playerId)}
      >
        {status && <Typography sub>{translatePlayerCompositionStatus(status)}</Typography>}
      </LegacyPlayerRow>
      <IconButton
        isSmall
        variant="ghost"
        iconName="delete-outline"
        accessibilityLabel={`${translate('remove')}, ${name}`}
        buttonProps={{ hitSlop: binTouchArea }}
        onPress={() => props.onRemovePlayer(playerId)}
      />
    </View>
  )
}

/**
 * Enlarges the small bin's touch area by 30 on three sides but only by 20 on the left, where the
 * pressable row lies. A larger left value would take more presses away from opening the dialog.
 */
const binTouchArea = { top: 30, right: 30, bottom: 30, left: 20 }

const styles = StyleSheet.create({ row: { paddingRight: THEME_SPACING_2 } })
