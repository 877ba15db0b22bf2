/*
 * Drives the event types store against a test client whose requests are caught in `sent` and
 * answered or refused by hand. The tests follow which loads are sent on mount, what the lazy
 * actions take from the state instead, and how the default type of a player's session is chosen.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configEventTypes, type EventTypesProps } from './eventTypesStore'

const open = (permissions: EventTypesProps['permissions'] = {}) => {
  const { dao, sent } = createTestClient()
  const props: EventTypesProps = {
    dao,
    locale: 'en-GB',
    sportId: 'football',
    accountSubscriptionId: 'a',
    connectedUserId: 'me',
    permissions,
  }
  const store = createStore(configEventTypes, props)
  store.mount()
  // `getState` reads the view anew at each call, so an expectation after an answer sees the new
  // state.
  return { ...store, sent, getState: () => store.getView().state, props }
}

test('loads what the user may see, once, and anew in another language', async () => {
  // Without permissions, mounting asks for nothing.
  expect(open().sent).toEqual([])
  const { actions, getState, sent, props, setProps, runWatches } = open({
    player_sessions: true,
    monitoring_player: true,
  })
  expect(sent.map(({ request }) => request)).toEqual([
    'GET /product/account-subscriptions/a/training-types?locale=en-GB&sportId=football',
    'GET /product/monitoring-event-types?locale=en-GB',
  ])
  sent[0].answer({
    types: [
      { id: '1', label: 'Gym', activeInAccount: true },
      { id: '2', label: 'Old' },
    ],
    defaultId: '1',
  })
  // "Other" gets the id `other`, which puts it behind "Zebra"; the unnamed type comes first.
  const labels = ['Zebra', 'Other', null, 'Alpha']
  sent[1].answer({ types: labels.map((label) => ({ id: label?.toLowerCase() ?? 'unnamed', label })) })
  await expect.poll(() => getState().monitoringTypes).toHaveLength(4)
  expect(await actions.onLazyGetTrainingTypes()).toMatchObject({ defaultId: '1', types: [{ id: '1' }, { id: '2' }] })
  expect(sent).toHaveLength(2)
  expect(getState().sessionTypes.map(({ id }) => id)).toEqual(['1'])
  expect(getState().monitoringTypes.map(({ label }) => label)).toEqual([null, 'Alpha', 'Zebra', 'Other'])

  // The new language changes the store's owner: the old types are gone at once, and two more
  // requests make four.
  setProps({ ...props, permissions: { ...props.permissions }, locale: 'fr-FR' })
  runWatches()
  expect(getState().allSessionTypes).toEqual([])
  expect(sent).toHaveLength(4)
})

test('a failed load can be repeated', async () => {
  const { actions, getView, sent } = open()
  const call = actions.onLazyGetTrainingTypes()
  sent[0].refuse()
  await expect(call).rejects.toThrow('503')
  expect(getView().errorMap.onGetTrainingTypes).toBeInstanceOf(Error)
  // The refused load left the list empty, so the lazy action sends a second request.
  actions.onLazyGetTrainingTypes()
  expect(sent).toHaveLength(2)
})

test.each([
  [true, 'individual'],
  [false, 'team'],
])("a player's individual session, in use: %s", async (activeInAccount, defaultId) => {
  const { actions, getState, sent } = open()
  // Both accounts are asked before either answer arrives; neither answer may push the other out of
  // the map.
  const calls = [actions.onGetPlayerSessionTypes('b'), actions.onGetPlayerSessionTypes('c')]
  sent[0].answer({ types: [{ id: 'individual', label: 'Individual', activeInAccount }], defaultId: 'team' })
  sent[1].answer({ types: null, defaultId: null })
  await Promise.all(calls)
  expect(await actions.onLazyGetPlayerSessionTypes('b')).toMatchObject({ defaultId, types: [{ id: 'individual' }] })
  expect(getState().playerSessionTypesAccountMap.c).toEqual({ defaultSessionType: null, sessionTypesMap: {} })
})
