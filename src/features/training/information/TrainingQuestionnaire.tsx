import { useEffect } from 'react'
import { EventQuestionnaireInformations } from '#/features/scouting/games/EventQuestionnaireInformations'
import { CalendarEventTypes } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'
import { useTraining } from '../TrainingContext'
import type { TrainingSession } from '../trainingRecords'

/** What players are asked about the training. */
export const TrainingQuestionnaire = ({ training }: { training: TrainingSession }) => {
  const { lockerModeEnabled } = useSdk()
  const store = useTraining(({ loadingMap, ...value }) => ({
    isCoach: value.isCoach,
    questionnaire: value.questionnaire,
    connectedEntityParticipation: value.connectedEntityParticipation,
    isLoading: Boolean(loadingMap.onGetQuestionnaire || loadingMap.onGetPlayerParticipation),
    onGetQuestionnaire: value.onGetQuestionnaire,
    onGetPlayerParticipation: value.onGetPlayerParticipation,
  }))
  const { isCoach, questionnaire, onGetQuestionnaire, onGetPlayerParticipation } = store
  useEffect(() => {
    if (!training.questionnaireId) return
    onGetQuestionnaire()
    if (!isCoach) onGetPlayerParticipation()
  }, [training, isCoach, onGetQuestionnaire, onGetPlayerParticipation])

  const { id, teamId, genericEventId = null, accountSubscriptionId, theme, date } = training
  const { id: questionnaireId } = (questionnaire?.questionnaire ?? {}) as { id?: string }
  const event = {
    teamId,
    eventInfo: {
      eventId: id,
      questionnaireEventId: genericEventId,
      accountSubscriptionId,
      label: theme,
      type: CalendarEventTypes.Training,
      date,
    },
  }
  return (
    <EventQuestionnaireInformations
      eventType={CalendarEventTypes.Training}
      date={date}
      isAdmin={isCoach}
      questionnaire={questionnaire}
      connectedEntityParticipation={store.connectedEntityParticipation}
      isLoading={store.isLoading}
      lockerModeEnabled={lockerModeEnabled}
      onClickSeeAnswers={(phase) =>
        Navigation.onNavigate('QuestionnaireAnswers', {
          ...event,
          phase,
          isAdmin: isCoach,
          rawQuestionnaire: questionnaire,
        })
      }
      onClickAnswer={(phase) =>
        isCoach
          ? Navigation.onNavigate('QuestionnairePlayerAnswersGrid', {
              ...event,
              phase,
              questionnaireId,
              rawQuestionnaire: questionnaire,
            })
          : Navigation.onNavigate('QuestionnaireAnswering', { ...event, phase, questionnaireId })
      }
    />
  )
}
