/*
 * Decides which dashboards a list shows and which stored filters may still apply. Stored filters
 * pass through onValidateInitialFilters, which drops teams and contexts that are no longer
 * available and settles the mode by the user's view. The result goes to onFilterPerbiDashboards,
 * where a dashboard must pass the screen's context and team, each filter and the search. The
 * functions keep no state and leave their input unchanged.
 */
import type { PerformanceDashboard } from '#/club/performance/dashboardRecords'
import { foldText } from '#/forms/convertDiacritics'
import {
  type PerfDashboardContext,
  PerfDashboardMode,
  type PerformanceDashboardType,
  type PerformanceMethodology,
  type Visibility,
} from '#/model/enums'

/**
 * Null, false and an empty list mean that the filter lets everything pass.
 */
export type PerfbiDashboardFilterValues = {
  isFavorite: boolean
  dashboardType: PerformanceDashboardType | null
  teamIds: string[]
  contextIds: PerfDashboardContext[]
  methodologyId: PerformanceMethodology | null
  visibilityId: Visibility | null
  mode: PerfDashboardMode | null
}

export const PERFBI_DEFAULT_LIST_FILTERS: PerfbiDashboardFilterValues = {
  isFavorite: false,
  dashboardType: null,
  teamIds: [],
  contextIds: [],
  methodologyId: null,
  visibilityId: null,
  mode: null,
}

/** Which dashboards the user works with. */
export type DashboardViewMode = 'all' | 'hpt' | 'scouting' | null

/**
 * A scout gets 'scouting' whatever hasScouting says. The flag matters for a coach alone, and other
 * user types have no view mode.
 */
export const getDashboardViewMode = (
  profileUserType: string | null | undefined,
  hasScouting: boolean,
): DashboardViewMode => {
  if (profileUserType === 'scout') return 'scouting'
  if (profileUserType !== 'coach') return null
  return hasScouting ? 'all' : 'hpt'
}

/**
 * The stored mode counts just where the user sees both kinds. With 'hpt' a stored 'scouting'
 * becomes 'hpt', and without a view mode the result is null.
 */
const chooseMode = (stored: PerfDashboardMode | null | undefined, viewMode: DashboardViewMode | undefined) => {
  if (!viewMode) return null
  if (viewMode === 'all') return stored ?? null
  return viewMode === 'scouting' ? PerfDashboardMode.Scouting : PerfDashboardMode.Hpt
}

/** The stored filters without what the user has lost the right to. Lists within other screens begin without filters. */
export const onValidateInitialFilters = (
  stored: Partial<PerfbiDashboardFilterValues> | null | undefined,
  perfbiTeamIds: string[],
  availableContexts: PerfDashboardContext[],
  context?: PerfDashboardContext | null,
  viewMode?: DashboardViewMode,
): PerfbiDashboardFilterValues => {
  // This is the shared default object, so callers must copy it before they change anything.
  if (!stored || context) return PERFBI_DEFAULT_LIST_FILTERS
  return {
    ...PERFBI_DEFAULT_LIST_FILTERS,
    ...stored,
    teamIds: (stored.teamIds ?? []).filter((teamId) => perfbiTeamIds.includes(teamId)),
    contextIds: (stored.contextIds ?? []).filter((contextId) => availableContexts.includes(contextId)),
    mode: chooseMode(stored.mode, viewMode),
  }
}

/**
 * Boolean is needed because the chain may end in null or in a length of 0.
 */
export const hasFiltersOnList = (filters: PerfbiDashboardFilterValues | null | undefined): boolean =>
  Boolean(
    filters &&
      (filters.isFavorite ||
        filters.dashboardType ||
        filters.methodologyId ||
        filters.visibilityId ||
        filters.mode ||
        filters.teamIds.length ||
        filters.contextIds.length),
  )

/**
 * An empty wanted list passes even when own is missing, but a missing own list fails as soon as
 * something is wanted.
 */
const shareOne = <Value>(own: readonly Value[] | null | undefined, wanted: readonly Value[]) =>
  wanted.length === 0 || (own ?? []).some((value) => wanted.includes(value))

const isWanted = (value: unknown, wanted: unknown) => !wanted || value === wanted

/**
 * The team counts only together with a context. For 'training' and team '2', a dashboard with
 * contexts ['training'] and teams ['1'] is left out.
 */
export const isOfferedIn = (
  { contexts, teamIds }: PerformanceDashboard,
  context: PerfDashboardContext | null | undefined,
  teamId: string | null | undefined,
): boolean => !context || (shareOne(contexts, [context]) && (!teamId || shareOne(teamIds, [teamId])))

export const onFilterPerbiDashboards = (
  dashboards: PerformanceDashboard[] | null | undefined,
  filters: PerfbiDashboardFilterValues,
  searchValue: string,
  context?: PerfDashboardContext | null,
  teamId?: string | null,
): PerformanceDashboard[] => {
  // A blank search becomes '', which each label includes. Otherwise both sides are folded, so
  // 'ete' finds 'Été'.
  const search = searchValue.trim() ? foldText(searchValue) : ''
  return (dashboards ?? []).filter(
    (dashboard) =>
      isOfferedIn(dashboard, context, teamId) &&
      (!filters.isFavorite || dashboard.isFavorite) &&
      isWanted(dashboard.mode, filters.mode) &&
      isWanted(dashboard.type, filters.dashboardType) &&
      isWanted(dashboard.methodology, filters.methodologyId) &&
      isWanted(dashboard.visibility, filters.visibilityId) &&
      shareOne(dashboard.teamIds, filters.teamIds) &&
      shareOne(dashboard.contexts, filters.contextIds) &&
      foldText(dashboard.label).includes(search),
  )
}
