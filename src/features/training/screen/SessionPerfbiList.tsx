/*
 * Lists a team's dashboards for one context and opens the pressed one with the session's own
 * fields as route parameters. The list gets just the team and the context; the session id, date,
 * players and users come into play when a dashboard opens.
 */
import { PerfbiDashboardEventListRoot } from '#/features/performance/dashboards/PerfbiDashboardEventListRoot'
import { PerfDashboardContext } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'

type Props = Pick<RouteParams['PerfbiDashboard'], 'sessionId' | 'date' | 'playerIds' | 'userIds'> & {
  teamId: string
  context?: PerfDashboardContext
}

/** The dashboards of a training, or of another event of a team. */
export const SessionPerfbiList = ({ context = PerfDashboardContext.Training, ...session }: Props) => (
  <PerfbiDashboardEventListRoot
    context={context}
    teamId={session.teamId}
    onPressDashboard={(dashboardId, label) =>
      Navigation.onNavigate('PerfbiDashboard', { ...session, context, dashboardId, label })
    }
  />
)
