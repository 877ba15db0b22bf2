/*
 * Creates the wizard's store and shares it with the components below. Its props come from three
 * places: the inputs from the screen, the client and subscription from the SDK, and the squads
 * from the navigator.
 */
import type { ReactNode } from 'react'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import type { GameEvalWizardParams } from './evaluationValues'
import { type EvalWizardInputs, evalWizardConfig } from './evalWizardStore'
import { GameEvaluationWizardContext } from './GameEvaluationWizardContext'

export const GameEvaluationWizardContextProvider = ({
  children,
  ...inputs
}: EvalWizardInputs & { children: ReactNode }) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { gameEvalWizardParams, onSetGameEvalWizardState } = useNavigatorContext()
  // What remains beside state and actions includes loadingMap, from which the footer and the body
  // learn that a save is running.
  const { state, actions, ...maps } = useLocalStore(evalWizardConfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    gameEvalWizardParams: gameEvalWizardParams as GameEvalWizardParams | null,
    onSetGameEvalWizardState,
  })
  return (
    <StoreProvider context={GameEvaluationWizardContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
