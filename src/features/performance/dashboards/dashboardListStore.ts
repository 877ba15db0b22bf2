/*
 * Holds the search text, the applied filters and whether the filter sheet is open for a list of
 * dashboards. Filters are read from the user's preferences and checked against the user's rights,
 * and read again when the teams change. Applying filters updates the state first and then saves
 * them for the next visit.
 */
import type { PerfDashboardContext } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import { type DashboardViewMode, onValidateInitialFilters, type PerfbiDashboardFilterValues } from './dashboardFilters'

/**
 * Saved filters are found by this key alone, so under another one users would start without them.
 */
const LIST_FILTERS_PREFERENCE = 'common.perfbi.list.filters'

export type DashboardListState = { showFilters: boolean; filters: PerfbiDashboardFilterValues; searchValue: string }

export type DashboardListProps = {
  perfbiTeamIds: string[]
  availableContexts: PerfDashboardContext[]
  viewMode: DashboardViewMode
  /** Of the screen that the list is a part of. */
  context?: PerfDashboardContext | null
}

export type DashboardListActions = {
  onToggleFilters: () => void
  onSearchDashboard: (searchValue: string) => void
  onValidateFilters: (filters: PerfbiDashboardFilterValues) => void
}

/**
 * When mode is left out, the restored filters have a null mode.
 */
const restoreFilters = ({ perfbiTeamIds, availableContexts, context }: DashboardListProps, mode?: DashboardViewMode) =>
  onValidateInitialFilters(
    userPreferences.get<Partial<PerfbiDashboardFilterValues>>(LIST_FILTERS_PREFERENCE),
    perfbiTeamIds,
    availableContexts,
    context,
    mode,
  )

export const perfbiListStore: StoreConfig<DashboardListState, DashboardListProps, DashboardListActions> = {
  name: 'PerfbiDashboardList',
  getInitialState: (props) => ({ showFilters: false, filters: restoreFilters(props), searchValue: '' }),
  onPropsChange: {
    getDeps: ({ perfbiTeamIds }) => [perfbiTeamIds],
    // Starts from the saved filters, not from those in state. With '1' and '2' saved and a right
    // to '2', the list filters by '2', and '1' comes back if the right does.
    effects: ({ p }) => ({ filters: restoreFilters(p, p.viewMode) }),
  },
  actions: {
    onToggleFilters: ({ s }) => ({ showFilters: !s.showFilters }),
    onSearchDashboard: ({ args: [searchValue] }) => ({ searchValue }),
    onValidateFilters: {
      effects: ({ args: [filters] }) => ({ filters, showFilters: false }),
      sideEffects: ({ p, args: [filters] }) => {
        // A list within another screen doesn't save, or its choices would replace those of the
        // main list. A failed write is ignored, and the filters still hold in the state.
        if (!p.context) userPreferences.set(LIST_FILTERS_PREFERENCE, filters).catch(noOp)
      },
    },
  },
}
