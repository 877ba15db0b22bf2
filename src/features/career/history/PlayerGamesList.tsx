/*
 * Resolves the teams and competition of each game and draws the rows, as a virtual list in the
 * full view or as a plain column in a widget. Both forms share the same row renderer and the same
 * empty state.
 */
import { StyleSheet, View } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { VirtualList } from '#/ui/components/VirtualList'
import { FLEX1 } from '#/ui/theme/layout'
import { THEME_SPACING, VIEW_SPACING } from '#/ui/theme/spacing'
import { type CareerCompetition, type CareerGame, type CareerTeam, getCompetitionKey } from '../careerRecords'
import type { GamesHistoryNavigation } from './gameCardActions'
import { PlayerGamesHistoryRow } from './PlayerGamesHistoryRow'

type Props = {
  games: CareerGame[]
  teams: CareerTeam[]
  competitions: CareerCompetition[]
  navigation: GamesHistoryNavigation
  isWidget: boolean
  onRefresh: () => Promise<unknown>
}

/** Stands for all teams that nobody has entered. */
const ghostTeamId = 'ghost-team'

export const PlayerGamesList = ({ games, teams, competitions, navigation, isWidget, onRefresh }: Props) => {
  // Called before the widget branch because hooks must run in the same order on each render,
  // though the widget does not use the result.
  const [refreshing, refresh] = useRefreshControl(onRefresh)
  // With the ghost team left out, a game that refers to it finds no team. Its row then uses the
  // name written in the game and has no team to open.
  const teamsById = new Map(teams.filter(({ teamId }) => teamId !== ghostTeamId).map((team) => [team.teamId, team]))
  // A competition without any id is stored under null. Games without one look up an empty string,
  // which a Map keeps apart from null, so the two are not paired by accident.
  const competitionsByKey = new Map(competitions.map((competition) => [getCompetitionKey(competition), competition]))
  const renderGame = (game: CareerGame) => (
    <PlayerGamesHistoryRow
      key={game.id}
      game={game}
      competition={competitionsByKey.get(getCompetitionKey(game) ?? '')}
      homeTeam={teamsById.get(game.homeTeamId ?? '')}
      awayTeam={teamsById.get(game.awayTeamId ?? '')}
      navigation={navigation}
      isWidget={isWidget}
    />
  )
  const empty = (
    <EmptyComponent title={translateScouting('player.no_history_found')} style={isWidget && styles.square} />
  )
  // Renders its games at once, without virtualization or pull to refresh, so the caller should
  // keep the list short.
  if (isWidget) return <View style={styles.widget}>{games.length > 0 ? games.map(renderGame) : empty}</View>
  return (
    <VirtualList
      data={games}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderGame(item)}
      ListEmptyComponent={empty}
      refreshing={refreshing}
      onRefresh={refresh}
      style={FLEX1}
      contentContainerStyle={styles.list}
    />
  )
}

const styles = StyleSheet.create({
  list: { gap: VIEW_SPACING, paddingBottom: VIEW_SPACING },
  widget: { gap: THEME_SPACING },
  square: { borderRadius: 0 },
})
