/*
 * Feeds the shared questionnaire component with the open training. The store slice supplies the
 * questionnaire, its flags and its loaders, and the training supplies the event's identity. Since
 * the training is passed as the record, a new training object makes the questionnaire load again.
 */
import type { TrainingSession } from '#/club/training/trainingRecords'
import { CalendarEventTypes } from '#/model/enums'
import { useTraining } from '../TrainingContext'
import { SessionQuestionnaire } from './SessionQuestionnaire'
import { selectQuestionnaire } from './selectQuestionnaire'

/** What players are asked about the training. */
export const TrainingQuestionnaire = ({ training }: { training: TrainingSession }) => {
  const questionnaire = useTraining(selectQuestionnaire)
  const { id, teamId, genericEventId = null, accountSubscriptionId, theme, date } = training
  return (
    <SessionQuestionnaire
      {...questionnaire}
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
    />
  )
}
