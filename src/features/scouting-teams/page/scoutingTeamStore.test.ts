/*
 * Drives the team store through a test client that records requests and lets each test answer or
 * refuse them by hand. That makes the order of answers part of a test, which matters for quick
 * season changes and reloads. `open` brings the store to the point where the club is known and the
 * requests for the team's data are waiting. The tests then look at the view of the store or at the
 * requests sent.
 */
import { expect, test, vi } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { NotFoundError } from '#/api/errors'
import { createStore } from '#/store/engine'
import type { ClubSeason, ScoutingClub } from './clubRecords'
import { type ScoutingTeamProps, scoutingTeamActions } from './scoutingTeamStore'

/**
 * A timer runs after the promise callbacks already queued, so an answer has passed through its
 * `then` chain by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/**
 * The competition id is the same every year, while the tournament id tells the seasons apart.
 */
const createSeason = (year: number): ClubSeason => ({
  id: `s${year}`,
  name: String(year),
  startDate: `${year}-07-01`,
  endDate: `${year + 1}-06-30`,
  competitions: [
    {
      id: 'league',
      name: 'Coast League',
      tournamentId: `t${year}`,
      teamIds: ['1'],
      order: 1,
      active: year === 2026,
      type: 'club',
      format: 'league',
    },
  ],
})
const createTeam = (id: string, seasonIds: string[], isOfficial = true) =>
  ({ id, name: `Team ${id}`, type: 'default', seasonIds, isOfficial, isNationalTeam: false }) as const

/**
 * Team 1 plays in all three seasons. Team 2 has no season and isn't official, for the cases
 * without one.
 */
const club: ScoutingClub = {
  id: 'club',
  seasons: [2026, 2025, 2024].map(createSeason),
  clubTeams: [createTeam('1', ['s2026', 's2025', 's2024']), createTeam('2', [], false)],
}

const open = async (inputs: Partial<ScoutingTeamProps> = {}) => {
  const { dao, sent } = createTestClient()
  const props: ScoutingTeamProps = {
    dao,
    accountSubscriptionId: 'a',
    sportId: 'football',
    locale: 'en-GB',
    canSeeRankings: true,
    teamId: '1',
    realoadScoutingTeamId: null,
    onSetReloadScoutingTeamId: vi.fn(),
    onGetUsersStatuses: vi.fn(),
    onLazyGetEntitiesAdditionalsData: vi.fn(),
    onLazyGetScoutingPlayerStatuses: async () => [],
    onGoBack: () => undefined,
    ...inputs,
  }
  const store = createStore(scoutingTeamActions, props)
  store.mount()
  // The club is the only thing requested on mount; the other requests wait for its answer.
  sent[0].answer(club)
  await settle()
  // Removes the answered club request, so that `sent` starts with those for the team.
  sent.shift()
  // Empties the array in place, because the client goes on adding to the same one.
  const takeRequests = () => sent.splice(0)
  // Each change builds on the first props, so earlier changes don't pile up. `runWatches` then
  // lets the store react to them.
  const change = (changes: Partial<ScoutingTeamProps>) => {
    store.setProps({ ...props, ...changes })
    store.runWatches()
  }
  return { ...store.actions, props, sent, change, takeRequests, getView: store.getView }
}

const getSquadOf = (season: string) => `GET /scouting/account-subscriptions/a/teams/1/seasons/${season}/squad`

test('three seasons chosen quickly: the last one is shown, whatever answers last', async () => {
  const { onChangeOptions, sent, getView } = await open()
  for (const season of ['s2025', 's2024', 's2025']) onChangeOptions(season, '1')
  await settle()
  // Answers each open squad request of the season, however many the quick changes have left.
  const answerSquads = (season: string, lastName: string) => {
    for (const { request, answer } of sent) {
      if (request === getSquadOf(season)) answer({ players: [{ korvelUserId: lastName, lastName }] })
    }
  }
  answerSquads('s2025', 'Archer')
  await settle()
  // This answer comes last but belongs to a season no longer chosen, so Bakker must not replace
  // Archer.
  answerSquads('s2024', 'Bakker')
  await settle()
  const { state, loadingMap } = getView()
  expect(state.competition?.tournamentId).toBe('t2025')
  expect(state.players.map(({ lastName }) => lastName)).toEqual(['Archer'])
  expect(loadingMap.onLazyGetTeamPlayers).toBeFalsy()
})

// Each row gives the inputs, the season expected and the tournaments whose ranking should be
// requested.
test.each([
  ['its running season', {}, 's2026', ['t2026']],
  ['the season of a tournament', { tournamentId: 't2024' }, 's2024', ['t2024']],
  ['no ranking without the right', { canSeeRankings: false }, 's2026', []],
  ['no season, where it has none', { teamId: '2' }, null, []],
])('a team opens with %s', async (_, inputs, seasonId, tournamentIds) => {
  const { getView, sent } = await open(inputs)
  const requests = sent.map(({ request }) => request)
  expect(getView().state.seasonId).toBe(seasonId)
  expect(requests.filter((request) => request.includes('/rankings'))).toEqual(
    tournamentIds.map((id) => `GET /scouting/tournaments/${id}/rankings`),
  )
  // Comparing whole lists also shows that no second squad was requested, and none at all without a
  // season.
  expect(requests.filter((request) => request.includes('/squad'))).toEqual(seasonId ? [getSquadOf(seasonId)] : [])
})

test('the next games of an own team without season are sought among those that the account entered', async () => {
  const { sent } = await open({ teamId: '2' })
  const searches = sent.flatMap(({ body }) => (body ? [body as { contexts: string[] }] : []))
  // A single context sets the searches for past and upcoming games apart from the others.
  expect(searches.filter(({ contexts }) => contexts.length === 1)).toEqual(
    ['past', 'future'].map((lookup) =>
      expect.objectContaining({
        contexts: ['scouting'],
        seasonIds: null,
        participatingTeamIds: ['2'],
        dateFilters: { limit: expect.objectContaining({ lookup, limit: 5 }) },
      }),
    ),
  )
})

// Reloads are refused on purpose: a failure must not keep the next change from being noticed.
test('what another screen has changed of the team is loaded at once, and again the next time', async () => {
  const { change, props, takeRequests } = await open()
  takeRequests()
  change({ realoadScoutingTeamId: 'another' })
  expect(takeRequests().filter(({ request }) => request.includes('/clubs/'))).toEqual([])
  for (const round of [1, 2]) {
    // Opening the team has already called this with null, and so has the round before.
    vi.mocked(props.onSetReloadScoutingTeamId).mockClear()
    change({ realoadScoutingTeamId: '1' })
    expect(props.onSetReloadScoutingTeamId, `round ${round}`).toHaveBeenCalledWith(null)
    const [reload] = takeRequests()
    expect(reload.request).toBe('GET /scouting/account-subscriptions/a/search/clubs/1')
    reload.refuse()
    await settle()
    // Does what the callback asked the navigator for. The watched value has to leave '1' before it
    // can become '1' again and trigger round two.
    change({ realoadScoutingTeamId: null })
  }
})

test('a schedule that failed to load is no empty one', async () => {
  const { sent, getView, onLazyGetTeamCalendar } = await open()
  // `onGetTeam` requests the calendar before the past and upcoming games, so the first match is
  // the schedule.
  const [schedule] = sent.filter(({ request }) => request.endsWith('/games/search'))
  schedule.refuse()
  await settle()
  expect(getView().errorMap.onLazyGetTeamCalendar).toBeTruthy()
  onLazyGetTeamCalendar(true, '1')
  // Not found means that there are no games, so this time the error is gone.
  sent.at(-1)?.refuse(new NotFoundError('none'))
  await settle()
  expect(getView().errorMap.onLazyGetTeamCalendar).toBeFalsy()
})
