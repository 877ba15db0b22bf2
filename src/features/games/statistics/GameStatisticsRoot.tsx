import { Navigation } from '#/navigation/Navigation'
import { useNavToUnifiedPlayer } from '../screen/useNavToUnifiedPlayer'
import { GamePlayerStats } from './GamePlayerStats'

/** The tab of a game with the statistics of its players. */
export const GameStatisticsRoot = () => (
  <GamePlayerStats
    onNavigateToPlayerProfile={useNavToUnifiedPlayer()}
    onNavigateToDetailsStats={(statId, gameId, label, teamId) =>
      Navigation.onNavigate('GameStatsDetails', { statId, gameId, label, teamId })
    }
  />
)
