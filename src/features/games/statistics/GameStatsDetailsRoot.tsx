/*
 * Opens one statistic of a game on a screen of its own. The route's parameters say what to show;
 * the statistics themselves are asked for by gameId, and the title follows the label of the
 * statistic chosen there.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useNavToUnifiedPlayer } from '../screen/useNavToUnifiedPlayer'
import { GamePlayerStats } from './GamePlayerStats'

/** One statistic for all players, with the data of the game's screen below. */
export const GameStatsDetailsRoot = () => {
  const { gameId, statId, teamId } = useRoute<RouteProp<RouteParams, 'GameStatsDetails'>>().params
  const navigation = useNavigation()
  return (
    <ScreenWrapper>
      <GamePlayerStats
        gameId={gameId}
        statId={statId}
        defaultSelectedTeamId={teamId}
        onNavigateToPlayerProfile={useNavToUnifiedPlayer()}
        onStatLabelChange={(title) => navigation.setOptions({ title })}
      />
    </ScreenWrapper>
  )
}
