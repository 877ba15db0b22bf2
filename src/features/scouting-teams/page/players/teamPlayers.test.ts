/*
 * Checks the rules of the players tab against two competitions and two players: what survives of
 * stored options and filters, whom a search finds, which tournaments are summed, and when the
 * badge shows.
 */
import { expect, test } from 'vitest'
import type { SeasonCompetition, SquadPlayer } from '../clubRecords'
import {
  defaultPlayerFilters,
  filterAccountTeamPlayers,
  retrieveStatsCompetitionIds,
  shouldShowTeamFiltersBadge,
  validateInitialDisplayOptions,
  validateInitialFilters,
} from './teamPlayers'

/**
 * The cast allows entries with just the two fields that the tested functions read.
 */
const competitions = [
  { id: 'league', tournamentId: 't-league' },
  { id: 'cup', tournamentId: 't-cup' },
] as SeasonCompetition[]

test('stored display options are laid over the defaults, without columns that are gone', () => {
  // Nothing stored leaves the list empty, which stands for all columns; stored options without a
  // list get the 15 names written out.
  expect(validateInitialDisplayOptions(undefined)).toEqual({ viewType: 'grid', useNickname: false, visibleCols: [] })
  const { visibleCols, ...options } = validateInitialDisplayOptions({ viewType: 'table' })
  expect([options, visibleCols.length]).toEqual([{ viewType: 'table', useNickname: false }, 15])
  // 'shoe size' is no column, which the types would refuse without the cast. The stored order is
  // kept: 'goals' stays before 'age'.
  const stored = { visibleCols: ['goals', 'shoe size', 'age'] } as never
  expect(validateInitialDisplayOptions(stored).visibleCols).toEqual(['goals', 'age'])
})

// With 'elsewhere' alone no competition is left, so `showCurrentTeam` goes back to true although
// false was stored. Once 'cup' remains, the stored false stands.
test.each([
  ['nothing', undefined, defaultPlayerFilters],
  [
    'competitions of another team',
    { competitionIds: ['elsewhere'], showCurrentTeam: false, positionIds: ['1'] },
    { competitionIds: [], showCurrentTeam: true, positionIds: ['1'] },
  ],
  [
    'one that the team still plays',
    { competitionIds: ['elsewhere', 'cup'], showCurrentTeam: false },
    { competitionIds: ['cup'], showCurrentTeam: false, positionIds: [] },
  ],
  ['positions of another sport', { positionIds: ['2', '71'] }, { ...defaultPlayerFilters, positionIds: ['2'] }],
])('of stored filters with %s, what fits the team stays', (_, stored, expected) => {
  expect(validateInitialFilters(stored, competitions, 'football')).toEqual(expected)
})

/**
 * Bo has no last name and a null position, which puts the fallbacks for missing values to the
 * test.
 */
const squad = [
  { korvelUserId: 'eric', firstName: 'Éric', lastName: 'Dubois', nickname: 'Rico', position: '2' },
  { korvelUserId: 'bo', firstName: 'Bo', position: null },
] satisfies SquadPlayer[]

// 'DUBOIS ERIC' matches because the first name is repeated after the last one. 'rico' finds
// nobody, as nicknames aren't searched. Two spaces are trimmed to nothing and leave everyone in.
test.each([
  [undefined, [], ['eric', 'bo']],
  ['eric dub', [], ['eric']],
  ['DUBOIS ERIC', [], ['eric']],
  ['rico', [], []],
  ['  ', [], ['eric', 'bo']],
  ['', ['2', '3'], ['eric']],
])('a search for %j among the positions %j', (text, positionIds, expected) => {
  const shown = filterAccountTeamPlayers(squad, { ...defaultPlayerFilters, positionIds }, text)
  expect(shown.map(({ korvelUserId }) => korvelUserId)).toEqual(expected)
})

test('statistics cover all that the team plays, unless some of it is chosen', () => {
  const choose = (competitionIds: string[], showCurrentTeam = false) =>
    retrieveStatsCompetitionIds(competitions, { ...defaultPlayerFilters, competitionIds, showCurrentTeam })
  expect(choose([])).toEqual(['t-league', 't-cup'])
  // A chosen competition doesn't narrow the sums while `showCurrentTeam` is on.
  expect(choose(['t-cup'], true)).toEqual(['t-league', 't-cup'])
  expect(choose(['t-cup', 'elsewhere'])).toEqual(['t-cup'])
})

test('the button of the filters tells that some are on', () => {
  // A fresh copy of the defaults shows no badge: the content is compared, not the object.
  expect(shouldShowTeamFiltersBadge({ ...defaultPlayerFilters })).toBe(false)
  expect(shouldShowTeamFiltersBadge({ ...defaultPlayerFilters, positionIds: ['1'] })).toBe(true)
  expect(shouldShowTeamFiltersBadge({ ...defaultPlayerFilters, showCurrentTeam: false })).toBe(true)
})
