import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import type { QuestionnaireParticipation } from '#/api/services/questionnaires'
import type { TrainingConvocation } from '#/api/services/trainings'
import type { SelectedExercise, TrainingPeriod, TrainingPlayer, TrainingSession } from '#/club/training/trainingRecords'
import type { PlayerConvocationStatus, QuestionnairePhase } from '#/model/enums'
import type { LinkedComment } from '#/model/linkedRecords'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type TrainingState = {
  /** Null until it is loaded. */
  training: TrainingSession | null
  /** What each player has answered, by player id. */
  playerConvocationMap: Record<string, PlayerConvocationStatus | undefined>
  /** The players' comments by user id. */
  userCommentMap: Record<string, LinkedComment | undefined>
  questionnaire: QuestionaireAnswersModel | null
  /** Whether somebody, for a player oneself, has answered each phase. */
  connectedEntityParticipation: Record<QuestionnairePhase, boolean> | null
  periods: TrainingPeriod[]
}

export type TrainingActions = {
  /** Loads what the screen needs first. */
  onInit: () => void
  /** Rejects on failure. */
  onGetTraining: () => TrainingSession
  onGetQuestionnaire: () => QuestionaireAnswersModel | null
  onGetPlayerParticipation: () => QuestionnaireParticipation | null
  /** Always loads anew; rejects on failure. */
  onLazyGetPeriods: (force?: boolean) => { periods?: TrainingPeriod[] | null }
  onPatchTrainingInfo: (visibleToPlayers: boolean) => void
  onDeleteTraining: () => void
  /** Deletes the series from today on. */
  onDeleteFutureTrainings: (recurrentEventId: string) => void
  onLazyGetConvocations: (force?: boolean) => TrainingConvocation[]
  onLazyGetComments: (force?: boolean) => LinkedComment[]
  /** One's own answer, as a player. */
  onUpdatePlayerConvocationStatus: (status: PlayerConvocationStatus) => true | undefined
  /** Takes over what was saved already; fields that are absent stay. */
  onUpdateTrainingPlayer: (player: TrainingPlayer) => void
  /** Takes over what was saved already. */
  onUpdateTrainingExercises: (exercises?: SelectedExercise[] | null) => void
}

export type TrainingInputs = {
  teamId: string
  trainingId: string
  /** The user is a coach of the team. */
  isCoach: boolean
}

export type TrainingValue = TrainingInputs & StoreValue<TrainingState, TrainingActions>

/** The team's training of an open training screen. */
export const TrainingContext = createStoreContext<TrainingValue>()

export const useTraining = <Slice>(select: (training: TrainingValue) => Slice): Slice =>
  useStoreSlice(TrainingContext, select)
