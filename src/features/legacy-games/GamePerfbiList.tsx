/*
 * Renders the dashboards of the open game's team and opens the pressed one with the game's id and
 * date as its context.
 */
import { PerfbiDashboardEventListRoot } from '#/features/performance/dashboards/PerfbiDashboardEventListRoot'
import { PerfDashboardContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useLegacyGame } from './LegacyGameContext'

/**
 * Used for both the list and the opened dashboard, so the two can't disagree.
 */
const context = PerfDashboardContext.Game

/** The tab of a game with its dashboards. */
export const GamePerfbiList = () => {
  // The game's id travels as `sessionId`; `date` is undefined while no game is held.
  const { teamId, sessionId, date } = useLegacyGame((store) => ({
    teamId: store.teamId,
    sessionId: store.gameId,
    date: store.game?.date,
  }))
  return (
    <PerfbiDashboardEventListRoot
      context={context}
      teamId={teamId}
      onPressDashboard={(dashboardId, label) =>
        Navigation.onNavigate('PerfbiDashboard', { dashboardId, label, teamId, sessionId, date, context })
      }
    />
  )
}
