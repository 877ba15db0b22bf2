/*
 * Tests the search store through its actions, with a client whose requests are answered or refused
 * by hand. That lets a test choose the order in which answers arrive. The tests cover late
 * answers, failures with a retry, and what the global search keeps when its screen closes and
 * opens again.
 */
import { beforeEach, expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { BadRequestError } from '#/api/errors'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import type { SearchEntity } from './SearchContext'
import { GLOBAL_SEARCH_ID } from './searchRules'
import { type SearchProps, searchConfig } from './searchStore'

const filtersPreference = 'mobile.app.search.global.filters'
// The preferences are shared by the whole module, and the last test writes filters to them.
beforeEach(() => userPreferences.init())

/**
 * Mounts a new store with access to two official sources. `getItem` and `getFound` read the view
 * at each call, so they show the state after the latest action.
 */
const open = () => {
  const { dao, sent } = createTestClient()
  const permissions = { account_data_lxapi: true, account_data_xrf: true } as unknown as SearchProps['permissions']
  const props: SearchProps = { dao, accountSubscriptionId: 'a', sportId: 'football', permissions }
  const store = createStore(searchConfig, props)
  store.mount()
  const getItem = (id: string) => store.getView().state.searchMap[id]
  const getFound = (id: string) => getItem(id)?.searchEntities.map(({ label }) => label)
  return { ...store, ...store.actions, sent, getItem, getFound }
}

const team = (label: string): SearchEntity => ({ id: label, label, type: 'team' })
const answerOf = (...labels: string[]) => ({ results: labels.map(team), total: labels.length })
/**
 * A timer fires after the promise callbacks that are already waiting, so the store has taken in
 * the answer by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

test('a late answer never takes the place of a newer one, nor shows in the next screen of that id', async () => {
  const { onInitialize, onSearchByTxt, onRemoveSearchMapItem, sent, getItem, getFound } = open()
  onInitialize('home', ['team'])
  onSearchByTxt('home', 'cas')
  onSearchByTxt('home', 'castle ')
  onSearchByTxt('home', ' castle')
  // Three calls make two requests: the last two texts are both 'castle' once trimmed. One type
  // gives the limit of 30.
  expect(sent.map(({ request }) => request)).toEqual(Array(2).fill('POST /fulltext/unified/search?limit=30'))
  sent[1].answer(answerOf('Castle Hill'))
  await settle()
  // The older request answers last, and its results must be dropped.
  sent[0].answer(answerOf('Casablanca', 'Castle Hill'))
  await settle()
  expect(getFound('home')).toEqual(['Castle Hill'])

  onSearchByTxt('home', 'lake')
  // The answer for 'lake' now has no item to go to and must not create one.
  onRemoveSearchMapItem('home')
  sent[2].answer(answerOf('Lakeview'))
  await settle()
  expect(getItem('home')).toBeUndefined()
  onInitialize('home', ['team'])
  onSearchByTxt('home', 'river')
  onRemoveSearchMapItem('home')
  // The new item has started no search, so its `prevSearchTxt` is empty and doesn't match 'river'.
  onInitialize('home', ['team'])
  sent[3].answer(answerOf('Riverside'))
  await settle()
  expect(getItem('home')).toMatchObject({ isDirty: false, searchEntities: [] })
})

test('a failure keeps the last results, a refused text finds nothing, and a retry searches again', async () => {
  const { onInitialize, onSearchByTxt, onSearchScouting, sent, getView, getItem, getFound } = open()
  onInitialize('home', ['team'])
  onSearchByTxt('home', 'cas')
  sent[0].answer(answerOf('Castle Hill'))
  await settle()
  onSearchByTxt('home', 'lake')
  sent[1].refuse()
  await settle()
  expect(getFound('home')).toEqual(['Castle Hill'])
  expect(getView().errorMap.onSearchScouting).toBeTruthy()
  // No text repeats the stored 'lake'. Only `onSearchByTxt` skips a text that equals the last one.
  onSearchScouting('home')
  expect(sent[2].body).toMatchObject({ query: 'lake', types: ['team'], sportIds: ['football'] })
  // This error counts as an answer without results: the old ones go, and so does the error of the
  // failed search.
  sent[2].refuse(new BadRequestError('400'))
  await settle()
  expect(getItem('home')).toMatchObject({ isDirty: true, searchEntities: [] })
  expect(getView().errorMap.onSearchScouting).toBeUndefined()
  // Neither call may send anything while the text is empty.
  onSearchByTxt('home', '')
  onSearchScouting('home')
  expect(sent).toHaveLength(3)
})

test('the global search keeps its results and filters, as far as they are still allowed', async () => {
  // Holds both names of competitions and one source that this account lacks, so one type and one
  // source remain.
  const stored = { types: ['competition', 'competition_v2'], sources: ['QWS', 'XRF'], includeAccountData: false }
  userPreferences.init({ [filtersPreference]: stored })
  const search = open()
  search.onInitialize(GLOBAL_SEARCH_ID)
  const filters = { types: ['competition_v2'], sources: ['XRF'], includeAccountData: false }
  expect(search.getItem(GLOBAL_SEARCH_ID)?.filters).toEqual(filters)
  search.onInitialize('other')
  expect(search.getItem('other')?.filters).toEqual({
    types: ['player', 'competition_v2', 'team'],
    sources: ['TALLYX', 'XRF'],
    includeAccountData: true,
  })
  // Filters of other searches must not reach the stored ones.
  search.onChangeFilters('other', { sources: [] })
  expect(userPreferences.prefs[filtersPreference]).toEqual(stored)

  // Only the types are given, so sources and account data have to stay. No text is set yet, so
  // this sends no request. Four types would allow 120 results, which are cut to 80.
  search.onChangeFilters(GLOBAL_SEARCH_ID, { types: ['player', 'team', 'club', 'competition_v2'] })
  expect(userPreferences.prefs[filtersPreference]).toMatchObject({ ...filters, types: { length: 4 } })
  search.onSearchByTxt(GLOBAL_SEARCH_ID, 'cas')
  expect(search.sent[0].request).toContain('limit=80')
  search.sent[0].answer(answerOf('Castle Hill'))
  await settle()
  // The item survives this call. Opening it again compares its filters with the stored ones, finds
  // them equal and clears only the text.
  search.onRemoveSearchMapItem(GLOBAL_SEARCH_ID)
  search.onInitialize(GLOBAL_SEARCH_ID)
  expect(search.getItem(GLOBAL_SEARCH_ID)?.searchTxt).toBe('')
  expect(search.getFound(GLOBAL_SEARCH_ID)).toEqual(['Castle Hill'])
})
