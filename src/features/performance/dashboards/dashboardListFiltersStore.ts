/*
 * Keeps a draft of the filters while the user edits them in the sheet. Changes stay in
 * localFilters until onValidateFilters hands the draft to the list through the prop of the same
 * name, and new filters from the list replace it.
 */
import type { StoreConfig } from '#/store/useLocalStore'
import { PERFBI_DEFAULT_LIST_FILTERS, type PerfbiDashboardFilterValues } from './dashboardFilters'

/**
 * The draft, which starts as the very object that the list holds and so must be copied on change.
 */
type State = { localFilters: PerfbiDashboardFilterValues }
type Props = {
  filters: PerfbiDashboardFilterValues
  onValidateFilters: (filters: PerfbiDashboardFilterValues) => void
}
type Actions = {
  onLocalFilterChange: (name: string, value: unknown) => void
  onValidateFilters: () => void
  onResetFilters: () => void
}

const getInitialState = ({ filters }: Props): State => ({ localFilters: filters })

/** Choices that aren't applied outlast the sheet, until the list has other filters. */
export const dashboardListFiltersConfig: StoreConfig<State, Props, Actions> = {
  getInitialState,
  onPropsChange: { getDeps: ({ filters }) => [filters], effects: ({ p }) => getInitialState(p) },
  actions: {
    // A cleared field takes its default instead of null, so teamIds becomes [] and code that reads
    // its length still works. A value of false is kept as it is.
    onLocalFilterChange: ({ s: { localFilters }, args: [name, value] }) => ({
      localFilters: {
        ...localFilters,
        [name]: value ?? PERFBI_DEFAULT_LIST_FILTERS[name as keyof PerfbiDashboardFilterValues],
      },
    }),
    onValidateFilters: { sideEffects: ({ s, p }) => p.onValidateFilters(s.localFilters) },
    onResetFilters: {
      effects: () => ({ localFilters: PERFBI_DEFAULT_LIST_FILTERS }),
      sideEffects: ({ s, p }) => p.onValidateFilters(s.localFilters),
    },
  },
}
