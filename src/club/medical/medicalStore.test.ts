/*
 * Runs the medical actions against a test client that records each request and lets the test
 * answer or refuse it by its index. The tests count requests to show when the lazy actions go to
 * the server and when they are content with the state.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { NotFoundError } from '#/api/errors'
import { createStore } from '#/store/engine'
import { type MedicalProps, medicalCtxActions } from './medicalStore'

const status = 'GET /product/medical/account-subscriptions/a/providers/askamon/status'

/**
 * Only some of the props are given, hence the cast. Each call builds its own client and store, so
 * no request or status carries over between tests.
 */
const open = (havePartnerAccess: boolean) => {
  const { dao, sent } = createTestClient()
  const props = { dao, accountSubscriptionId: 'a', acls: [], visibleTeamIds: [], havePartnerAccess }
  const { actions, getView, subscribe } = createStore(medicalCtxActions, props as unknown as MedicalProps)
  return { actions, getView, getState: () => getView().state, subscribe, sent }
}

test('an account without the provider never asks for it', async () => {
  const { actions, getState, sent } = open(false)
  expect(await actions.onLazyGetProviderSync()).toEqual([])
  expect(await actions.onResyncProviderConsultation('c')).toBe(false)
  expect(getState()).toMatchObject({ providerStatus: 'disconnected', resynchConsultationDates: {} })
  expect(sent).toEqual([])
})

test('a provider that is not there is not asked again, one that fails is', async () => {
  const { actions, getState, sent } = open(true)
  const failing = actions.onLazyGetProviderSync()
  // The request goes out only after awaited steps, so its index can't be used at once.
  await expect.poll(() => sent).toHaveLength(1)
  sent[0].refuse()
  await expect(failing).rejects.toThrow()
  // A failure leaves the status as it was, which is why the next lazy call sends a second request.
  expect(getState().providerStatus).toBe('none')

  const asking = actions.onLazyGetProviderSync()
  await expect.poll(() => sent).toHaveLength(2)
  sent[1].refuse(new NotFoundError({ status: 404 }))
  expect(await asking).toEqual([])
  await actions.onLazyGetProviderSync()
  expect(sent.map(({ request }) => request)).toEqual([status, status])
  expect(getState().providerStatus).toBe('disconnected')
})

test('lists that are there don’t give way to placeholders when another screen asks for them', async () => {
  const { actions, getView, subscribe, sent } = open(false)
  const loading = actions.onLazyGetMedicalData()
  // The answers follow the order in which the action takes its results apart. The types must not
  // be empty, since their map decides whether the data counts as loaded.
  sent[0].answer({ diagnostics: [] })
  sent[1].answer({ localizations: [] })
  sent[2].answer({ types: [{ id: 'tackle', label: 'Tackle' }] })
  await loading
  const seen: unknown[] = []
  subscribe(() => seen.push(getView().loadingMap.onLazyGetMedicalData))
  await actions.onLazyGetMedicalData()
  expect(seen).not.toContain(true)
  expect(sent).toHaveLength(3)
})
