import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import type { SelectedExercise, TrainingSession } from '#/club/training/trainingRecords'
import type { QuestionnairePhase } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type PlayerSessionState = {
  /** Null until it is loaded. Its only player is the one who recorded it. */
  training: TrainingSession | null
  questionnaire: QuestionaireAnswersModel | null
  /** Whether the player has answered each phase. */
  playerParticipation: Record<QuestionnairePhase, boolean> | null
}

export type PlayerSessionActions = {
  /** Loads what the screen needs first. */
  onInit: () => void
  /** Loads it anew, together with what the callback loads. */
  onRefresh: (callback?: () => Promise<unknown>) => void
  onGetTraining: () => TrainingSession
  onDeleteTraining: () => void
  onGetQuestionnaire: () => QuestionaireAnswersModel | null
  /** Takes over what was saved already. */
  onUpdateTrainingExercises: (exercises?: SelectedExercise[] | null) => void
}

export type PlayerSessionInputs = {
  teamId: string
  playerSessionId: string
  /** The user is a coach of the team. */
  isCoach: boolean
}

export type PlayerSessionValue = PlayerSessionInputs & StoreValue<PlayerSessionState, PlayerSessionActions>

/** The session of an open screen that a player recorded for himself. */
export const PlayerSessionContext = createStoreContext<PlayerSessionValue>()

export const usePlayerSession = <Slice>(select: (session: PlayerSessionValue) => Slice): Slice =>
  useStoreSlice(PlayerSessionContext, select)
