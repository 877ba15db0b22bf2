/*
 * Checks that an overtaken answer cannot replace a newer one, using a client whose requests are
 * answered by hand.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configScoutingPlayer, type ScoutingPlayerProps } from './scoutingPlayerStore'

test('a player who was changed is not shown again as he was', async () => {
  const { dao, sent } = createTestClient()
  // Must be async, because the store calls `catch` on what the status loader returns.
  const loadNothing = async () => undefined
  const { actions, getView } = createStore(configScoutingPlayer, {
    dao,
    accountSubscriptionId: 'acc',
    userId: 'u',
    onGetUserStatus: loadNothing,
    onGetEntityAdditionalData: loadNothing,
    onLazyGetScoutingPlayerStatuses: loadNothing,
  } as unknown as ScoutingPlayerProps)
  const before = actions.onGetPlayer()
  const after = actions.onGetPlayer()
  // The second request is answered first, so the older record arrives last and has to be dropped.
  sent[1].answer({ korvelUserId: 'u', lastName: 'New' })
  await after
  sent[0].answer({ korvelUserId: 'u', lastName: 'Old' })
  await before
  expect(getView().state.rawPlayer?.lastName).toBe('New')
})
