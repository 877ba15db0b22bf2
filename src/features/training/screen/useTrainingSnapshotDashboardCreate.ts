import { extractTrainingLinkedEntities, type SnapshotCreateParams } from '#/club/performance/linkedEntities'
import { useSdk } from '#/session/SdkContext'
import { usePlayerSession } from '../playerSession/PlayerSessionContext'
import { useTraining } from '../TrainingContext'

/** What a report about the open training, or player's session, is attached to. */
export const useTrainingSnapshotDashboardCreate = (): SnapshotCreateParams => {
  const { teamsMap } = useSdk()
  // Only one of the two is open.
  const playerSession = usePlayerSession((store) => store?.training)
  const teamTraining = useTraining((store) => store?.training)
  const training = playerSession ?? teamTraining
  return training ? extractTrainingLinkedEntities(training, teamsMap) : {}
}
