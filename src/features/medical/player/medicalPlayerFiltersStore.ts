import type { StoreConfig } from '#/store/useLocalStore'
import { type ConsultationFilters, onResetFilters } from '../consultationFilters'

type State = {
  /** What the sheet changes until the user validates it. */
  localFilters: ConsultationFilters
}
type Props = {
  /** Those that the list applies. */
  filters: ConsultationFilters
  onValidateFilters: (filters: ConsultationFilters) => void
}
type Actions = {
  onLocalFilterChange: (field: string, value: unknown) => void
  onValidateFilters: () => void
  onResetFilters: () => void
}

export const medicalPlayerFiltersConfig: StoreConfig<State, Props, Actions> = {
  name: 'MedicalPlayerFilters',
  getInitialState: ({ filters }) => ({ localFilters: filters }),
  onPropsChange: { getDeps: ({ filters }) => [filters], effects: ({ p }) => ({ localFilters: p.filters }) },
  actions: {
    onLocalFilterChange: ({ s, args: [field, value] }) => ({
      localFilters: {
        ...s.localFilters,
        [field]: value ?? null,
        // What one player has had in another season says nothing.
        ...(field === 'seasonId' && { diagnostics: [], localisations: [] }),
      },
    }),
    onValidateFilters: { sideEffects: ({ s, p }) => p.onValidateFilters(s.localFilters) },
    onResetFilters: { sideEffects: ({ p }) => p.onValidateFilters(onResetFilters()) },
  },
}
