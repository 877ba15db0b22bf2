/*
 * Plays two overlapping requests for one user's comments, answered in reverse order, and checks
 * that the late, shorter answer does not replace the full list.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configTeamPlayersStatus } from './teamPlayersStatusStore'

test('a comment written before the others came does not hide them', async () => {
  const { dao, sent } = createTestClient()
  const { actions, getView, mount } = createStore(configTeamPlayersStatus, {
    dao,
    accountSubscriptionId: 'acc',
    dashboardSeasonId: 's',
    dashboardGroups: [],
    allTeamsPermissionsMap: {},
    teamsPerSeason: {},
    currentSeasonTeamPlayersMap: {},
  })
  mount()
  const [older, newer] = ['2026-01-01', '2026-02-01'].map((date) => ({ id: date, content: 'Ankle', date }))
  const early = actions.onGetUserComment('ana')
  // No list is known for ana yet, so this sends the second request instead of storing the new
  // comment alone.
  actions.onAddComment('ana', newer)
  sent[1].answer([older, newer])
  sent[0].answer([older])
  await early
  expect(getView().state.commentsMap.ana).toEqual([newer, older])
})
