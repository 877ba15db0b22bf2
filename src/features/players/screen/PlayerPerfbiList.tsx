/*
 * Lists the dashboards for the player context and opens the pressed one, limited to the player in
 * the route. The ids come from the route params rather than from the player store, and either may
 * be missing.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { PerfbiDashboardEventListRoot } from '#/features/performance/dashboards/PerfbiDashboardEventListRoot'
import { PerfDashboardContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'

type TabParams = { Perfbi: { playerId?: string | null; userId?: string | null } }

const context = PerfDashboardContext.Player

/** The tab of a player with the dashboards offered for players. */
export const PlayerPerfbiList = () => {
  // A missing id becomes null rather than an empty list: with playerId 'p-9' and no userId, the
  // dashboard receives playerIds ['p-9'] and userIds null.
  const { playerId, userId } = useRoute<RouteProp<TabParams, 'Perfbi'>>().params
  return (
    <PerfbiDashboardEventListRoot
      context={context}
      onPressDashboard={(dashboardId, label) =>
        Navigation.onNavigate('PerfbiDashboard', {
          dashboardId,
          label,
          context,
          playerIds: playerId ? [playerId] : null,
          userIds: userId ? [userId] : null,
        })
      }
    />
  )
}
