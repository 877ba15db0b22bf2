/*
 * Runs the store of the club list without a screen, against a client whose requests are answered
 * by hand and in any order. It covers paging, countries that fail to load, a reload that overtakes
 * an older request, and a refused page.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { configScoutingClubTeamList } from './clubTeamListStore'

/**
 * A timer fires after the pending promise callbacks, so the answers have reached the state by
 * then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))
/**
 * from shifts the ids: listClubs(1, 50) gives just c-50.
 */
const listClubs = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index) => ({ id: `c-${from + index}`, name: 'Pier', teams: [] }))
const clubs = 'GET /game/account-subscriptions/a/clubs?countryCode=IE'

test('clubs come in pages, without countries if need be, and begin anew when one was saved', async () => {
  const { dao, sent } = createTestClient()
  const props = {
    dao,
    accountSubscriptionId: 'a',
    sportId: 'football' as const,
    countryCode: 'IE',
    reloadAccountClubs: null,
    onLazyGetCountries: () => Promise.reject(new Error('offline')),
  }
  const { getView, ...store } = createStore(configScoutingClubTeamList, props)
  store.mount()
  sent[0].answer({ clubs: listClubs(50), pagination: { total: 51 } })
  await settle()
  // 51 clubs at 50 a page make 2 pages.
  expect(getView().state).toMatchObject({ clubs: listClubs(50), page: 0, totalPage: 2 })

  store.actions.onGetClubs(1)
  // The reload comes while page 1 is still on its way.
  store.setProps({ ...props, reloadAccountClubs: '2026-05-01T10:00:00.000Z' })
  store.runWatches()
  expect(sent.map(({ request }) => request)).toEqual([
    `${clubs}&limit=50&offset=0&sportId=football`,
    `${clubs}&limit=50&offset=50&sportId=football`,
    `${clubs}&limit=50&offset=0&sportId=football`,
  ])
  // The old clubs go at once, before the new answer.
  expect(getView().state.clubs).toEqual([])
  sent[2].answer({ clubs: listClubs(50, 1), pagination: { total: 52 } })
  // The overtaken request answers last, and its club must not be added to the new list.
  sent[1].answer({ clubs: listClubs(1, 50), pagination: { total: 51 } })
  await settle()
  expect(getView().state.clubs).toEqual(listClubs(50, 1))

  store.actions.onGetClubs(1)
  sent[3].refuse()
  await settle()
  expect(getView().errorMap.onGetClubs).toBeTruthy()
  // The refused page leaves clubs and counter alone, so page 1 is still the next.
  expect(getView().state).toMatchObject({ clubs: listClubs(50, 1), page: 0 })
})
