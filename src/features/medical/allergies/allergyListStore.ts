/*
 * Keeps the filters of the allergy list and remembers them between visits. They are read from the
 * preferences when the store starts, and each confirmed change closes the sheet and writes them
 * back.
 */
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import type { MedicalPlayerValue } from '../player/MedicalPlayerContext'
import { type AllergyFilters, onValidateFilters } from './allergyRules'

type State = { showFilters: boolean; filters: AllergyFilters }

type Actions = {
  onShowFilters: () => void
  onHideFilters: () => void
  /** Applies the filters and closes their sheet. */
  onChangeFilters: (filters: AllergyFilters) => void
}

const FILTERS_PREFERENCE = 'mobile.app.medical.allergies.filters'

export const allergyPlayerConfig: StoreConfig<State, Pick<MedicalPlayerValue, 'onGetUserAllergies'>, Actions> = {
  name: 'AllergyPlayer',
  // Validated on reading because the preference may be absent or hold values the enums no longer
  // know.
  getInitialState: () => ({
    showFilters: false,
    filters: onValidateFilters(userPreferences.get<Partial<AllergyFilters> | undefined>(FILTERS_PREFERENCE)),
  }),
  onMount: ({ p }) => p.onGetUserAllergies().catch(noOp),
  actions: {
    onShowFilters: () => ({ showFilters: true }),
    onHideFilters: () => ({ showFilters: false }),
    onChangeFilters: {
      effects: ({ args: [filters] }) => ({ filters, showFilters: false }),
      // A failed write is ignored: the list still uses the chosen filters, they are just not
      // remembered.
      sideEffects: ({ s }) => {
        userPreferences.set(FILTERS_PREFERENCE, onValidateFilters(s.filters)).catch(noOp)
      },
    },
  },
}
