import type { CommunityGroup } from '#/api/services/players'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { WidgetEntry } from './widgetRules'

export type DashboardState = {
  /** The widgets load anew while the user waits. */
  refreshing: boolean
  /** The user's teams in the season of the home. */
  dashboardTeamIds: string[]
  dashboardGroups: CommunityGroup[]
  /** Those that are shown, in their order. */
  widgets: WidgetEntry[]
}

export type DashboardDerivedState = {
  /** The groups by id. */
  allGroupsMap: Record<string, CommunityGroup | undefined>
}

/** Lazy ones load what isn't there, or anew when forced. */
export type DashboardActions = {
  onRefresh: () => void
  onRefreshDone: () => void
  /** What several widgets need: the players, their groups and their statuses. */
  onInitDashboard: (force?: boolean) => void
  /** Rejects on failure. */
  onLazyGetPlayers: (force?: boolean) => void
  /** Rejects on failure. */
  onLazyGetCommunityGroups: (force?: boolean) => CommunityGroup[]
  onWidgetsChange: (entries: WidgetEntry[]) => void
}

export type DashboardValue = StoreValue<DashboardState, DashboardActions, DashboardDerivedState> & {
  /** The user's current season, also while the rest of the app shows an older one. */
  dashboardSeasonId: string | null
}

/** What the home and its widgets share. */
export const DashboardContext = createStoreContext<DashboardValue>()

export const useDashboard = <Slice>(select: (dashboard: DashboardValue) => Slice): Slice =>
  useStoreSlice(DashboardContext, select)
