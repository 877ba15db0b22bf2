/*
 * Checks the competitions store and its filter rules without a screen, against a test client that
 * records requests and lets the test answer them by hand. Because of that the answers can arrive
 * in any order, which is how late pages are tried out. The places in sent follow the order of the
 * requests, so an added request shifts the indexes used below.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { accCompetionStore } from './accountCompetitionsStore'
import { computeCompetitionFilterForInput, hasActiveAccountCompetitionsFilters } from './competitionFilters'

/**
 * A timer fires after the promise callbacks that are already queued, so the store has taken in an
 * answer by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
/**
 * The ids count up from the second argument: (2, 90) gives 90 and 91, which tells the pages apart.
 */
const listCompetitions = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index) => ({ id: from + index }))

/**
 * Mounting sends the first search at once, so sent[0] is already there when this returns.
 */
const open = () => {
  const { dao, sent } = createTestClient()
  const props = {
    dao,
    accountSubscriptionId: 'a',
    sportId: 'football' as const,
    reloadCompetition: null,
    onLazyGetCountries: async () => [],
    onLazyGetConfederations: async () => [],
  }
  const store = createStore(accCompetionStore, props)
  store.mount()
  return { ...store, props, sent, getState: () => store.getView().state }
}

test('pages follow each other, and a late page of older filters is dropped', async () => {
  const store = open()
  // One full page of 30 out of 31 leaves a single competition for the next page.
  store.sent[0].answer({ competitions: listCompetitions(30), pagination: { total: 31 } })
  await settle()
  store.actions.onSearchCompetitions(1)
  expect(store.sent[1].body).toMatchObject({ pagination: { offset: 30, limit: 30 } })
  store.actions.onShowFilter()
  // Sent while page 1 is still unanswered, so two searches are now open.
  store.actions.onFiltersChange({ competitionFormats: ['cup'] })
  expect(store.getState()).toMatchObject({ showModalFilter: false, competitions: [], totalEntries: 0 })
  expect(store.sent[2].body).toMatchObject({ pagination: { offset: 0 }, competitionFormats: ['cup'] })
  // The newer search is answered first and the older page after it. Were the late page accepted,
  // its competition 30 would be appended behind 90 and 91.
  store.sent[2].answer({ competitions: listCompetitions(2, 90), pagination: { total: 2 } })
  store.sent[1].answer({ competitions: listCompetitions(1, 30), pagination: { total: 31 } })
  await settle()
  expect(store.getState()).toMatchObject({ competitions: listCompetitions(2, 90), totalEntries: 2, totalPage: 1 })
})

test('a refused deletion leaves the list; a deletion and a save load it anew', async () => {
  const store = open()
  store.sent[0].answer({ competitions: listCompetitions(2), pagination: { total: 2 } })
  await settle()
  store.actions.onDeleteCompetition('1')
  store.sent[1].refuse()
  await settle()
  // The first search and the refused deletion, with no reload after them.
  expect(store.sent).toHaveLength(2)
  expect(store.getState().competitions).toEqual(listCompetitions(2))

  store.actions.onDeleteCompetition('1')
  store.sent[2].answer(null)
  await settle()
  // A new time in reloadCompetition stands for a save. The cast is needed because the props above
  // were typed with null, and the change is noticed when the watches run.
  store.setProps({ ...store.props, reloadCompetition: '2026-05-01T10:00:00.000Z' } as never)
  store.runWatches()
  const competitions = '/game/account-subscriptions/a/competitions'
  // Leaves out the first search and the refused deletion. The first list request follows the
  // deletion, the second the save.
  expect(store.sent.slice(2).map(({ request }) => request)).toEqual([
    `DELETE ${competitions}/1`,
    `POST ${competitions}/list`,
    `POST ${competitions}/list`,
  ])
})

test('only filters that hold something count', () => {
  const none = { name: '', countryIds: [], competitionFormats: [] }
  expect(hasActiveAccountCompetitionsFilters(none)).toBe(false)
  expect(hasActiveAccountCompetitionsFilters({ competitionFormats: ['cup'] })).toBe(true)
  const pagination = { offset: 0, limit: 30 }
  // The empty name is kept, while the empty lists are dropped.
  expect(computeCompetitionFilterForInput(none)).toEqual({ pagination, name: '', sources: [] })
  expect(computeCompetitionFilterForInput({ competitionFormats: ['cup'] })).toEqual({
    pagination,
    competitionFormats: ['cup'],
    sources: [],
  })
})
