/*
 * Runs the country store against a test client that records requests and lets the test answer them
 * by hand. The first test loads a country and then searches beyond its list, checking the request
 * filters as well as the resulting state. The second checks the ordering of a confederation's
 * merged list. Answers must be given before the state is read, with a settle in between.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { mergeCompetitionsOutput } from '../confederations/confederationEntities'
import { countryCompetActions } from './countryStore'

/**
 * A timer callback runs after the promise callbacks already queued, so awaiting this lets the
 * store send its requests or take in the answers.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
const account = '/game/account-subscriptions/a'

test('a country lists its leagues and cups in their order, then its teams; more than fifty are searched for', async () => {
  const { dao, sent } = createTestClient()
  const store = createStore(countryCompetActions, {
    dao,
    accountSubscriptionId: 'a',
    sportId: 'football',
    countryCode: '826',
    availableOfficialSources: ['TALLYX'],
  })
  store.mount()
  store.actions.onGetEntities()
  await settle()
  const find = (end: string) => sent.filter(({ request }) => request.endsWith(end))
  // The store starts the league search before the one for cups, and the destructuring relies on
  // that sequence.
  const [leagues, cups] = find('competitions/list')
  expect(leagues.body).toMatchObject({ countryIds: ['826'], competitionFormats: ['league'], sportIds: ['football'] })
  // A total of 51 is one above the page limit of 50, which is what raises exceedTotal even though
  // one league is returned. The league has no order, so it must end up behind the Shield with
  // order 2.
  leagues.answer({
    competitions: [{ id: 'l', name: 'League', competitionFormat: 'league' }],
    pagination: { total: 51 },
  })
  cups.answer({
    competitions: [{ id: 's', name: 'Shield', competitionFormat: 'supercup', order: 2 }],
    pagination: { total: 1 },
  })
  // The teams are requested alongside the competitions, so this request is already there before
  // the searches are answered.
  const [teams] = find(`${account}/national-teams/826`)
  teams.answer({
    teams: [
      { id: 'w', name: 'Land', type: 'women' },
      { id: 'm', name: 'Land', type: 'default' },
    ],
  })
  await settle()
  const { state } = store.getView()
  expect(state.exceedTotal).toBe(true)
  expect(state.countryEntities.map(({ name, type }) => [name, type])).toEqual([
    ['Shield', 'cup'],
    ['League', 'league'],
    ['Land', 'team'],
    ['Land (W)', 'team'],
  ])

  // The spaces around the text check that it still counts as a query once trimmed.
  store.actions.onGlobalSearchCompetitions(' sea ')
  await settle()
  // One search goes out for each of the three formats, so the last three requests are the ones
  // just made.
  const searches = sent.slice(-3)
  expect(searches.map(({ body }) => (body as { competitionFilters: object }).competitionFilters)).toEqual(
    ['league', 'cup', 'supercup'].map((format) => ({ countryIds: ['826'], format, type: 'club' })),
  )
  for (const { answer, body } of searches) {
    const { format } = (body as { competitionFilters: { format: string } }).competitionFilters
    answer({ results: [{ id: format, type: 'competition_v2', label: `Sea ${format}`, competitionData: { format } }] })
  }
  await settle()
  expect(store.getView().state.searchEntities.map(({ name, type }) => [name, type])).toEqual([
    ['Sea league', 'league'],
    ['Sea cup', 'cup'],
    ['Sea supercup', 'cup'],
  ])
})

test("a confederation's competitions come before its countries, which are known by their codes", () => {
  const competitions = [
    { id: 'c2', name: 'A Trophy' },
    { id: 'c1', name: 'B Cup', order: 1 },
  ]
  // Given as ES, AT but expected as AT, ES: Österreich sorts before Spain, and the ids are the
  // values of code, not of kvCountryCode.
  const countries = [
    { code: 'ES', name: 'Spain', kvCountryCode: '823' },
    { code: 'AT', name: 'Österreich', kvCountryCode: '808' },
  ]
  expect(mergeCompetitionsOutput(competitions, countries).map(({ id }) => id)).toEqual(['c1', 'c2', 'AT', 'ES'])
})
