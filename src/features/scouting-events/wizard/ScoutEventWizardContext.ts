import type { SelectOption } from '#/forms/SelectOption'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ScoutEventWizardActions, ScoutEventWizardState } from './scoutEventWizardStore'

export type LoadedOptions = {
  options: SelectOption<string>[]
  loading: boolean
  error: boolean
  retryFunc: () => void
}

export type ScoutEventWizardValue = StoreValue<ScoutEventWizardState, ScoutEventWizardActions> & {
  isLinkedToGame: boolean
  /** A report is started, not an assignment planned. */
  isReport: boolean
  scoutsSelect: LoadedOptions
  questionnaireSelect: LoadedOptions & {
    /** It has answers already. */
    disabled: boolean
  }
  questionnaireLinkedDashboard: { label?: string | null } | null
  onLeave: () => void
}

/** An assignment of a scout while it is entered. */
export const ScoutEventWizardContext = createStoreContext<ScoutEventWizardValue>()

export const useScoutEventWizard = <Slice>(select: (wizard: ScoutEventWizardValue) => Slice): Slice =>
  useStoreSlice(ScoutEventWizardContext, select)
