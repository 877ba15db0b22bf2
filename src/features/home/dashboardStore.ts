/*
 * Defines the state and actions behind the home. The widgets are read from the preferences at
 * once, while players, groups and form types load after the first display through onInitDashboard.
 * A pull sets refreshing and forces that same load, and its end, good or bad, clears the flag; the
 * widget frames watch the flag to reload their own data. A change of season or rights also forces
 * the load.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetCommunityGroups } from '#/api/services/players'
import type { FormTypesValue } from '#/club/players/FormTypesContext'
import type { PlayersValue } from '#/club/players/PlayersContext'
import type { TeamsPerSeason } from '#/session/profile/seasons'
import type { SdkContextValue } from '#/session/SdkContext'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { DashboardActions, DashboardDerivedState, DashboardState } from './DashboardContext'
import {
  hasTeamWithPlayers,
  readWidgets,
  saveWidgets,
  validateDefaultVisibleWidgets,
  type WidgetEntry,
} from './widgetRules'

export type DashboardProps = Pick<
  SdkContextValue,
  'permissions' | 'profileUserType' | 'allTeamsPermissionsMap' | 'featureAccess'
> &
  Pick<PlayersValue, 'onLazyGetCurrentSeasonPlayers'> &
  Pick<FormTypesValue, 'onLazyGetFormTypes'> & {
    dao: APIClient
    accountSubscriptionId: string | null
    dashboardSeasonId: string | null
    teamsPerSeason: TeamsPerSeason
    /** Each profile of a user has a home of its own. */
    currentProfileKey: string
  }

/**
 * A season without an entry gives an empty list, never undefined.
 */
const getTeamIds = ({ teamsPerSeason, dashboardSeasonId }: DashboardProps) =>
  teamsPerSeason[dashboardSeasonId ?? ''] ?? []

/**
 * Both the stored entries and a new choice by the user pass through here, so the same rules hold
 * for both.
 */
const chooseWidgets = (
  { permissions, profileUserType, allTeamsPermissionsMap, featureAccess }: DashboardProps,
  entries: WidgetEntry[] | undefined,
) => validateDefaultVisibleWidgets(permissions, profileUserType, allTeamsPermissionsMap, featureAccess, entries)

/**
 * Also applied when the rights change: the groups are emptied, refreshing ends, and the stored
 * widgets are judged again under the new rights.
 */
const getInitialState = (props: DashboardProps): DashboardState => ({
  refreshing: false,
  dashboardTeamIds: getTeamIds(props),
  dashboardGroups: [],
  widgets: chooseWidgets(props, readWidgets(props.currentProfileKey)),
})

/**
 * A change here replaces only the team ids in the state; the forced load that follows brings the
 * groups of the new season.
 */
const getSeason = ({ dashboardSeasonId, teamsPerSeason }: DashboardProps) => [dashboardSeasonId, teamsPerSeason]
const getRights = ({ permissions, profileUserType, allTeamsPermissionsMap }: DashboardProps) => [
  permissions,
  profileUserType,
  allTeamsPermissionsMap,
]

export const dashboardActions: StoreConfig<DashboardState, DashboardProps, DashboardActions, DashboardDerivedState> = {
  name: 'DashboardContext',
  getInitialState,
  derivedState: {
    allGroupsMap: {
      getDeps: ({ s }) => [s.dashboardGroups],
      // If two groups had the same id, the later one would win.
      get: ({ s }) => Object.fromEntries(s.dashboardGroups.map((group) => [group.id, group])),
    },
  },
  initialActionsMarkedLoading: ['onInitDashboard'],
  // After the first display: what the widgets show first doesn't wait for it.
  onMountDeferred: ({ a }) => a.onInitDashboard(),
  onPropsChange: [
    { getDeps: getSeason, effects: ({ p }) => ({ dashboardTeamIds: getTeamIds(p) }) },
    { getDeps: getRights, effects: ({ p }) => getInitialState(p) },
    { getDeps: (props) => [...getSeason(props), ...getRights(props)], sideEffects: ({ a }) => a.onInitDashboard(true) },
  ],
  actions: {
    onRefresh: {
      // Set before the load starts, so that the end of the load has something to clear.
      effects: () => ({ refreshing: true }),
      sideEffects: ({ a }) => a.onInitDashboard(true),
    },

    onRefreshDone: () => ({ refreshing: false }),

    onInitDashboard: {
      isErrorManaged: true,
      // Promise.all waits for all three and fails with the first that rejects, which is why the
      // two lazy actions here must reject instead of swallowing their errors.
      getPromise: ({ p, a, args: [force] }) =>
        Promise.all([a.onLazyGetPlayers(force), a.onLazyGetCommunityGroups(force), p.onLazyGetFormTypes(force)]),
      // The first load may still be running when the user pulls to refresh.
      sideEffects: ({ a, args: [force] }) => (force ? a.onRefreshDone() : undefined),
      // Without this, a failed refresh would leave refreshing true and the scroll view would go on
      // showing it.
      errorSideEffects: ({ a }) => a.onRefreshDone(),
    },

    onLazyGetPlayers: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      // Null means that nothing is requested, for a user who has no team with players.
      getPromise: ({ p, args: [force] }) =>
        hasTeamWithPlayers(p.allTeamsPermissionsMap) ? p.onLazyGetCurrentSeasonPlayers(force) : null,
    },

    onLazyGetCommunityGroups: {
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: ({ s: { dashboardGroups }, p, args: [force] }) => {
        const { dao, accountSubscriptionId, dashboardSeasonId, allTeamsPermissionsMap } = p
        // An empty list counts as not loaded. With 3 groups an unforced call asks for nothing,
        // with 0 it asks again, even if the last answer was empty.
        const isNeeded = force || dashboardGroups.length === 0
        // The subscription and a team with players are needed even when forced. The season isn't
        // checked and may be passed as null.
        return isNeeded && accountSubscriptionId && hasTeamWithPlayers(allTeamsPermissionsMap)
          ? onGetCommunityGroups(dao, accountSubscriptionId, dashboardSeasonId)
          : null
      },
      // Replaces the whole list; allGroupsMap follows, as it depends on it.
      effects: ({ res }) => ({ dashboardGroups: res }),
    },

    onWidgetsChange: {
      // The user's entries are checked against the rights before they reach the state.
      effects: ({ p, args: [entries] }) => ({ widgets: chooseWidgets(p, entries) }),
      // Saves the widgets of the state, not the raw entries, under the key of the current profile,
      // where getInitialState reads them.
      sideEffects: ({ s, p }) => saveWidgets(p.currentProfileKey, s.widgets),
    },
  },
}
