/*
 * Lays out the players tab: the header, the squad as a table or a grid, the two panels and, for
 * those who may create players, a button to do so. The squad and its competitions come from the
 * team's store; the filters, the display options and the search text come from the props. On each
 * render the statistics are computed and the squad is narrowed, and both results go to the chosen
 * layout.
 */
import { StyleSheet, View } from 'react-native'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { translate, translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { SpeedDial } from '#/ui/components/SpeedDial'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { useScoutingTeam } from '../ScoutingTeamContext'
import { computeAccountPlayersMapStatistics } from '../squads'
import { ScoutingTeamPlayersDisplayOptions } from './ScoutingTeamPlayersDisplayOptions'
import { ScoutingTeamPlayersFilters } from './ScoutingTeamPlayersFilters'
import { ScoutingTeamPlayersGrid } from './ScoutingTeamPlayersGrid'
import { ScoutingTeamPlayersHeader } from './ScoutingTeamPlayersHeader'
import { ScoutingTeamPlayersTable } from './ScoutingTeamPlayersTable'
import type { TeamPlayersTab } from './teamPlayerStore'
import { filterAccountTeamPlayers, retrieveStatsCompetitionIds } from './teamPlayers'

export const ScoutingTeamPlayersView = (
  props: TeamPlayersTab & {
    /**
     * The grid receives these two with the rest of the props; the table is given neither.
     */
    refreshing: boolean
    onRefresh: () => void
  },
) => {
  const { filters, displayOptions, searchValue } = props
  const { featureAccess } = useSdk()
  const countries = useScouting(({ countriesMap }) => countriesMap)
  const { players, competitions, onPressPlayer, onPressCreatePlayer, onPressCreateMultiPlayer } = useScoutingTeam(
    (store) => ({
      players: store.players,
      competitions: store.seasonClubTeamCompetitions,
      onPressPlayer: store.onPressPlayer,
      onPressCreatePlayer: store.onPressCreatePlayer,
      onPressCreateMultiPlayer: store.onPressCreateMultiPlayer,
    }),
  )
  // Computed for the whole squad and not just for the players shown: a search or a position
  // changes who is listed, but not the sums.
  const statisticsMap = computeAccountPlayersMapStatistics(players, retrieveStatsCompetitionIds(competitions, filters))
  const shownPlayers = filterAccountTeamPlayers(players, filters, searchValue)
  const canCreate = featureAccess.feature.scouting && featureAccess.scouting.actions.create_player

  const renderPlayers = () => {
    // Tested before the layout is chosen, so that an empty list gives a message in place of a
    // table with nothing but headers.
    if (shownPlayers.length === 0) {
      // The unfiltered squad decides the reason: 20 players of whom none fits the search means
      // that the filters match nobody, while a team without players has none whatever the filters
      // are.
      const reason = players.length === 0 ? 'player.no_players_found_team' : 'player.no_players_match_filters'
      return <EmptyComponent title={translateScouting(reason)} style={styles.empty} />
    }
    if (displayOptions.viewType === 'table') {
      return (
        <ScoutingTeamPlayersTable
          {...{ displayOptions, statisticsMap, countries, onPressPlayer }}
          players={shownPlayers}
        />
      )
    }
    return <ScoutingTeamPlayersGrid {...props} players={shownPlayers} statisticsMap={statisticsMap} />
  }
  // The two panels are rendered whatever the list shows, so the filters can still be loosened when
  // nobody matches them.
  return (
    <View style={styles.body}>
      <ScoutingTeamPlayersHeader {...props} />
      {renderPlayers()}
      <ScoutingTeamPlayersFilters {...props} />
      <ScoutingTeamPlayersDisplayOptions {...props} />
      {canCreate && (
        <SpeedDial
          iconName="account-plus-outline"
          options={[
            {
              id: 'create-one-player',
              text: translateScouting('player-management.create_player'),
              iconName: 'account-plus',
              action: onPressCreatePlayer,
            },
            {
              id: 'create-multi-players',
              text: translate('create_players.create_multi_players'),
              iconName: 'account-multiple-plus',
              action: onPressCreateMultiPlayer,
            },
          ]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ body: { flex: 1 }, empty: { margin: VIEW_SPACING } })
