/*
 * Checks the path from loaded records to the tree and the sums of a career, and how the store
 * treats an answer with empty lists. The four shared games differ in season, side, competition and
 * source, so each case can tell them apart by id. Trees are reduced to ids before they are
 * compared.
 */
import { expect, test } from 'vitest'
import { createTestClient } from '#/api/createTestClient'
import { createStore } from '#/store/engine'
import { computeGameCareerStatistics, computePlayerCareerMaps, getPlayerCareerGameFiltered } from './careerMaps'
import type { CareerGame } from './careerRecords'
import { type CareerNode, getPlayerCareerAggregation } from './careerTree'
import { config, type PlayerCareerProps } from './playerCareerStore'

/**
 * The id becomes the last digit of the day, so it has to be a single digit from 1 to 9, and a
 * higher id means a later game unless the date is overridden.
 */
const game = (id: string, changes: Partial<CareerGame> = {}): CareerGame => ({
  id,
  date: `2024-05-0${id}T13:00:00.000Z`,
  seasonId: 's24',
  competitionId: 'league',
  side: 'home',
  homeTeamId: 'own',
  awayTeamId: 'guests',
  played: true,
  minutesPlayed: 90,
  minutesTotal: 90,
  ...changes,
})

/**
 * The two seasons named 2023/2024 have different ids. Grouped by season they are expected as one
 * node under s24, but below a team or a competition s24b stands by itself.
 */
const seasons = [
  { seasonId: 's23', seasonName: '2022/2023', endDate: '2023-06-30' },
  { seasonId: 's24', seasonName: '2023/2024', endDate: '2024-06-30' },
  { seasonId: 's24b', seasonName: '2023/2024', endDate: '2024-12-31' },
]
/**
 * The friendly has a type id in place of a competition id, which tests the second way to identify
 * a competition.
 */
const competitions = [
  { competitionId: 'league', type: 'club' },
  { competitionId: 'nations', type: 'international' },
  { competitionTypeId: 'friendly', type: 'club' },
]
const teams = [{ teamId: 'own' }, { teamId: 'country' }]

/**
 * Game 3 is played away, so it counts for the away team, country. Game 4 is the one with an
 * official link.
 */
const games = [
  game('1', { seasonId: 's23', date: '2022-10-01T13:00:00.000Z' }),
  game('2'),
  game('3', { seasonId: 's24b', competitionId: 'nations', side: 'away', awayTeamId: 'country' }),
  game('4', { competitionId: null, competitionTypeId: 'friendly', officialLinks: [{ source: 'XRF' }] }),
]

/**
 * Turns a node into its id, its joined game ids and then its children, so a leaf reads as
 * ['league', '2'].
 */
const outline = (nodes: CareerNode[] = []): unknown[] =>
  nodes.map(({ id, gameIds, children }) => [id, gameIds.join(), ...(children ? outline(children) : [])])

// Nodes are expected with the latest game first: by competition that is friendly with game 4,
// nations with game 3, then league with game 2. An unknown grouping yields nothing.
test.each([
  [
    'season',
    [
      ['s24', '2,4,3', ['own', '2,4', ['friendly', '4'], ['league', '2']], ['country', '3', ['nations', '3']]],
      ['s23', '1', ['own', '1', ['league', '1']]],
    ],
  ],
  [
    'team',
    [
      ['own', '1,2,4', ['s24', '2,4', ['friendly', '4'], ['league', '2']], ['s23', '1', ['league', '1']]],
      ['country', '3', ['s24b', '3', ['nations', '3']]],
    ],
  ],
  [
    'competition',
    [
      ['friendly', '4', ['s24', '4', ['own', '4']]],
      ['nations', '3', ['s24b', '3', ['country', '3']]],
      ['league', '1,2', ['s24', '2', ['own', '2']], ['s23', '1', ['own', '1']]],
    ],
  ],
  ['planet', []],
])('a career by %s', (context, tree) => {
  expect(
    outline(getPlayerCareerAggregation(computePlayerCareerMaps(games, seasons, competitions, teams), context)),
  ).toEqual(tree)
})

// A missing filter lets everything through, an empty list nothing. No official source is available
// here, so game 4 counts as other.
test.each([
  [{}, '1,2,3,4'],
  [{ sources: ['my_data'] }, '1,2,3'],
  [{ sources: ['other'] }, '4'],
  [{ competitions: ['club'] }, '1,2'],
  [{ competitions: ['other'] }, '4'],
  [{ sources: [] }, ''],
])('the filters %j let %s through', (filters, ids) => {
  const shown = getPlayerCareerGameFiltered(games, competitions, [], filters)
  expect(shown.map(({ id }) => id).join()).toBe(ids)
})

// Both games last 105 minutes, but the official one counts as 90 possible minutes: 90 + 105 = 195,
// against 210 played. The id without a game is skipped.
test('extra time of an official game is played but not expected', () => {
  const long = { minutesPlayed: 105, minutesTotal: 105, statistics: { goals: 2 } }
  const { gamesMap } = computePlayerCareerMaps(
    [game('1', { ...long, context: 'official' }), game('2', long)],
    [],
    [],
    [],
  )
  expect(computeGameCareerStatistics(['1', '2', 'gone'], gamesMap)).toMatchObject({
    goals: 4,
    gamesPlayed: 2,
    minutesPlayed: 210,
    minutesTotal: 195,
  })
})

test('a career lacks the lists in which there is nothing', async () => {
  const { dao, sent } = createTestClient()
  const { actions, getView } = createStore(config, { dao, accountSubscriptionId: 'a' } as PlayerCareerProps)
  const loading = actions.onLazyGetPlayerCareer('u')
  // The answer must be given before the await, which would otherwise never end. Three lists are
  // null and teams is absent, and both must become empty lists.
  sent[0].answer({ games: null, seasons: null, competitions: null })
  await loading
  expect(getView().state).toMatchObject({ games: [], seasons: [], competitions: [], teams: [] })
})
