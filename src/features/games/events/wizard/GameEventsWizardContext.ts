/*
 * Defines the context through which the wizard's components share one store, and the hook that
 * reads a slice of it.
 */
import type { FormLayoutBreakpoint } from '#/club/games/gameEventRecords'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { GewActions, GewDerivedState, GewProps, GewState } from './gewStore'

/**
 * The two omitted props come from the session, so the screen does not pass them.
 */
export type GameEventsWizardInputs = Omit<GewProps, 'dao' | 'accountSubscriptionId'> & {
  screenSize: FormLayoutBreakpoint
}

export type GameEventsWizardValue = GameEventsWizardInputs & StoreValue<GewState, GewActions, GewDerivedState>

export const GameEventsWizardContext = createStoreContext<GameEventsWizardValue>()

export const useGameEventsWizard = <Slice>(select: (wizard: GameEventsWizardValue) => Slice): Slice =>
  useStoreSlice(GameEventsWizardContext, select)
