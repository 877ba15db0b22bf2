import { Navigation } from '#/navigation/Navigation'
import { GamePlayerStats } from './GamePlayerStats'
import { useNavToUnifiedPlayer } from './useNavToUnifiedPlayer'

/** The tab of a game with the statistics of its players. */
export const GameStatisticsRoot = () => (
  <GamePlayerStats
    onNavigateToPlayerProfile={useNavToUnifiedPlayer()}
    onNavigateToDetailsStats={(statId, gameId, label, teamId) =>
      Navigation.onNavigate('GameStatsDetails', { statId, gameId, label, teamId })
    }
  />
)
