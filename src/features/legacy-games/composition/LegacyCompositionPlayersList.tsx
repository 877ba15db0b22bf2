/*
 * Lists the saved composition in sections by status, each under its own heading. Pressing a row
 * stores that player's id, which opens the one shared player modal, and closing the modal clears
 * the id again. Nothing here changes the composition.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translatePlayerCompositionStatus, translateSportPosition, translateUserName } from '#/i18n/labels'
import { PlayerCompositionStatus } from '#/model/enums'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { Typography } from '#/ui/components/Typography'
import { THEME_SPACING, THEME_SPACING_3 } from '#/ui/theme/spacing'
import { GameConvocationPlayerModalAdapter } from '../convocation/GameConvocationPlayerModalAdapter'
import { LegacyPlayerRow } from '../LegacyPlayerRow'
import { type PlayersRepartitions, sortCompositionStarterPlayers } from '../legacyComposition'
import { validatePlayerPitchPosition } from '../lineupPlayerMaps'

/**
 * The starters come from starterPlayers, not from the pitchPlayers that the pitch draws, so a
 * starter without a valid place is still listed.
 */
type Props = { players: PlayersRepartitions; captainId: string | null; sportId: string | null }

const { Starter, Substitute, OffGameSheet, Convened } = PlayerCompositionStatus

/** The saved composition by what the players are in it. */
export const LegacyCompositionPlayersList = ({ players, captainId, sportId }: Props) => {
  // Null means that the modal is closed. One modal serves all rows, so only the id changes from
  // player to player.
  const [selectedPlayerId, setSelectedPlayerId] = useState<string | null>(null)
  // The order of this array is the order on screen. Only the starters are sorted here; the other
  // groups keep the order they arrive in. Empty groups are dropped, so 11 starters, no substitutes
  // and 3 players off the sheet give two sections.
  const sections = [
    { status: Starter, data: sortCompositionStarterPlayers(players.starterPlayers, sportId) },
    { status: Substitute, data: players.subPlayers },
    { status: OffGameSheet, data: players.otherPlayers },
    { status: Convened, data: players.convenePlayers },
  ].filter(({ data }) => data.length > 0)
  if (sections.length === 0) return <EmptyComponent titleProps={{ bold: false }} />
  // The heading is worded for the number of players in its section. A position is shown only for a
  // starter whose position passes validatePlayerPitchPosition for this sport; other rows get no
  // info.
  return (
    <View style={styles.list}>
      {sections.map(({ status, data }) => (
        <View key={status} style={styles.section}>
          <Typography bold role="heading">
            {translatePlayerCompositionStatus(status, data.length)}
          </Typography>
          {data.map((player) => (
            <LegacyPlayerRow
              key={player.playerId}
              playerId={player.playerId}
              teamId={player.teamId}
              lastName={player.userInfo.lastName}
              name={translateUserName(player.userInfo)}
              isCaptain={player.playerId === captainId}
              info={
                status === Starter && validatePlayerPitchPosition(player, sportId)
                  ? translateSportPosition(sportId, player.positionId, player.positionGroupId)
                  : null
              }
              onPress={() => setSelectedPlayerId(player.playerId)}
            />
          ))}
        </View>
      ))}
      <GameConvocationPlayerModalAdapter
        hidePositionGroup
        showPlayerModal={Boolean(selectedPlayerId)}
        selectedPlayerId={selectedPlayerId}
        sportId={sportId}
        onCloseModal={() => setSelectedPlayerId(null)}
      />
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: THEME_SPACING_3 }, section: { gap: THEME_SPACING } })
