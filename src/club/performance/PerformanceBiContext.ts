import type { PerfDashboardContext } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { PerformanceDashboard } from './dashboardRecords'

export type PreferredDashboards = { [context in PerfDashboardContext]?: string | null }

export type PerformanceBiState = {
  /** Those that the user may open, by label. */
  dashboards: PerformanceDashboard[]
  /** Teams whose figures the user may see. */
  perfbiTeamIds: string[]
  availableContexts: PerfDashboardContext[]
  preferredDashboardContextMap: PreferredDashboards
}

export type PerformanceBiActions = {
  onGetDashboard: () => PerformanceDashboard[]
  onLazyGetDashboard: (force?: boolean) => void
  onToggleFavoriteDashboard: (dashboardId: string) => void
  onTogglePreferredDashboardContext: (context: PerfDashboardContext, dashboardId: string) => void
}

export type PerformanceBiValue = StoreValue<PerformanceBiState, PerformanceBiActions>

/** The account's performance dashboards. Whoever needs them asks for them. */
export const PerformanceBiContext = createStoreContext<PerformanceBiValue>()

export const usePerformanceBi = <Slice>(select: (dashboards: PerformanceBiValue) => Slice): Slice =>
  useStoreSlice(PerformanceBiContext, select)
