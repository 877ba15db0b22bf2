/*
 * Adapts one career game to the general game row: names, score, competition, card actions and a
 * footer with the player's statistics. Which parts can be pressed depends on the callbacks in the
 * navigation object and, for teams, on the game's version as well.
 */
import { StyleSheet } from 'react-native'
import { GameRow } from '#/club/games/GameRow'
import { PlayerCareerGameVersion } from '#/model/enums'
import { type CareerCompetition, type CareerGame, type CareerTeam, getCompetitionKey } from '../careerRecords'
import { type GamesHistoryNavigation, getGameCardActions } from './gameCardActions'
import { PlayerGamesHistoryRowStats } from './PlayerGamesHistoryRowStats'

type Props = {
  game: CareerGame
  /**
   * Undefined when the career does not list it; the row then gets neither a competition nor a
   * handler for it.
   */
  competition?: CareerCompetition
  homeTeam?: CareerTeam
  awayTeam?: CareerTeam
  navigation: GamesHistoryNavigation
  isWidget: boolean
}

export const PlayerGamesHistoryRow = ({ game, competition, homeTeam, awayTeam, navigation, isWidget }: Props) => {
  const { onNavigateToGame, onNavigateToTeam, onNavigateToCompetition } = navigation
  // Both conditions must hold, otherwise the row receives no team handler.
  const canOpenTeams = onNavigateToTeam && game.gameVersion === PlayerCareerGameVersion.V2
  // Without a competition id the key is the type id, and isCompetitionType tells the row so. Names
  // fall back to those written in the game when the team is unlisted or its name is empty.
  return (
    <GameRow
      disabledMargin
      style={isWidget && styles.square}
      game={{
        id: game.id,
        date: game.date,
        // Only a team that the career lists has a page of its own.
        home: { ...homeTeam, name: homeTeam?.name || game.homeTeamName },
        away: { ...awayTeam, name: awayTeam?.name || game.awayTeamName },
        homeScore: { score: game.score?.home },
        awayScore: { score: game.score?.away },
      }}
      competition={
        competition && {
          id: getCompetitionKey(competition) ?? '',
          name: competition.name,
          logo: competition.logoUrl,
          isCompetitionType: !competition.competitionId,
        }
      }
      actions={{ sections: [{ title: '', actions: getGameCardActions(game, navigation) }] }}
      onPressCompetition={competition && onNavigateToCompetition && (() => onNavigateToCompetition(competition))}
      onPressTeam={
        canOpenTeams
          ? (teamId) => {
              // The row reports just an id, while the callback wants the whole team. An id that
              // matches neither side does nothing.
              const team = [homeTeam, awayTeam].find((candidate) => candidate?.teamId === teamId)
              if (team) onNavigateToTeam(team)
            }
          : undefined
      }
      onPressScore={onNavigateToGame && (() => onNavigateToGame(game))}
      innerFooter={<PlayerGamesHistoryRowStats game={game} />}
    />
  )
}

const styles = StyleSheet.create({ square: { borderRadius: 0 } })
