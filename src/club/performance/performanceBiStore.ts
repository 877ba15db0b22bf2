/*
 * Configures the store of performance dashboards: its first state, its requests and how their
 * answers change the state. Team rights are worked out once in the initial state and later decide
 * which loaded dashboards are kept. Dashboards come from the back end, while the preferred
 * dashboard of each context lives in the user's preferences. Both toggles change the state before
 * their request is done.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetPerformanceListDashboard, onToggleFavoritePerformnanceDashboard } from '#/api/services/performance'
import { translate } from '#/i18n/toolkit'
import { compareLabels } from '#/model/compareTexts'
import { userPreferences } from '#/session/PreferenceManager'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import type { ModuleFlags } from '#/session/profile/permissions'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { PerformanceDashboard } from './dashboardRecords'
import {
  filterDashboardWithoutRights,
  getPerfBiAvailableContexts,
  retrieveAllTeamsWithPerbiPermissions,
} from './dashboardRights'
import type { PerformanceBiActions, PerformanceBiState, PreferredDashboards } from './PerformanceBiContext'

/**
 * Saved choices are found under this key, so renaming it would leave them behind.
 */
export const PREFERRED_DASHBOARDS_PREFERENCE = 'web.perfbi.preferred_context_dashboard'

export type PerformanceBiProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  connectedUserId: string | null
  visibleTeamIds: string[]
  allTeamsPermissionsMap: Record<string, Partial<ModuleFlags> | undefined>
  featureAccess: Pick<AppConfiguration, 'feature'>
}

const toggleMessages = {
  getSuccessMessage: () => translate('success.put'),
  getErrorMessage: () => translate('errors.put'),
}

export const performanceBiCtx: StoreConfig<PerformanceBiState, PerformanceBiProps, PerformanceBiActions> = {
  name: 'PerformanceBi',
  getInitialState: ({ visibleTeamIds, allTeamsPermissionsMap, featureAccess }) => {
    // Serves twice: for the contexts offered here and for filtering the dashboards once they are
    // loaded.
    const perfbiTeamIds = retrieveAllTeamsWithPerbiPermissions(visibleTeamIds, allTeamsPermissionsMap)
    return {
      dashboards: [],
      perfbiTeamIds,
      availableContexts: getPerfBiAvailableContexts(perfbiTeamIds, featureAccess.feature.scouting),
      preferredDashboardContextMap: userPreferences.get<PreferredDashboards>(PREFERRED_DASHBOARDS_PREFERENCE) ?? {},
    }
  },
  initialActionsMarkedLoading: ['onGetDashboard'],
  // The user, the account and the team rights that the state belongs to; the dashboards of one
  // account or set of rights mean nothing for another.
  getOwner: ({ connectedUserId, accountSubscriptionId, visibleTeamIds, allTeamsPermissionsMap }) => [
    connectedUserId,
    accountSubscriptionId,
    visibleTeamIds,
    allTeamsPermissionsMap,
  ],
  actions: {
    onGetDashboard: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Without an account there is nothing to ask for, and the empty list takes the same path
      // through the effects as an answer would.
      getPromise: async ({ p: { dao, accountSubscriptionId } }) =>
        accountSubscriptionId
          ? onGetPerformanceListDashboard<PerformanceDashboard>(dao, accountSubscriptionId)
          : Promise.resolve([]),
      // The filter builds a new array, so sorting in place leaves the response untouched.
      effects: ({ s, res }) => ({
        dashboards: filterDashboardWithoutRights(res, s.perfbiTeamIds).sort(compareLabels),
      }),
    },
    onLazyGetDashboard: {
      isErrorManaged: true,
      // An empty list counts as not loaded, so it is asked for again; a filled one is reloaded
      // only with force. Going through the action applies the filter and order above.
      getPromise: ({ s, a, args: [force] }) => (force || s.dashboards.length === 0 ? a.onGetDashboard() : null),
    },
    onToggleFavoriteDashboard: {
      ...toggleMessages,
      getPromise: ({ p, args: [dashboardId] }) =>
        onToggleFavoritePerformnanceDashboard(p.dao, p.accountSubscriptionId, dashboardId),
      // Shown at once: on a slow line a second press would take the first one back.
      optimisticEffects: ({ s, args: [dashboardId] }) => ({
        dashboards: s.dashboards.map((dashboard) =>
          dashboard.id === dashboardId ? { ...dashboard, isFavorite: !dashboard.isFavorite } : dashboard,
        ),
      }),
    },
    onTogglePreferredDashboardContext: {
      ...toggleMessages,
      // Preferences keep a change even when it can't be sent.
      preEffects: ({ s: { preferredDashboardContextMap: map }, args: [context, dashboardId] }) => ({
        preferredDashboardContextMap: { ...map, [context]: map[context] === dashboardId ? null : dashboardId },
      }),
      // Runs after preEffects, so the map in the state already holds the change. With 'd'
      // preferred in a context, pressing 'd' saves null there, and pressing another id saves that
      // one.
      getPromise: ({ s }) => userPreferences.set(PREFERRED_DASHBOARDS_PREFERENCE, s.preferredDashboardContextMap),
    },
  },
}
