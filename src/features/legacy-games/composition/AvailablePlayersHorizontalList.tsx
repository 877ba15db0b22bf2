/*
 * Draws one labelled row of players who share a status beside the pitch, with their number in the
 * heading. Pressing the add place or a jersey opens the parent's player chooser through
 * onShowPitchPlayerModal, and a long press on a jersey calls onRemovePlayer. The row keeps no
 * state, so a change shows up only when the parent passes a new players list.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { PlayerCompositionStatus } from '#/model/enums'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_2 } from '#/ui/theme/spacing'
import type { LegacyLineupPlayer } from '../legacyComposition'
import { LegacyEmptyPlayerSpot } from './LegacyEmptyPlayerSpot'
import type { PitchSpotData } from './lineupRules'
import { PlayerJersey } from './PlayerJersey'

type Props = {
  title: string
  /**
   * Goes into each spot opened from this row. Spots on the pitch carry a positionId instead.
   */
  status: PlayerCompositionStatus
  players: LegacyLineupPlayer[]
  captainId: string | null
  sportId: string | null
  isLoading: boolean
  onRemovePlayer: (player: LegacyLineupPlayer) => void
  onShowPitchPlayerModal: (spot: PitchSpotData) => void
}

/** Players beside the pitch. The first place adds one. */
export const AvailablePlayersHorizontalList = (props: Props) => {
  const { title, status, players, captainId, sportId, isLoading } = props
  // The add place stands outside the ScrollView, so it stays in view however far the jerseys are
  // scrolled. Its spot has no pitchPlayer, while a jersey's spot names the player already there.
  return (
    <View style={styles.block}>
      <Typography bold role="heading">
        {`${title} (${players.length})`}
      </Typography>
      <View style={styles.row}>
        <Touchable
          accessibilityLabel={`${title}, ${translate('create_players.add_player')}`}
          disabled={isLoading}
          onPress={() => props.onShowPitchPlayerModal({ status })}
          style={styles.place}
        >
          <LegacyEmptyPlayerSpot />
        </Touchable>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.players}>
          {players.map((player) => (
            <View key={player.playerId} style={styles.place}>
              <PlayerJersey
                player={player}
                sportId={sportId}
                isCaptain={player.playerId === captainId}
                disabled={isLoading}
                onPress={() => props.onShowPitchPlayerModal({ pitchPlayer: player, status })}
                onLongPress={() => props.onRemovePlayer(player)}
              />
            </View>
          ))}
        </ScrollView>
      </View>
    </View>
  )
}

/**
 * The add place and the jerseys share the 60 wide place style, which keeps the row evenly spaced.
 */
const styles = StyleSheet.create({
  block: { gap: THEME_SPACING_2 },
  row: { flexDirection: 'row', gap: THEME_SPACING },
  players: { gap: THEME_SPACING },
  place: { width: 60, minHeight: 70, alignItems: 'center' },
})
