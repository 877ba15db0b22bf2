/*
 * Runs the store of people's data against a test client whose requests are answered or refused by
 * hand, which puts the order of the replies in the test's control.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { defaultAppConfiguration } from '#/session/profile/featureAccess'
import { createStore } from '#/store/engine'
import { userDataContxt } from './userDataStore'

/**
 * Only the scouting feature varies. getMap reads the view anew at each call, so it shows the state
 * after the latest answer.
 */
const open = (scouting: boolean) => {
  const { dao, sent } = createTestClient()
  const feature = { ...defaultAppConfiguration.feature, scouting }
  const props = { dao, accountSubscriptionId: 'a', connectedUserId: 'me', featureAccess: { feature } }
  const store = createStore(userDataContxt, props)
  store.mount()
  return { ...store, sent, getMap: () => store.getView().state.userAdditionalDataMap }
}

test('nobody is asked for twice, not even who is unknown', async () => {
  const { actions, sent, getMap } = open(true)
  const first = actions.onLazyGetUsersAdditionnalData(['a', 'b'])
  sent[0].answer({ users: { a: { birthDate: '2000-01-01' } } })
  await first
  const second = actions.onLazyGetUsersAdditionnalData(['b', 'c'])
  // The first answer said nothing of b, which left it with an empty entry, so only c goes out.
  expect(sent[1].body).toEqual({ userIds: ['c'] })
  sent[1].refuse()
  await second
  // A refused load writes no entry: c stays unknown and can be asked for again.
  expect(getMap()).toEqual({ a: { birthDate: '2000-01-01' }, b: {} })
  actions.onLazyGetUsersAdditionnalData(['b', 'c'], true)
  expect(sent[2].body).toEqual({ userIds: ['b', 'c'] })
})

test('loads of single users run side by side', async () => {
  const { actions, sent, getMap, getView } = open(true)
  const calls = [actions.onGetUserAdditionalData('a'), actions.onGetUserAdditionalData('b')]
  // The answers come in the reverse order of the calls, and the refusal of a leaves the data of b
  // alone.
  sent[1].answer({ users: { b: { shirtNumber: 9 } } })
  sent[0].refuse()
  await Promise.all(calls)
  expect(getMap()).toEqual({ b: { shirtNumber: 9 } })
  expect(getView().errorParallelMap.onGetUserAdditionalData).toEqual({ a: expect.any(Error) })
})

test('without scouting nothing is asked', async () => {
  const { actions, sent, getMap } = open(false)
  await actions.onLazyGetUsersAdditionnalData(['a'])
  expect([getMap(), sent]).toEqual([{ a: {} }, []])
})
