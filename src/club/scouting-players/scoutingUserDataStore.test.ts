/*
 * Runs the store without any component, against a client that keeps each request in `sent` until a
 * test answers or refuses it. The indexes follow the order in which the actions are called, so
 * moving a call changes which request a test answers.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { createStore } from '#/store/engine'
import { scUserDataManagerOptions } from './scoutingUserDataStore'

const open = () => {
  const { dao, sent } = createTestClient()
  const session = { dao, accountSubscriptionId: 'a', connectedUserId: 'me', locale: 'en-GB' }
  const store = createStore(scUserDataManagerOptions, { ...session, canViewStatuses: true, hasScouting: true })
  // The last test needs this: mounting registers the listeners for the messages.
  store.mount()
  return { ...store, sent, getState: () => store.getView().state }
}

test('of two lists that load at once, the later request serves both', async () => {
  const { actions, sent, getState } = open()
  actions.onGetUsersStatuses(['one'])
  const statuses = actions.onGetUsersStatuses(['two'])
  actions.onGetEntitiesAdditionalsData(['one'], ['team'])
  const entities = actions.onGetEntitiesAdditionalsData(['two'])
  // Requests 0 and 2 are never answered, so the entries of both players can only come from 1 and
  // 3. Whoever the answer leaves out, such as "two" among the statuses, ends with an empty entry.
  expect(sent[1].body).toEqual({ userIds: ['one', 'two'] })
  expect(sent[3].body).toEqual({ userIds: ['one', 'two'], teamIds: ['team'] })
  sent[1].answer({ userStatuses: { one: { id: 'watch' } } })
  sent[3].answer({ userData: { two: { notesCount: 2 } }, teamData: {} })
  await Promise.all([statuses, entities])
  expect(getState()).toMatchObject({
    userStatusMap: { one: { id: 'watch' }, two: {} },
    userStatusLoadingMap: {},
    entityAdditionalDataMap: { userData: { one: {}, two: { notesCount: 2 } }, teamData: { team: {} } },
    entityLoadingMap: {},
  })
})

test('a list that has loaded ends the failure of a player', async () => {
  const { actions, sent, getState, getView } = open()
  const failing = actions.onGetUserStatus('one')
  sent[0].refuse()
  await failing
  expect(getView().errorParallelMap.onGetUserStatus.one).toBeTruthy()
  // The list succeeds under another action than the one that failed, yet it has to clear that
  // action's error for the player.
  const list = actions.onGetUsersStatuses(['one'])
  sent[1].answer({ userStatuses: { one: { id: 'watch' } } })
  await list
  expect(getState().userStatusMap).toEqual({ one: { id: 'watch' } })
  expect(getView().errorParallelMap.onGetUserStatus.one).toBeUndefined()
})

test('the counts of a player follow what is done about him anywhere', async () => {
  const { sent, getState } = open()
  // No action is called here; the message alone must cause the request.
  PubSub.notify(PubSubMessageType.UpdateShortlist, { shortlistId: 's', userId: 'one' })
  sent[0].answer({ userData: { one: { shortlistsCount: 1 } } })
  await expect.poll(() => getState().entityAdditionalDataMap.userData.one).toEqual({ shortlistsCount: 1 })
})
