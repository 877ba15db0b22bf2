import { type RouteProp, useRoute } from '@react-navigation/native'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'

type TabParams = { Snapshots: { trainingId: string } }

/** The tab of a training, or of a player's session, with the reports about it. */
export const TrainingPerfbiSnapshots = () => {
  const { trainingId } = useRoute<RouteProp<TabParams, 'Snapshots'>>().params
  return <PerfbiSnapshotsTab entity={{ id: trainingId, type: DashboardSnapshotEntityType.Training }} />
}
