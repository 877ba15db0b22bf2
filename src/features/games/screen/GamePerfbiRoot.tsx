/*
 * Lists the dashboards that fit the game's context and opens the one pressed. Before that, an
 * effect hands the parameters of the game, or of a preselected assignment, to the navigator
 * context under a session id. The dashboard route gets the same id, which ties the two together.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { PerfbiDashboardEventListRoot } from '#/features/performance/dashboards/PerfbiDashboardEventListRoot'
import { GameContext, PerfDashboardContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useGameV2 } from '../GameV2Context'
import { getGamePerfbiParams } from '../gamePerfbiParams'

type TabParams = { Perfbi: { preSelectedAssignationId?: string | null } | undefined }

/**
 * Performance and analysis games aren't listed and use the general game context, as does a game
 * not loaded yet.
 */
const dashboardContexts: { [context in GameContext]?: PerfDashboardContext } = {
  [GameContext.Scouting]: PerfDashboardContext.Scouting,
  [GameContext.Official]: PerfDashboardContext.OfficialGame,
}

/** The tab of a game with its dashboards. */
export const GamePerfbiRoot = () => {
  // The tab may be opened without any params, hence the empty default.
  const { preSelectedAssignationId } = useRoute<RouteProp<TabParams, 'Perfbi'>>().params ?? {}
  const game = useGameV2((store) => store.game)
  const { onSetPerfDashboardParams } = useNavigatorContext()
  // The assignment goes before the game. The effect and the navigation below must use the same
  // value, or the dashboard would be opened under an id that has no parameters.
  const sessionId = preSelectedAssignationId ?? game?.event.id
  useEffect(() => {
    // Nothing is stored while the id or the parameters are missing. The effect runs again once the
    // game arrives.
    const params = getGamePerfbiParams(game, preSelectedAssignationId)
    if (sessionId && params) onSetPerfDashboardParams(sessionId, params)
  }, [game, sessionId, preSelectedAssignationId, onSetPerfDashboardParams])
  const context = (game?.context && dashboardContexts[game.context]) ?? PerfDashboardContext.Game
  return (
    <PerfbiDashboardEventListRoot
      context={context}
      onPressDashboard={(dashboardId, label) =>
        Navigation.onNavigate('PerfbiDashboard', {
          context,
          dashboardId,
          label,
          sessionId,
          date: game?.event.startDate,
        })
      }
    />
  )
}
