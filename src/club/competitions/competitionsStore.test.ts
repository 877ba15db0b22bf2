/*
 * Runs the competitions store against a client whose requests are answered by hand, to check when
 * the lazy actions ask and when they reuse what is stored.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configCompetitions } from './competitionsStore'

test('competitions are asked for until there are some, and anew in another language', async () => {
  const { dao, sent } = createTestClient()
  const props = { dao, sportId: 'handball', locale: 'en-GB', teamIds: ['own'] } as const
  const store = createStore(configCompetitions, { ...props, teamIds: [...props.teamIds] })
  store.mount()
  const { actions } = store
  // The empty first answer counts as nothing loaded, so the second round asks again. That makes
  // two requests, and the federation's is sent[2].
  for (const answer of [[], [{ id: '22', name: 'League' }]]) {
    const load = actions.onLazyGetCompetitions()
    sent.at(-1)?.answer(answer)
    expect(await load).toEqual(answer)
  }
  expect(await actions.onLazyGetCompetitions()).toHaveLength(1)

  const federation = actions.onLazyGetCompetitionsXRHB()
  expect(sent[2]).toMatchObject({ request: 'POST /competitions/xrhb/competitions', body: { teamIds: ['own'] } })
  sent[2].answer({ competitions: { own: ['22'] } })
  await federation
  // Other teams still get the stored answer, and no fourth request goes out.
  expect(await actions.onLazyGetCompetitionsXRHB(['other'])).toEqual({ competitions: { own: ['22'] } })
  expect(sent).toHaveLength(3)

  store.setProps({ ...props, teamIds: [], locale: 'fr-FR' })
  store.runWatches()
  expect(store.getView().state).toEqual({ competitions: [], competitionsMap: {}, competitionsXRHB: {} })
})
