/*
 * Saves a new session without creating it twice when an earlier try got no answer. It first looks
 * for the session which that try may have left behind, then updates that one or creates a new one.
 */
import type { APIClient } from '#/api/APIClient'
import { onCreateTrainingSession, onGetTrainingSession, onUpdateTrainingSession } from '#/api/services/trainings'
import { findLostEvent, type LostEvent } from '#/club/events/lostEvents'
import type { TrainingSession } from '#/club/training/trainingRecords'
import type { CalendarEventTypes } from '#/model/enums'

type Surroundings = {
  dao: APIClient
  connectedUserId: string | null
  seasonId: string | null
  accountSubscriptionId: string | null
  locale: string
  type: CalendarEventTypes
  teamId: string | null | undefined
}

/** One that an earlier try has created, though no answer came, takes what is entered by now. */
export const saveNewSession = async (session: object, lost: LostEvent | null, surroundings: Surroundings) => {
  const { dao, seasonId, teamId, accountSubscriptionId, locale } = surroundings
  const getGuestIds = async (id: string) => {
    // Handed to the search as a callback, so that it can read a candidate's players by id.
    const { players } = await onGetTrainingSession<TrainingSession>(dao, seasonId, id, teamId, locale)
    return (players ?? []).map(({ playerId }) => playerId)
  }
  const lostId = lost && (await findLostEvent(lost, { ...surroundings, getGuestIds }))
  // No lost event and a search without a result both lead to a creation.
  return lostId
    ? onUpdateTrainingSession<TrainingSession>(dao, seasonId, teamId, lostId, accountSubscriptionId, session)
    : onCreateTrainingSession<TrainingSession>(dao, seasonId, teamId, accountSubscriptionId, session)
}
