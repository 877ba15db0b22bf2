/*
 * Takes the team sheets of a game and shows its players in a card, followed by the coaches. It is
 * the step between the raw sheets and the player list, which expects players already grouped by
 * status.
 */
import { StyleSheet, View } from 'react-native'
import type { GameTeams } from '#/club/games/gameRecords'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GamePlayersList, type GamePlayersListProps } from './GamePlayersList'
import { GameTeamCoaches } from './GameTeamCoaches'
import { groupPlayersByStatus } from './groupPlayers'

/**
 * The omitted props are derived from gameTeams below, so a caller cannot pass teams that
 * contradict the players.
 */
export type GameUsersListProps = Omit<
  GamePlayersListProps,
  'homePlayersMap' | 'awayPlayersMap' | 'homeTeam' | 'awayTeam'
> & {
  gameTeams: GameTeams
  /** Nothing in place of a notice when nobody plays. */
  hideEmpty?: boolean
}

/** The players and coaches of a game to read. */
export const GameUsersList = ({ gameTeams, hideEmpty, ...props }: GameUsersListProps) => {
  const { home, away } = gameTeams
  // One player on either side is enough to go on. Returning here leaves out the coaches too, even
  // if there are some.
  if (!home?.players?.players.length && !away?.players?.players.length)
    return hideEmpty ? null : <EmptyComponent title={translate('game.no_players')} />
  return (
    <View style={styles.cards}>
      <Card>
        <GamePlayersList
          {...props}
          homeTeam={home?.team}
          awayTeam={away?.team}
          homePlayersMap={groupPlayersByStatus(home?.players?.players)}
          awayPlayersMap={groupPlayersByStatus(away?.players?.players)}
        />
      </Card>
      <GameTeamCoaches gameTeams={gameTeams} />
    </View>
  )
}

export default GameUsersList

const styles = StyleSheet.create({ cards: { gap: VIEW_SPACING } })
