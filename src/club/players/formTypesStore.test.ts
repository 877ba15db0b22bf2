/*
 * Runs the form types store without React against a test client that records requests and lets
 * each test answer them. The tests cover sorting and filtering, reuse of loaded types, a change of
 * language, and scouts.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configFormTypes, type FormTypesProps } from './formTypesStore'

/**
 * Mounts at once, so the first request is already in sent when this returns.
 */
const open = (profileUserType: FormTypesProps['profileUserType']) => {
  const { dao, sent } = createTestClient()
  const props = { dao, accountSubscriptionId: 'a', locale: 'en-GB', connectedUserId: 'me', profileUserType }
  const store = createStore(configFormTypes, props)
  store.mount()
  return { ...store, sent, props }
}

test('statuses out of use are still known, and come anew in another language', async () => {
  const { actions, sent, getView, props, ...store } = open('coach')
  expect(sent.map(({ request }) => request)).toEqual(['GET /product/account-subscriptions/a/form-types?locale=en-GB'])
  const types = [
    { id: 'malade', label: 'Sick', activeInAccount: true },
    { id: 'absent', label: 'Absent', activeInAccount: true },
    { id: 'blesse', label: 'Injured', order: 2, activeInAccount: false },
    { id: 'apte', label: 'Fit', order: 1, activeInAccount: true },
  ]
  // Answered out of order on purpose: Sick stands before Absent, and neither has an order.
  sent[0].answer({ types, defaultStatusId: 'apte' })
  await expect.poll(() => getView().state.formTypes.map(({ label }) => label)).toEqual(['Fit', 'Absent', 'Sick'])
  expect(getView().state.formTypesMap.blesse).toMatchObject({ label: 'Injured' })
  // The third call for the types finds them in the state, so the count of requests stays at one.
  expect(await actions.onLazyGetFormTypes()).toMatchObject({ defaultStatusId: 'apte' })
  expect(sent).toHaveLength(1)

  // The locale is part of the owner: the old labels vanish before the new answer arrives.
  store.setProps({ ...props, locale: 'fr-FR' })
  store.runWatches()
  expect(getView().state.allFormTypes).toEqual([])
  expect(sent).toHaveLength(2)
})

test('scouts have none', async () => {
  // Even a forced call sends nothing for a scout.
  const { actions, sent } = open('scout')
  expect(await actions.onLazyGetFormTypes(true)).toEqual({ types: [], defaultStatusId: null })
  expect(sent).toEqual([])
})
