import type { QuestionnairePhase } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'

export type EventQuestionnaireProps = {
  eventInfo: EventInfo
  isAdmin: boolean
  disabledAnswering: boolean
  questionnaireId?: string | null
  /** Shown while the questionnaire itself isn't known. */
  questionnaireLabel?: string | null
  lockerModeEnabled?: boolean
  disabledCard?: boolean
  disabledCardPadding?: boolean
  onNavigateToQuestionnaireAnswers: (
    phase: QuestionnairePhase,
    questionnaire: object,
    isAdmin: boolean,
    disabledAnswering: boolean,
  ) => void
  onNavigateToQuestionnairePlayerAnswersGrid: (phase: QuestionnairePhase, questionnaire: object) => void
  onNavigateToQuestionnaireAnswering: (phase: QuestionnairePhase) => void
}

/** The questionnaire of an event. Nothing is drawn until questionnaires are built. */
export const EventQuestionnaire = (_props: EventQuestionnaireProps) => null
