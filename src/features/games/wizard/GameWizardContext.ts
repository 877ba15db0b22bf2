import type { SelectOption } from '#/forms/SelectOption'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { GameWizardActions, GameWizardDerivedState, GameWizardInputs, GameWizardState } from './gameWizardStore'

/** Choices that are loaded by themselves. */
type ChoiceStatus = {
  options: SelectOption<string>[]
  error: boolean | null
  loading: boolean | null
  retryFunc: (() => void) | null
}

export type GameWizardValue = Omit<GameWizardInputs, 'onDone'> &
  StoreValue<GameWizardState, GameWizardActions, GameWizardDerivedState> & {
    /** Those that the game may have. */
    questionnairesStatus: ChoiceStatus & { disabled: boolean }
    /** The user's own teams in the form's context. */
    teamsStatus: ChoiceStatus
    canCreateTeam: boolean
    canCreateCompetition: boolean
  }

export const GameWizardContext = createStoreContext<GameWizardValue>()

export const useGameWizard = <Slice>(select: (wizard: GameWizardValue) => Slice): Slice =>
  useStoreSlice(GameWizardContext, select)
