/*
 * Checks the store alone, without React, by answering two overlapping loads one at a time.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { type DashboardProps, dashboardActions } from './dashboardStore'

/**
 * A timer fires after the promise callbacks already waiting, so the store has handled an answer by
 * then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

test('a refresh lasts until its own answers are there, not those of the first load', async () => {
  const answers: ((value: never) => void)[] = []
  const props: DashboardProps = {
    permissions: {},
    profileUserType: 'coach',
    allTeamsPermissionsMap: {},
    featureAccess: defaultAppConfiguration,
    dao: createTestClient().dao,
    accountSubscriptionId: 'a',
    dashboardSeasonId: 's',
    teamsPerSeason: {},
    currentProfileKey: 'coach',
    onLazyGetCurrentSeasonPlayers: () => Promise.reject(new Error('This user sees no players')),
    // Each call stays open until the test answers it: answers[0] belongs to the first load,
    // answers[1] to the refresh.
    onLazyGetFormTypes: () => new Promise((resolve) => answers.push(resolve)),
  }
  const { actions, getView } = createStore(dashboardActions, props)
  const isRefreshing = async () => {
    await settle()
    return getView().state.refreshing
  }
  actions.onInitDashboard()
  actions.onRefresh()
  // The first load isn't forced, so its success must leave refreshing true.
  answers[0]({} as never)
  expect(await isRefreshing()).toBe(true)
  answers[1]({} as never)
  expect(await isRefreshing()).toBe(false)
})
