/*
 * Runs the real store against a test client whose requests are answered by hand, to pin down which
 * answer wins and when the loading flag may rise.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configMedicalPlayer, type MedicalPlayerProps } from './medicalPlayerStore'

test('the consultations are the latest ones, and stay on the screen while others ask for them', async () => {
  const { dao, sent } = createTestClient()
  const { actions, getView, subscribe } = createStore(configMedicalPlayer, {
    dao,
    accountSubscriptionId: 'a',
    userId: 'u',
    canLoadInjuries: true,
    onSetMedicalViewState: () => undefined,
  } as unknown as MedicalPlayerProps)
  const before = actions.onLazyGetUserInjuries()
  const afterSave = actions.onLazyGetUserInjuries(true)
  // The forced second request is answered first with two records; the older answer, with one,
  // arrives later and must not replace them.
  sent[1].answer([{ id: 'old' }, { id: 'new' }])
  await afterSave
  sent[0].answer([{ id: 'old' }])
  await before
  expect(getView().state.allSeasonsInjuries).toHaveLength(2)

  // The list is filled now, so an unforced call must not raise the inner loading flag.
  const seen: unknown[] = []
  subscribe(() => seen.push(getView().loadingMap.onGetUserInjuries))
  await actions.onLazyGetUserInjuries()
  expect(seen).not.toContain(true)
})
