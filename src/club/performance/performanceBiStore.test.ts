/*
 * Drives the dashboard store with a test client whose requests are answered by hand, so that the
 * state can be read while one is still open. It covers a favourite that is refused and preferred
 * contexts that are set and taken back.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { globalConfig, setGlobalConfig } from '#/store/globalConfig'
import { optimisticActions } from '#/store/optimisticActions'
import { type PerformanceBiProps, PREFERRED_DASHBOARDS_PREFERENCE, performanceBiCtx } from './performanceBiStore'

test('a mark shows before it is saved, so that nobody takes it back by pressing again', async () => {
  setGlobalConfig({ ...globalConfig, defaultMiddlewares: [optimisticActions()] })
  const { dao, sent } = createTestClient()
  // This promise never settles, so the preferred contexts below have to show without waiting for
  // it.
  userPreferences.init({}, () => new Promise(() => undefined))
  const store = createStore(performanceBiCtx, {
    dao,
    accountSubscriptionId: 'A',
    connectedUserId: 'me',
    visibleTeamIds: [],
    allTeamsPermissionsMap: {},
    featureAccess: { feature: { scouting: true } },
  } as unknown as PerformanceBiProps)
  store.mount()
  const { actions } = store
  const read = () => store.getView().state
  const loading = actions.onGetDashboard()
  // Requests are numbered in the order they were sent: the list is 0, the favourite 1.
  sent[0].answer([{ id: 'd', mode: 'scouting' }])
  await loading

  const marking = actions.onToggleFavoriteDashboard('d')
  expect(read().dashboards[0].isFavorite).toBe(true)
  sent[1].refuse()
  await marking
  // The refusal restores the dashboard as it was loaded, without a mark.
  expect(read().dashboards[0].isFavorite).toBeFalsy()

  actions.onTogglePreferredDashboardContext('scouting', 'd')
  actions.onTogglePreferredDashboardContext('scouting_player', 'd')
  // The second press on the same pair clears it to null and leaves the other context alone.
  actions.onTogglePreferredDashboardContext('scouting', 'd')
  const preferred = { scouting: null, scouting_player: 'd' }
  expect(read().preferredDashboardContextMap).toEqual(preferred)
  expect(userPreferences.get(PREFERRED_DASHBOARDS_PREFERENCE)).toEqual(preferred)
})
