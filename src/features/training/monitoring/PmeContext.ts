import type { QuestionaireAnswersModel } from '#/api/helpers/questionnaireAnswers'
import type { QuestionnaireParticipation } from '#/api/services/questionnaires'
import type { QuestionnairePhase } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { MonitoringEventRecord } from './monitoringRecords'

export type PmeState = {
  /** Null until it is loaded. */
  pmeEvent: MonitoringEventRecord | null
  questionnaire: QuestionaireAnswersModel | null
  /** Whether the user, as a player, has answered each phase. */
  connectedEntityParticipation: Record<QuestionnairePhase, boolean> | null
}

export type PmeActions = {
  /** Loads what the screen needs first. */
  onInit: () => void
  /** Loads it anew, together with what the callback loads. */
  onRefresh: (callback?: () => Promise<unknown>) => void
  /** Rejects on failure. */
  onGetPme: () => MonitoringEventRecord
  onPatchPmeInfo: (visibleToPlayers: boolean) => void
  onDeletePme: () => void
  /** Deletes the series from today on. */
  onDeleteFuturePme: (recurrentEventId: string) => void
  onGetQuestionnaire: () => QuestionaireAnswersModel | null
  onGetPlayerParticipation: () => QuestionnaireParticipation | null
}

export type PmeInputs = {
  teamId: string
  /** The user is a coach of the team. */
  isCoach: boolean
}

export type PmeValue = PmeInputs & StoreValue<PmeState, PmeActions>

/** The monitoring event of an open screen. */
export const PmeContext = createStoreContext<PmeValue>()

export const usePme = <Slice>(select: (pme: PmeValue) => Slice): Slice => useStoreSlice(PmeContext, select)
