/*
 * Lists the dashboards for a scouted player and opens the chosen one narrowed to that player.
 */
import { PerfbiDashboardEventListRoot } from '#/features/performance/dashboards/PerfbiDashboardEventListRoot'
import { PerfDashboardContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useScoutingPlayer } from './ScoutingPlayerContext'

const context = PerfDashboardContext.ScoutingPlayer

export const ScoutingPlayerPerfbiRoot = () => {
  // The empty object lets the ids be read before the player has loaded. A missing id then becomes
  // null below, not a list holding undefined.
  const { korvelPlayerId, korvelUserId } = useScoutingPlayer((store) => store.rawPlayer) ?? {}
  return (
    <PerfbiDashboardEventListRoot
      context={context}
      onPressDashboard={(dashboardId, label) =>
        Navigation.onNavigate('PerfbiDashboard', {
          dashboardId,
          label,
          context,
          playerIds: korvelPlayerId ? [korvelPlayerId] : null,
          userIds: korvelUserId ? [korvelUserId] : null,
        })
      }
    />
  )
}
