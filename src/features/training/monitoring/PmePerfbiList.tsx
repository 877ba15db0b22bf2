import { PerfDashboardContext } from '#/model/enums'
import { SessionPerfbiList } from '../screen/SessionPerfbiList'
import { usePme } from './PmeContext'

/** The tab of a monitoring event with its dashboards. */
export const PmePerfbiList = () => {
  const session = usePme((store) => ({
    teamId: store.teamId,
    sessionId: store.pmeEvent?.id,
    date: store.pmeEvent?.date,
  }))
  return <SessionPerfbiList {...session} context={PerfDashboardContext.PlayerMonitoringEvent} />
}
