/*
 * Takes a game and a set of navigation callbacks and returns null whatever they are, so none of
 * the callbacks is called. The props settle what a caller has to hand over: the game and the
 * callbacks are required, the preselected id and the display flags can be left out.
 */
import type { GameV2 } from '#/features/games/gameRecords'
import type { QuestionnairePhase } from '#/model/enums'

/**
 * Null is allowed, so a callback has to cope with having no assignment.
 */
type Id = string | null

export type GameScoutAssignmentsLightProps = {
  game: GameV2
  /** This one comes first. */
  preSelectedAssignationId?: Id
  enabledAddButtons?: boolean
  isDense?: boolean
  hideDeleteEdit?: boolean
  onNavigateToQuestionnaireAnswers: (
    phase: QuestionnairePhase,
    questionnaire: object,
    assignmentEventId: Id,
    isAdmin: boolean,
    disabledAnswering: boolean,
  ) => void
  onNavigateToQuestionnairePlayerAnswersGrid: (
    phase: QuestionnairePhase,
    assignmentEventId: Id,
    questionnaire: object,
  ) => void
  onNavigateToQuestionnaireAnswering: (phase: QuestionnairePhase, assignmentEventId: Id) => void
  onNavigateToScoutingEventWizard: (assignmentEventId: Id, isReport: boolean, label?: string) => void
  onNavigateToReports: () => void
  onNavigateToSnapshot: (snapshotId: string, label: string | undefined, shouldFinalizeSnapshot: boolean) => void
}

/** The assignments of scouts to a game. Nothing is drawn until they are built. */
export const GameScoutAssignmentsLight = (_props: GameScoutAssignmentsLightProps) => null
