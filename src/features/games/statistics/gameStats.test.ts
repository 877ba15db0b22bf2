/*
 * Checks the sorting, filtering and lookup of game statistics against one small set of made-up
 * values. The set lists its statistics out of order, so the expected lists prove the sorting as
 * well.
 */
import { expect, test } from 'vitest'
import type { GameStatisticMap, UserStatistic } from '#/club/games/gameRecords'
import { listSettablePositionGroup } from '#/club/games/listSettablePositionGroup'
import { createGame, createPlayer } from '#/club/games/testGames'
import { computeSpecificStats } from './computeSpecificStats'
import {
  changeFilter,
  emptyFilters,
  filterStats,
  generateUsersStatsMap,
  getGameStatsValues,
  getStatsDisplayValue,
  getStatTopPlayers,
  type StatisticFilters,
  sortUserStatsMap,
} from './gameStats'

/**
 * These four ids stand in the rank tables: passes at 1, touches at 3 and distance at 21 of the
 * main one, saves among the goalkeepers' only.
 */
const passes = '640df7fa-144e-4dbd-9252-28536641c09c'
const touches = '9ac720a6-d23f-40f0-a46c-a0eb7cd7288c'
const distance = '47173fab-edba-41af-90a9-c0d9fde2609f'
const saves = '6a4ec1e2-7db9-42ac-aae8-1ff799c8fd8d'

/**
 * The last name equals the id, so results can be told by ids while the search works on names. An
 * entry is a starter of position group 2 unless changes say otherwise.
 */
const entry = (id: string, teamId: string, value: number, changes: Partial<UserStatistic> = {}): UserStatistic => ({
  user: { id, firstName: 'Éric', lastName: id },
  team: { teamId, teamSide: null },
  positionGroupId: '2',
  status: 'starter',
  value,
  ...changes,
})
const statistic = (id: string, secondaryType: string | null, userStats = [entry('ana', 'own', 1)], label = id) => ({
  [id]: { id, label, secondaryType, userStats },
})
const statistics: GameStatisticMap = {
  ...statistic(distance, 'fitness'),
  ...statistic('zeal', 'game_stats'),
  ...statistic('other', 'survey'),
  ...statistic(saves, 'game_stats', [entry('kim', 'guest', 4, { positionGroupId: '1' })], 'Saves'),
  ...statistic(touches, 'game_stats', [entry('ana', 'own', 50), entry('kim', 'guest', 70), entry('bea', 'own', 70)]),
  ...statistic(passes, 'game_stats', [entry('Müller', 'guest', 3, { status: 'substitute' })]),
  ...statistic('playTime', null, [entry('ana', 'own', 75), entry('kim', 'guest', 90)]),
}

test('play time comes first, then each type by the rank of its statistics and their names', () => {
  // saves and zeal are both missing from the main table, so their labels decide, Saves before
  // zeal. zeal still precedes distance, with rank 1000 against 21, because game_stats comes before
  // fitness.
  const order = ['playTime', passes, touches, saves, 'zeal', distance, 'other']
  expect(Object.keys(sortUserStatsMap(statistics))).toEqual(order)
  expect(getGameStatsValues(statistics, ['fitness']).map(({ value }) => value)).toEqual(['playTime', distance])
})

// With starters only, passes drops out although its id is chosen: Müller is a substitute, and no
// player remains. In the case of a type, playTime stays because it has none.
test.each<[string, string, Partial<StatisticFilters>, string, string[]]>([
  ['a team', 'guest', {}, '', ['playTime: kim', `${passes}: Müller`, `${touches}: kim`, `${saves}: kim`]],
  ['a position', 'all', { positionGroupIds: ['1'] }, '', [`${saves}: kim`]],
  ['starters', 'all', { onlyStarter: true, statIds: [passes, distance] }, '', [`${distance}: ana`]],
  ['a type', 'own', { statTypes: ['fitness'] }, '', ['playTime: ana', `${distance}: ana`]],
  ['a name without its accents', 'all', {}, 'muller eric', [`${passes}: Müller`]],
  ['a name with more accents', 'all', {}, 'éríc Müller', [`${passes}: Müller`]],
])('filters by %s', (_, teamId, filters, search, expected) => {
  // Each kept statistic becomes a text of its id and its players' ids, so one comparison covers
  // the filters and the order.
  const found = filterStats(sortUserStatsMap(statistics), teamId, { ...emptyFilters, ...filters }, search)
  expect(Object.values(found).map((kept) => `${kept?.id}: ${kept?.userStats.map(({ user }) => user.id)}`)).toEqual(
    expected,
  )
})

test('a chosen statistic goes with its type', () => {
  // gone isn't in the statistics; an unknown id has no type to check and stays.
  const filters = { ...emptyFilters, statIds: ['playTime', passes, distance, 'gone'] }
  const changeTypes = (statTypes: string[]) => changeFilter(filters, 'statTypes', statTypes, statistics).statIds
  expect([changeTypes(['fitness']), changeTypes([])]).toEqual([['playTime', distance, 'gone'], filters.statIds])
})

test('the best players come first, equal ones as they were', () => {
  // kim and bea both have 70 and keep their order from the set, ahead of ana with 50.
  const ids = (limit?: number) => getStatTopPlayers(statistics[touches], limit).map(({ user }) => user.id)
  expect([ids(), ids(2)]).toEqual([
    ['kim', 'bea', 'ana'],
    ['kim', 'bea'],
  ])
})

test('a value of 0 is shown, a missing one is not', () => {
  expect([getStatsDisplayValue('shots', 0), getStatsDisplayValue('shots', null)]).toEqual(['0', '-'])
})

test('each player has a record, whose statistics suit the position', () => {
  const away = {
    team: { teamId: 'guest' },
    players: { players: [createPlayer('kim', 'guest'), createPlayer('lee', 'guest')] },
  }
  const { kim, lee } = generateUsersStatsMap(statistics, createGame({ teams: { away } }))
  // lee is on the team sheet but has no entry in the set, so each statistic is there with null.
  expect(Object.values(lee?.stats ?? {}).every(({ value }) => value === null)).toBe(true)
  const measured = Object.values(kim?.stats ?? {}).filter(({ value }) => value !== null)
  const idsFor = (groupId?: string) => computeSpecificStats(measured, groupId).map(({ id }) => id)
  // Group 1 is the goalkeeper's: saves, at rank 1 there, moves ahead of touches, which has no
  // rank. Group 2 loses saves.
  expect(idsFor('1')).toEqual(['playTime', saves, touches])
  expect(idsFor('2')).toEqual(['playTime', touches])
  expect(idsFor()).toEqual(['playTime', touches, saves])
})

test('players can be given every position group but the bench', () => {
  expect(listSettablePositionGroup('football')).toEqual(['1', '2', '3', '4'])
  expect(listSettablePositionGroup('handball')).toHaveLength(5)
  // A sport without groups, or no sport, gives an empty list rather than an error.
  expect([...listSettablePositionGroup('tennis'), ...listSettablePositionGroup(null)]).toEqual([])
})
