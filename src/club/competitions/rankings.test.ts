/*
 * Checks the pure ranking helpers and the order of teams with small made-up data. The first test
 * feeds sorted groups into the search for a team's group, as the two are meant to be chained.
 */
import { expect, test } from 'vitest'
import { findTeamGroupRanking, sliceCompetitionRanking, sortCompetitionRankings } from './rankings'
import { sortByTeamTypeAndName } from './teamNames'

/**
 * Ids follow the ranks, so rank 5 is team "t5".
 */
const rank = (...ranks: number[]) => ranks.map((number) => ({ id: `t${number}`, name: `Team ${number}`, rank: number }))
const list = (ranking: { rank: number }[] | null | undefined) => ranking?.map((row) => row.rank)

test('groups are ordered by name, their teams by rank; a single group has no name', () => {
  const groupB = { groupName: 'Group B', ranking: rank(2, 1) }
  // Ranks 10 and 9 would come out the wrong way round if compared as text.
  const stages = [groupB, { groupName: 'Group A', ranking: null }, { ranking: rank(10, 9) }]
  const sorted = sortCompetitionRankings(stages)
  expect(sorted.map(({ groupName, ranking }) => [groupName, list(ranking)])).toEqual([
    [undefined, [9, 10]],
    ['Group A', []],
    ['Group B', [1, 2]],
  ])
  // The input keeps its order, since sorting works on copies.
  expect(list(groupB.ranking)).toEqual([2, 1])
  expect(sortCompetitionRankings([groupB])).toEqual([{ ranking: rank(1, 2) }])
  expect(list(findTeamGroupRanking(sorted, 't1'))).toEqual([1, 2])
  expect(findTeamGroupRanking(sorted, 'elsewhere')).toEqual([])
})

// First, middle and last place, then a team that isn't ranked.
test.each([
  ['t1', [1, 2, 3]],
  ['t5', [4, 5, 6]],
  ['t10', [8, 9, 10]],
  ['elsewhere', []],
])('%s is shown with its neighbours', (teamId, expected) => {
  expect(list(sliceCompetitionRanking(rank(1, 2, 3, 4, 5, 6, 7, 8, 9, 10), teamId))).toEqual(expected)
})

test('the first team comes before the youth, the older before the younger, the women last', () => {
  // Listed in reverse of the expected order.
  const teams = [
    { name: 'A', type: 'women' },
    { name: 'A U17', type: 'youth' },
    { name: 'A under 20', type: 'youth' },
    { name: 'A', type: 'default' },
  ] as const
  expect([...teams].sort(sortByTeamTypeAndName)).toEqual([teams[3], teams[2], teams[1], teams[0]])
})
