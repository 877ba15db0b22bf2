import { type RouteProp, useRoute } from '@react-navigation/native'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'

type TabParams = { Snapshots: { eventId: string } }

/** The tab of a monitoring event with the reports about it. */
export const PmePerfbiSnapshots = () => {
  const { eventId } = useRoute<RouteProp<TabParams, 'Snapshots'>>().params
  return <PerfbiSnapshotsTab entity={{ id: eventId, type: DashboardSnapshotEntityType.PlayerMonitoringEvent }} />
}
