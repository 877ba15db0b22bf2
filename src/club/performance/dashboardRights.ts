/*
 * Works out which performance dashboards and contexts a user may have. The visible teams are first
 * narrowed to those with the performance_bi flag; that list then opens the contexts outside
 * scouting and lets through the dashboards that share a team with it. Scouting contexts hang on a
 * separate switch, and scouting dashboards pass by their mode alone. Missing lists count as empty.
 */
import { PerfDashboardContext, PerfDashboardMode } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { ModuleFlags } from '#/session/profile/permissions'
import type { PerformanceDashboard } from './dashboardRecords'

const scoutingContexts: readonly unknown[] = [
  PerfDashboardContext.Scouting,
  PerfDashboardContext.ScoutingPlayer,
  PerfDashboardContext.ScoutingShortlist,
]

export const isValidScoutingContext = (context: unknown): boolean => scoutingContexts.includes(context)

type Contexts = Maybe<PerfDashboardContext[]>

export const doesDashCtxContainHPTCtx = (contexts: Contexts): boolean =>
  (contexts ?? []).some((context) => !isValidScoutingContext(context))

export const doesDashCtxContainScoutingCtx = (contexts: Contexts): boolean =>
  (contexts ?? []).some(isValidScoutingContext)

/**
 * False for an empty or missing list, since at least one scouting context has to be there.
 */
export const hasOnlyScoutingContextsAvailable = (contexts: Contexts): boolean =>
  doesDashCtxContainScoutingCtx(contexts) && !doesDashCtxContainHPTCtx(contexts)

export const retrieveAllTeamsWithPerbiPermissions = (
  visibleTeamIds: Maybe<string[]>,
  allTeamsPermissionsMap: Maybe<Record<string, Partial<ModuleFlags> | undefined>>,
): string[] => (visibleTeamIds ?? []).filter((teamId) => allTeamsPermissionsMap?.[teamId]?.performance_bi)

/** Nobody is offered the shortlists' context. */
export const getPerfBiAvailableContexts = (
  perfbiTeamIds: string[],
  scouting: Maybe<boolean>,
): PerfDashboardContext[] => [
  ...(perfbiTeamIds.length > 0
    ? Object.values(PerfDashboardContext).filter((context) => !isValidScoutingContext(context))
    : []),
  ...(scouting ? [PerfDashboardContext.Scouting, PerfDashboardContext.ScoutingPlayer] : []),
]

/**
 * A dashboard of another mode without teams is left out. The result is a new array, so a caller
 * may sort it in place.
 */
export const filterDashboardWithoutRights = (
  dashboards: Maybe<PerformanceDashboard[]>,
  perfbiTeamIds: string[],
): PerformanceDashboard[] =>
  (dashboards ?? []).filter(
    ({ mode, teamIds }) =>
      mode === PerfDashboardMode.Scouting || (teamIds ?? []).some((teamId) => perfbiTeamIds.includes(teamId)),
  )
