/*
 * Covers the translation of attendance labels and the life of the statuses store. The store runs
 * on a test client that records requests in `sent`, where each waits until the test answers or
 * refuses it. Counting them shows when a lazy action really asked.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configAccountGenericStatuses } from './accountGenericStatusesStore'
import { convertAttendanceStatusFromGeneric } from './accountStatusServices'

// Regions are ignored: for pt-BR the pt_PT entry wins because it comes first. An empty first match
// isn't skipped in favour of a later one, so the third row ends at the status's own label.
test.each([
  ['pt-BR', { pt_PT: 'Atrasado', 'pt-BR': 'Atraso' }, 'Atrasado'],
  ['fr_FR', { 'en-GB': 'Late', FR: 'En retard' }, 'En retard'],
  ['fr-FR', { 'fr-CA': '', 'fr-FR': 'En retard' }, 'Own label'],
  ['fr-FR', null, 'Own label'],
])('in %s the first translation of the language counts: %j', (locale, translations, label) => {
  const status = { id: '1', label: 'Own label', disabled: true, translations }
  // The groups are joined in the order they arrive, 'b' before 'a', and an empty list adds
  // nothing.
  const answer = { customerAttendanceStatuses: { b: { x: [status], a: [] }, a: { y: [{ id: '2', label: 'Last' }] } } }
  expect(convertAttendanceStatusFromGeneric(answer, locale)).toEqual([
    { ...status, label },
    { id: '2', label: 'Last' },
  ])
})

test('nothing is loaded before somebody asks, and another account begins empty', async () => {
  const { dao, sent } = createTestClient()
  const props = { dao, accountSubscriptionId: 'A', locale: 'en-GB' }
  const { actions, getView, ...store } = createStore(configAccountGenericStatuses, props)
  store.mount()
  expect(sent).toEqual([])

  const asked = actions.onLazyGetAccountGenericStatuses()
  sent[0].answer({ statuses: {} })
  await asked
  await actions.onLazyGetAccountGenericStatuses()
  expect(sent).toHaveLength(1)

  const refused = actions.onLazyGetAttendanceStatuses()
  sent[1].refuse()
  await expect(refused).rejects.toThrow()
  // The lazy action passes the call on to the other one, so a single refusal is recorded under
  // both names.
  expect(Object.keys(getView().errorMap)).toEqual(
    expect.arrayContaining(['onGetAttendanceStatuses', 'onLazyGetAttendanceStatuses']),
  )

  // Without an account the lazy actions still answer, but from fixed values: the count stays at
  // the two requests sent before.
  store.setProps({ ...props, accountSubscriptionId: null as never })
  store.runWatches()
  expect(getView().state.accountGenericStatuses).toBeNull()
  expect(await actions.onLazyGetAccountGenericStatuses()).toEqual({ statuses: {} })
  expect(await actions.onLazyGetAttendanceStatuses()).toBeNull()
  expect(sent).toHaveLength(2)
})
