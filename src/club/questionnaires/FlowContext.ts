import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** Makes reports of a questionnaire's answers by itself. That there is one is all that counts here. */
export type QuestionnaireFlow = object

export type FlowState = {
  currentQuestionnaireId: string | null
  currentQuestionnaireFlow: QuestionnaireFlow | null
}

/** Both reject on failure, and a questionnaire without a flow is one. */
export type FlowActions = {
  onGetQuestionnaireFlow: (questionnaireId: string) => QuestionnaireFlow
  onLazyGetQuestionnaireFlow: (questionnaireId: string) => QuestionnaireFlow | undefined
}

export type FlowValue = StoreValue<FlowState, FlowActions>

/** The report flow of the questionnaire that was looked at last. */
export const FlowContext = createStoreContext<FlowValue>()

export const useFlow = <Slice>(select: (flow: FlowValue) => Slice): Slice => useStoreSlice(FlowContext, select)
