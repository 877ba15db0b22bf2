/*
 * Exercises the managed players store without a screen: open mounts it on a test client, and the
 * tests answer its requests by hand, in the order they choose. They cover the checking of stored
 * filters before the first search, failed statuses, paging with late answers, and reloads asked
 * for from elsewhere. One table at the end checks the birth year helpers. Each test has to set the
 * preferences before open, because mounting starts the store's work.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { userPreferences } from '#/session/PreferenceManager'
import { createStore } from '#/store/engine'
import { changeEndYear, changeStartYear, noFilters } from './playersManagementFilters'
import { FILTERS_PREFERENCE, type PlayersManagementProps, spmConfig } from './playersManagementStore'

/**
 * A timer runs after the promise callbacks already queued, so awaiting this lets the store finish
 * reacting to an answer.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/**
 * Ids follow the index: listPlayers(2, 29) gives u-29 and u-30.
 */
const listPlayers = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index) => ({ korVelUserId: `u-${from + index}` }))

/**
 * 'signed' exists but is disabled, which the first test expects to be treated like a status that
 * is gone.
 */
const statuses = [{ id: 'watch' }, { id: 'signed', disabled: true }]
const countries = [{ code: 'FR', kvCountryCode: '826' }]

/**
 * The inputs come last in the props, so a test can replace any default. The cast is needed because
 * only the props used here are filled in.
 */
const open = (inputs: object = {}) => {
  const { dao, sent } = createTestClient()
  const props = {
    dao,
    accountSubscriptionId: 'acc',
    locale: 'en-GB',
    sportId: 'football',
    reloadScoutingPlayersManagement: null,
    onSetReloadScoutingPlayersManagement: vi.fn(),
    onLazyGetCountries: async () => countries,
    onLazyGetScoutingPlayerStatuses: async () => statuses,
    onGetUsersStatuses: vi.fn(),
    onGetEntitiesAdditionalsData: vi.fn(),
    ...inputs,
  } as unknown as PlayersManagementProps
  const store = createStore(spmConfig, props)
  store.mount()
  // getState is a function because the view has to be read anew after each change.
  return { ...store, props, sent, getState: () => store.getView().state }
}

/**
 * Assigned by each test that opens a store, so that afterEach can unmount it even when an
 * expectation fails.
 */
let store: ReturnType<typeof open>
// Clears what an earlier test stored, which would otherwise become the next one's filters.
beforeEach(() => userPreferences.init())
afterEach(() => store.unmount())

test('the first search waits for late statuses and countries, and keeps the stored filters that still exist', async () => {
  // Nearly each filter holds something to drop: a disabled and an unknown status, an unknown
  // country, position group and laterality. The range without an end is there to be kept.
  const filters = {
    ...noFilters,
    statuses: ['watch', 'signed', 'gone'],
    nationalityCountryCodes: ['826', 'XX'],
    positionGroupIds: ['4', '3001'],
    laterality: 'Sideways',
    birthYearRange: { start: 2001 },
  }
  userPreferences.init({ [FILTERS_PREFERENCE]: { filters, sort: { field: 'shoe_size', direction: 'desc' } } })
  // Takes over the promise's resolver below, so the test decides when the statuses arrive.
  let answerStatuses = (_statuses: object[]) => {}
  const late = new Promise<object[]>((answer) => {
    answerStatuses = answer
  })
  store = open({ onLazyGetScoutingPlayerStatuses: () => late })
  await settle()
  // The countries have answered by now, so only the missing statuses hold the search back.
  expect(store.sent).toHaveLength(0)
  answerStatuses(statuses)
  await settle()
  // The unknown sort field falls back to the last name while the stored 'desc' stays, and the page
  // starts at offset 0.
  expect(store.sent[0].body).toEqual({
    filters: {
      ...noFilters,
      statuses: ['watch'],
      nationalityCountryCodes: ['826'],
      positionGroupIds: ['4'],
      birthYearRange: { start: 2001 },
    },
    sort: { field: 'last_name', direction: 'desc' },
    pagination: { offset: 0, limit: 30 },
  })
})

test('a choice made after statuses failed to load does not wipe the stored ones', async () => {
  userPreferences.init({ [FILTERS_PREFERENCE]: { filters: { ...noFilters, statuses: ['watch'] } } })
  store = open({ onLazyGetScoutingPlayerStatuses: () => Promise.reject(new Error('offline')) })
  await settle()
  expect(store.getView().errorMap.onInit).toBeTruthy()
  // Changing the order writes the preferences and sends the first request: sent[0] below is its
  // request, as the failed start sent none. The unchecked statuses must be stored again untouched,
  // since a failed load proves nothing about them.
  store.actions.onOrderFieldChange('country')
  expect(userPreferences.get(FILTERS_PREFERENCE)).toMatchObject({ filters: { statuses: ['watch'] } })
  store.sent[0].answer({ players: listPlayers(1), pagination: { total: 1 } })
  await settle()
  // A successful search also clears the error left by the failed start.
  expect(store.getView().errorMap.onInit).toBeUndefined()
})

test('pages follow each other, and a late page of older filters is dropped', async () => {
  store = open()
  await settle()
  store.sent[0].answer({ players: listPlayers(30), pagination: { total: 31 } })
  await settle()
  // 31 players in pages of 30 make two pages, and the first one is page 0.
  expect(store.getState()).toMatchObject({ page: 0, totalPage: 2 })

  store.actions.onGetPlayers(1)
  expect(store.sent[1].body).toMatchObject({ pagination: { offset: 30 } })
  // The last player of the first page has slipped onto the second one.
  store.sent[1].answer({ players: listPlayers(2, 29), pagination: { total: 32 } })
  await settle()
  // 30 players plus 2 make 31 here, because u-29 is in both pages and must appear once.
  expect(store.getState().players).toEqual(listPlayers(31))
  // Statuses are asked for the new page alone, though with its repeated player.
  expect(store.props.onGetUsersStatuses).toHaveBeenLastCalledWith(['u-29', 'u-30'])

  // Three requests are now open at once: page 1 of the old filters, then 'F', then 'M'.
  store.actions.onGetPlayers(1)
  store.actions.onFiltersChange({ ...noFilters, gender: 'F' })
  store.actions.onFiltersChange({ ...noFilters, gender: 'M' })
  // The first two requests were answered above, so slice(2) leaves the three open ones in the
  // order they were sent.
  const [oldPage, women, men] = store.sent.slice(2)
  expect(men.body).toMatchObject({ filters: { gender: 'M' } })
  // The newest request is answered first, so both answers that follow are late. If either were
  // accepted, it would replace or extend the single player u-90.
  men.answer({ players: listPlayers(1, 90), pagination: { total: 1 } })
  women.answer({ players: listPlayers(1, 80), pagination: { total: 1 } })
  oldPage.answer({ players: listPlayers(30, 30), pagination: { total: 60 } })
  await settle()
  expect(store.getState()).toMatchObject({ players: listPlayers(1, 90), totalPlayers: 1 })
})

test('a reload that another screen asks for is taken back once it has run, even in vain', async () => {
  store = open()
  await settle()
  store.sent[0].answer({ players: [], pagination: { total: 0 } })
  await settle()
  // Passing a new timestamp and running the watches is what triggers the reload here, seen as
  // sent[1].
  store.setProps({ ...store.props, reloadScoutingPlayersManagement: '2026-05-01T10:00:00.000Z' })
  store.runWatches()
  const clear = store.props.onSetReloadScoutingPlayersManagement
  // While the request is open the signal must stay, as it is only taken back at the end.
  expect(clear).not.toHaveBeenCalled()
  store.sent[1].refuse()
  await settle()
  // The request was refused, yet the signal is reset to null, and just once.
  expect(clear).toHaveBeenCalledExactlyOnceWith(null)
})

// The helpers run while the table is built, so each row already holds its result; %s shows the
// row's first entry. Moving one end past the other yields a single year, a null range gives both
// ends the chosen year, and a change that keeps the order leaves the other end alone.
test.each([
  ['start past the end', changeStartYear({ start: 2000, end: 2005 }, 2010), { start: 2010, end: 2010 }],
  ['end before the start', changeEndYear({ start: 2000, end: 2005 }, 1995), { start: 1995, end: 1995 }],
  ['first start', changeStartYear(null, 2001), { start: 2001, end: 2001 }],
  ['earlier start', changeStartYear({ start: 2000, end: 2005 }, 1998), { start: 1998, end: 2005 }],
])('birth years are never the wrong way round: %s', (_, changed, expected) => expect(changed).toEqual(expected))
