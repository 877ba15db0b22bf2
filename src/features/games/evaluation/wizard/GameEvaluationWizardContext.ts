/*
 * Lets the wizard's components share one store through a context. Each passes a selector to the
 * hook and receives just the slice it names.
 */
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { EvalWizardActions, EvalWizardInputs, EvalWizardState } from './evalWizardStore'

export type GameEvaluationWizardValue = EvalWizardInputs & StoreValue<EvalWizardState, EvalWizardActions>

export const GameEvaluationWizardContext = createStoreContext<GameEvaluationWizardValue>()

export const useGameEvaluationWizard = <Slice>(select: (wizard: GameEvaluationWizardValue) => Slice): Slice =>
  useStoreSlice(GameEvaluationWizardContext, select)
