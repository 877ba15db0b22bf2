/*
 * Shares one wizard store value with the screens below the provider; components pick the slice
 * they need through a selector instead of taking the whole value.
 */
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { PlayerWizardActions, PlayerWizardInputs, PlayerWizardState } from './playerWizardStore'

export type PlayerWizardValue = PlayerWizardInputs & StoreValue<PlayerWizardState, PlayerWizardActions>

/** The scouted player who is being entered. */
export const ScoutingPlayerWizardContext = createStoreContext<PlayerWizardValue>()

export const usePlayerWizard = <Slice>(select: (wizard: PlayerWizardValue) => Slice): Slice =>
  useStoreSlice(ScoutingPlayerWizardContext, select)
