import type { TrainingSession } from '#/club/training/trainingRecords'
import { CalendarEventTypes } from '#/model/enums'
import { useTraining } from '../TrainingContext'
import { SessionQuestionnaire } from './SessionQuestionnaire'

/** What players are asked about the training. */
export const TrainingQuestionnaire = ({ training }: { training: TrainingSession }) => {
  const store = useTraining(({ loadingMap, errorMap, ...value }) => ({
    isCoach: value.isCoach,
    questionnaire: value.questionnaire,
    connectedEntityParticipation: value.connectedEntityParticipation,
    isLoading: Boolean(loadingMap.onGetQuestionnaire || loadingMap.onGetPlayerParticipation),
    hasFailed: Boolean(errorMap.onGetQuestionnaire || errorMap.onGetPlayerParticipation),
    onGetQuestionnaire: value.onGetQuestionnaire,
    onGetPlayerParticipation: value.onGetPlayerParticipation,
  }))
  const { isCoach, onGetQuestionnaire, onGetPlayerParticipation } = store
  const load = () => {
    onGetQuestionnaire()
    if (!isCoach) onGetPlayerParticipation()
  }
  const { id, teamId, genericEventId = null, accountSubscriptionId, theme, date } = training
  return (
    <SessionQuestionnaire
      record={training}
      eventInfo={{
        eventId: id,
        questionnaireEventId: genericEventId,
        accountSubscriptionId,
        label: theme,
        type: CalendarEventTypes.Training,
        date,
      }}
      teamId={teamId}
      isCoach={isCoach}
      questionnaire={store.questionnaire}
      connectedEntityParticipation={store.connectedEntityParticipation}
      isLoading={store.isLoading}
      hasFailed={store.hasFailed}
      onLoad={load}
    />
  )
}
