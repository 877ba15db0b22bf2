import { type RouteProp, useRoute } from '@react-navigation/native'
import { extractTrainingLinkedEntities } from '#/club/performance/linkedEntities'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { usePlayerSession } from '../playerSession/PlayerSessionContext'
import { useTraining } from '../TrainingContext'

type TabParams = { Snapshots: { trainingId: string } }

/** The tab of a training, or of a player's session, with the reports about it. */
export const TrainingPerfbiSnapshots = () => {
  const { trainingId } = useRoute<RouteProp<TabParams, 'Snapshots'>>().params
  const { teamsMap } = useSdk()
  // Only one of the two is open.
  const playerSession = usePlayerSession((store) => store?.training)
  const teamTraining = useTraining((store) => store?.training)
  const training = playerSession ?? teamTraining
  const openWizard = useOpenSnapshotWizard()
  return (
    <PerfbiSnapshotsTab
      entity={{ id: trainingId, type: DashboardSnapshotEntityType.Training }}
      onPressCreateSnapshot={
        training && openWizard && (() => openWizard(extractTrainingLinkedEntities(training, teamsMap)))
      }
    />
  )
}
