import { useTraining } from '../TrainingContext'
import { SessionPerfbiList } from './SessionPerfbiList'

/** The tab of a training with its dashboards. */
export const TrainingPerfbiList = () => {
  const session = useTraining((store) => ({
    teamId: store.teamId,
    sessionId: store.trainingId,
    date: store.training?.date,
  }))
  return <SessionPerfbiList {...session} />
}
