import { useTraining } from '../TrainingContext'
import { SessionDocuments } from './SessionDocuments'

/** The tab of a training with the documents attached to it. */
export const TrainingDocuments = () => {
  const session = useTraining(({ trainingId, teamId, isCoach, training }) => ({
    trainingId,
    teamId,
    isCoach,
    players: training?.players,
  }))
  return <SessionDocuments {...session} />
}
