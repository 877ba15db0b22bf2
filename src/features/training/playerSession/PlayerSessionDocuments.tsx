import { SessionDocuments } from '../screen/SessionDocuments'
import { usePlayerSession } from './PlayerSessionContext'

/** The tab of a player's session with the documents attached to it. */
export const PlayerSessionDocuments = () => {
  const session = usePlayerSession(({ playerSessionId, teamId, isCoach, training }) => ({
    trainingId: playerSessionId,
    teamId,
    isCoach,
    players: training?.players,
  }))
  return <SessionDocuments {...session} />
}
