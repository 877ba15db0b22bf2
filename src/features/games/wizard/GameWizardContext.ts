import type { SelectOption } from '#/forms/SelectOption'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { GameWizardActions, GameWizardDerivedState, GameWizardInputs, GameWizardState } from './gameWizardStore'

export type GameWizardValue = Omit<GameWizardInputs, 'onDone'> &
  StoreValue<GameWizardState, GameWizardActions, GameWizardDerivedState> & {
    /** Those that the game may have. */
    questionnaireOptions: SelectOption<string>[]
    /** The user's own teams in the form's context. */
    ownTeamOptions: SelectOption<string>[]
    canCreateTeam: boolean
    canCreateCompetition: boolean
  }

export const GameWizardContext = createStoreContext<GameWizardValue>()

export const useGameWizard = <Slice>(select: (wizard: GameWizardValue) => Slice): Slice =>
  useStoreSlice(GameWizardContext, select)
