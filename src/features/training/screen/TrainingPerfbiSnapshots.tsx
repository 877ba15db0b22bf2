/*
 * Shows the reports linked to one training and offers to create another. The id comes from the
 * route, while the data for a new report comes from whichever session store is open.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { useTrainingSnapshotDashboardCreate } from './useTrainingSnapshotDashboardCreate'

type TabParams = { Snapshots: { trainingId: string } }

/** The tab of a training, or of a player's session, with the reports about it. */
export const TrainingPerfbiSnapshots = () => {
  const { trainingId } = useRoute<RouteProp<TabParams, 'Snapshots'>>().params
  // Is an empty object while no session is loaded; without a `mainLinkedEntity` or a wizard, no
  // create handler is passed.
  const createParams = useTrainingSnapshotDashboardCreate()
  const openWizard = useOpenSnapshotWizard()
  return (
    <PerfbiSnapshotsTab
      entity={{ id: trainingId, type: DashboardSnapshotEntityType.Training }}
      onPressCreateSnapshot={createParams.mainLinkedEntity && openWizard && (() => openWizard(createParams))}
    />
  )
}
