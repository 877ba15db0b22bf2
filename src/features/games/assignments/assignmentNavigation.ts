/*
 * Types the callbacks through which assignments open other screens, so that they can be handed
 * down as one object.
 */
import type { QuestionnairePhase } from '#/model/enums'

type Id = string | null

/** What the assignments of a game open. */
export type AssignmentNavigation = {
  onNavigateToQuestionnaireAnswers: (
    phase: QuestionnairePhase,
    questionnaire: object,
    assignmentEventId: Id,
    isAdmin: boolean,
    disabledAnswering: boolean,
  ) => void
  /**
   * Takes the assignment id before the questionnaire, the reverse of the callback above.
   */
  onNavigateToQuestionnairePlayerAnswersGrid: (
    phase: QuestionnairePhase,
    assignmentEventId: Id,
    questionnaire: object,
  ) => void
  onNavigateToQuestionnaireAnswering: (phase: QuestionnairePhase, assignmentEventId: Id) => void
  /** Without an id, for a new assignment. */
  onNavigateToScoutingEventWizard: (assignmentEventId: Id, isReport: boolean, label?: string) => void
  onNavigateToReports: () => void
}
