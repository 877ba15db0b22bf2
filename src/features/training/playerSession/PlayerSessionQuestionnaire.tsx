/*
 * Maps a player session onto the props of the shared questionnaire view. The session comes in as a
 * prop, while answers, participation and the loading and error flags come from the store, where
 * onGetQuestionnaire fills them.
 */
import type { TrainingSession } from '#/club/training/trainingRecords'
import { CalendarEventTypes } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { SessionQuestionnaire } from '../information/SessionQuestionnaire'
import { isOwnSession } from './isOwnSession'
import { usePlayerSession } from './PlayerSessionContext'

/** What the player is asked about his session. */
export const PlayerSessionQuestionnaire = ({ training }: { training: TrainingSession }) => {
  const { connectedPlayerId } = useSdk()
  const { isCoach, questionnaire, playerParticipation, isLoading, hasFailed, onGetQuestionnaire } = usePlayerSession(
    ({ loadingMap, errorMap, ...store }) => ({
      isCoach: store.isCoach,
      questionnaire: store.questionnaire,
      playerParticipation: store.playerParticipation,
      isLoading: Boolean(loadingMap.onGetQuestionnaire),
      hasFailed: Boolean(errorMap.onGetQuestionnaire),
      onGetQuestionnaire: store.onGetQuestionnaire,
    }),
  )
  // The default turns an undefined genericEventId into null, so the event info below carries an
  // explicit null for it.
  const { id, teamId, genericEventId = null, accountSubscriptionId, theme, date } = training
  // A coach is no admin of a session he recorded for himself: if connectedPlayerId and the first
  // player's playerId are both 'p1', isAdmin is false although isCoach stays true.
  return (
    <SessionQuestionnaire
      record={training}
      eventInfo={{
        eventId: id,
        questionnaireEventId: genericEventId,
        accountSubscriptionId,
        label: theme,
        type: CalendarEventTypes.PlayerSession,
        date,
      }}
      teamId={teamId}
      label={theme ?? undefined}
      isCoach={isCoach}
      isAdmin={isCoach && !isOwnSession(training, connectedPlayerId)}
      questionnaire={questionnaire}
      connectedEntityParticipation={playerParticipation}
      isLoading={isLoading}
      hasFailed={hasFailed}
      onGetQuestionnaire={onGetQuestionnaire}
    />
  )
}
