/*
 * Runs the competition store against a test client whose requests are answered by hand, so the
 * order of the answers can be chosen freely. Each test first opens a league with three seasons and
 * then works on the requests that follow. Between steps it waits for pending promises, since the
 * store sends and applies things asynchronously.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { NotFoundError } from '#/api/errors'
import { createStore } from '#/store/engine'
import { competitionStore } from './competitionStore'

/**
 * A timer fires only after the promise callbacks already queued have run.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

const createSeason = (year: number) => ({
  id: String(year),
  startDate: `${year}-08-01`,
  endDate: `${year + 1}-05-31`,
  links: [{ source: 'TALLYX', id: `tx-${year}` }],
})

const open = async () => {
  const { dao, sent } = createTestClient()
  const onGoBack = vi.fn()
  const props = { dao, accountSubscriptionId: 'a', sportId: 'football', competitionId: 'c', onGoBack } as const
  const store = createStore(competitionStore, props)
  store.mount()
  store.runDeferred()
  sent[0].answer({
    id: 'c',
    competitionFormat: 'league',
    officialLinks: [{ source: 'TALLYX', id: 'tx' }],
    tournaments: [2021, 2022, 2023].map(createSeason),
  })
  await settle()
  // Takes the answered request off the list, so that index 0 is the first request a test makes
  // itself.
  sent.shift()
  return { ...store.actions, sent, getView: store.getView }
}

test('three seasons chosen quickly: the last one is shown, whatever answers last', async () => {
  const { sent, getView, ...actions } = await open()
  const { competition, tournament } = getView().state
  expect(tournament?.id).toBe('2023')
  // The store keeps the latest season first. The reversed copy goes from 2021 to 2023, which makes
  // 2023 the last choice; slice keeps the state's own array from being reversed.
  for (const season of competition?.tournaments?.slice().reverse() ?? []) {
    actions.onChangeTournament(season)
    actions.onGetCompetitionRanking(true)
    actions.onGetCompetitionCalendar()
  }
  await settle()
  const years = ['2021', '2022', '2023']
  const rankings = years.map((year) => sent.find(({ request }) => request.includes(`tx-${year}/rankings`)))
  const searches = sent.filter(({ request }) => request.endsWith('games/search'))
  // The last choice is answered first and the outdated ones after it, the order in which late
  // answers could overwrite the right one.
  for (const index of [2, 0, 1]) {
    rankings[index]?.answer({ stageRankings: [{ ranking: [{ id: years[index], rank: 1 }] }] })
    // The year serves as ranking id, start and phase, so each result tells which season it came
    // from.
    const genericEvent = { id: 'g', startDate: `${years[index]}-09-01T15:00:00Z` }
    searches[index].answer({ games: [{ eventId: 'e', genericEvent, phase: years[index] }] })
    await settle()
  }
  const { competitionRankings, scheduleSectionMap, phaseId } = getView().state
  expect(competitionRankings[0].ranking?.map(({ id }) => id)).toEqual(['2023'])
  expect(Object.keys(scheduleSectionMap)).toEqual(['2023'])
  expect(phaseId).toBe('2023')
})

test('a cup without groups has no ranking; any other failure is one', async () => {
  const { sent, getView, onGetCompetitionRanking } = await open()
  const first = onGetCompetitionRanking(true)
  await settle()
  // Not found becomes an empty ranking, without an error in the map.
  sent[0].refuse(new NotFoundError('none'))
  await first
  expect(getView().state.competitionRankings).toEqual([])
  expect(getView().errorMap.onGetCompetitionRanking).toBeFalsy()
  const second = onGetCompetitionRanking(true)
  await settle()
  sent[1].refuse()
  // The failure must reach both the caller and the error map.
  await expect(second).rejects.toThrow()
  expect(getView().errorMap.onGetCompetitionRanking).toBeTruthy()
})
