/*
 * Keeps one questionnaire's report flow with the id it belongs to, and shares it with the tree
 * below. The lazy action gives the kept flow when the id matches and otherwise goes through the
 * plain action, which stores what it gets. Another account starts with an empty store.
 */
import type { ReactNode } from 'react'
import type { APIClient } from '#/api/APIClient'
import { onGetQuestionnaireFlow } from '#/api/services/questionnaires'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { type StoreConfig, useLocalStore } from '#/store/useLocalStore'
import { type FlowActions, FlowContext, type FlowState, type QuestionnaireFlow } from './FlowContext'

type FlowProps = { dao: APIClient; accountSubscriptionId: string | null }

/**
 * Callers get the rejection and have to deal with it themselves.
 */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

const configFlow: StoreConfig<FlowState, FlowProps, FlowActions> = {
  name: 'Flow',
  getInitialState: () => ({ currentQuestionnaireId: null, currentQuestionnaireFlow: null }),
  getOwner: ({ accountSubscriptionId }) => [accountSubscriptionId],
  actions: {
    onGetQuestionnaireFlow: {
      ...common,
      getPromise: ({ p, args: [id] }) => onGetQuestionnaireFlow<QuestionnaireFlow>(p.dao, p.accountSubscriptionId, id),
      // Id and flow are replaced together, so the kept flow can't be taken for another
      // questionnaire's.
      effects: ({ res, args: [id] }) => ({ currentQuestionnaireId: id, currentQuestionnaireFlow: res }),
    },
    onLazyGetQuestionnaireFlow: {
      ...common,
      // There is room for one flow only: asking for A, B and A again makes three requests, while A
      // twice in a row makes one.
      getPromise: async ({ s, a, args: [id] }) =>
        s.currentQuestionnaireId === id && s.currentQuestionnaireFlow
          ? s.currentQuestionnaireFlow
          : a.onGetQuestionnaireFlow(id),
    },
  },
}

export const FlowContextProvider = ({ children }: { children?: ReactNode }) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { state, actions, ...maps } = useLocalStore(configFlow, { dao, accountSubscriptionId })
  return (
    <StoreProvider context={FlowContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
