import { GameSide, PlayerCareerGameVersion } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import type { CareerCompetition, CareerGame, CareerTeam } from '../career/careerRecords'
import { usePlayer } from '../screen/PlayerContext'
import { PlayerGamesHistory } from './PlayerGamesHistory'

export const PlayerGamesHistoryTab = () => {
  const { teamsMap, featureAccess } = useSdk()
  const userId = usePlayer(({ player }) => player?.userId)
  const isOwnTeam = (teamId?: string | null) => Boolean(teamId && teamsMap[teamId])

  const openGame = ({ gameVersion, id, groupingId, context, ...game }: CareerGame, displayVideo?: boolean) => {
    if (gameVersion === PlayerCareerGameVersion.V2) {
      Navigation.onNavigate('Game', { gameId: groupingId || id, ctx: context, displayVideo })
    } else if (
      gameVersion === PlayerCareerGameVersion.V1 &&
      (isOwnTeam(game.homeTeamId) || isOwnTeam(game.awayTeamId))
    ) {
      const teamId = game.side === GameSide.Home ? game.homeTeamId : game.awayTeamId
      Navigation.onNavigate('LegacyGame', { gameId: id, teamId })
    }
  }
  const openTeam = ({ teamId, name }: CareerTeam) => {
    if (!isOwnTeam(teamId)) Navigation.onNavigate('ScoutingTeam', { teamId, label: name ?? undefined })
  }
  const openCompetition = ({ competitionId, name, officialLinks }: CareerCompetition) => {
    if (!competitionId || (officialLinks?.length && !featureAccess.scouting.competition)) return
    Navigation.onNavigate('Competition', { competitionId, label: name ?? undefined })
  }
  return (
    <PlayerGamesHistory
      userId={userId}
      onNavigateToGame={openGame}
      onNavigateToTeam={openTeam}
      onNavigateToCompetition={openCompetition}
    />
  )
}
