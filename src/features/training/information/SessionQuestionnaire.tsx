import { useEffect, useEffectEvent } from 'react'
import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import { EventQuestionnaireInformations } from '#/club/questionnaires/card/EventQuestionnaireInformations'
import type { CalendarEventTypes, QuestionnairePhase } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { EventInfo } from '#/navigation/routes'
import { useSdk } from '#/session/SdkContext'

type Props = {
  /** The event as it is stored. A new version of it loads the questionnaire anew. */
  record: { questionnaireId?: string | null }
  eventInfo: EventInfo & { type: CalendarEventTypes }
  teamId: string
  /** The title of the screens that this leads to. */
  label?: string
  /** Answers for the players. */
  isCoach: boolean
  /** Sees everybody's answers. */
  isAdmin?: boolean
  questionnaire: QuestionaireAnswersModel | null
  /** Whether somebody, for a player oneself, has answered each phase. */
  connectedEntityParticipation: Record<QuestionnairePhase, boolean> | null
  isLoading: boolean
  hasFailed: boolean
  onGetQuestionnaire: () => void
  /** For players, whose own answers count. */
  onGetPlayerParticipation?: () => void
}

/** What players are asked about a training, a session of their own or a monitoring event. */
export const SessionQuestionnaire = ({
  isCoach,
  isAdmin = isCoach,
  questionnaire,
  connectedEntityParticipation,
  isLoading,
  hasFailed,
  onGetQuestionnaire,
  onGetPlayerParticipation,
  record,
  ...event
}: Props) => {
  const { lockerModeEnabled } = useSdk()
  const load = () => {
    onGetQuestionnaire()
    if (!isCoach) onGetPlayerParticipation?.()
  }
  const loadFirst = useEffectEvent(load)
  useEffect(() => {
    if (record.questionnaireId) loadFirst()
  }, [record])

  const { eventId, type, date } = event.eventInfo
  const { id: questionnaireId } = (questionnaire?.questionnaire ?? {}) as { id?: string }
  return (
    <EventQuestionnaireInformations
      eventType={type}
      date={date}
      isAdmin={isAdmin}
      questionnaire={questionnaire}
      connectedEntityParticipation={connectedEntityParticipation}
      isLoading={isLoading}
      haveError={hasFailed}
      onReloadError={load}
      lockerModeEnabled={lockerModeEnabled}
      onClickSeeAnswers={(phase) =>
        Navigation.onNavigate('QuestionnaireAnswers', {
          ...event,
          eventId,
          phase,
          isAdmin,
          rawQuestionnaire: questionnaire,
        })
      }
      onClickAnswer={(phase) =>
        isCoach
          ? Navigation.onNavigate('QuestionnairePlayerAnswersGrid', {
              ...event,
              eventId,
              phase,
              questionnaireId,
              rawQuestionnaire: questionnaire,
            })
          : Navigation.onNavigate('QuestionnaireAnswering', { ...event, eventId, phase, questionnaireId })
      }
    />
  )
}
