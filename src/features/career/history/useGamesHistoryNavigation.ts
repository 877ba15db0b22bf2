/*
 * Decides which page a press in the career leads to, if any. Each handler tests its record against
 * the session's teams or feature access and does nothing when no page fits.
 */
import { GameSide, PlayerCareerGameVersion } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import type { CareerCompetition, CareerGame, CareerTeam } from '../careerRecords'

/** Opens the games, teams and competitions of a career. The session's own teams have no page to scouts. */
export const useGamesHistoryNavigation = () => {
  const { teamsMap, featureAccess } = useSdk()
  const isOwnTeam = (teamId?: string | null) => Boolean(teamId && teamsMap[teamId])

  const onNavigateToGame = ({ gameVersion, id, groupingId, context, ...game }: CareerGame, displayVideo?: boolean) => {
    // A V2 game opens by its grouping id, or by its own id without one.
    if (gameVersion === PlayerCareerGameVersion.V2) {
      Navigation.onNavigate('Game', { gameId: groupingId || id, ctx: context, displayVideo })
    } else if (
      gameVersion === PlayerCareerGameVersion.V1 &&
      (isOwnTeam(game.homeTeamId) || isOwnTeam(game.awayTeamId))
    ) {
      // The legacy page is opened for the team on the game's side: home for GameSide.Home, away
      // for any other value.
      const teamId = game.side === GameSide.Home ? game.homeTeamId : game.awayTeamId
      Navigation.onNavigate('LegacyGame', { gameId: id, teamId })
    }
  }
  const onNavigateToTeam = ({ teamId, name }: CareerTeam) => {
    if (!isOwnTeam(teamId)) Navigation.onNavigate('ScoutingTeam', { teamId, label: name ?? undefined })
  }
  const onNavigateToCompetition = ({ competitionId, name, officialLinks }: CareerCompetition) => {
    // The scouting right is asked for only when the competition has official links; one without
    // links needs just an id.
    if (!competitionId || (officialLinks?.length && !featureAccess.scouting.competition)) return
    Navigation.onNavigate('Competition', { competitionId, label: name ?? undefined })
  }
  return { onNavigateToGame, onNavigateToTeam, onNavigateToCompetition }
}
