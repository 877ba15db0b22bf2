/*
 * Checks how players are filed on cards and under positions, and which saved filters still hold
 * for given season data. Small builders make players with just the fields a case needs and flatten
 * the results for comparison. The filter cases write to the shared userPreferences before each
 * computation, because the function reads the saved value from there.
 */
import { expect, test } from 'vitest'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { PlayerStatus, SportId } from '#/model/enums'
import { userPreferences } from '#/session/PreferenceManager'
import { computePlayersByPositionGroups, computePlayersByWidget, filterPlayerFromFilters } from './playerStatusCards'
import { computeDashboardPlayerStatusFilters } from './teamPlayersStatusStore'

const player = (playerId: string, details: Partial<TeamSeasonPlayer> = {}) =>
  ({ playerId, userId: `u-${playerId}`, ...details }) as TeamSeasonPlayer

/**
 * Pairs in an array make the order of the groups part of the comparison, which toEqual does not
 * check for the keys of an object.
 */
const idsOf = (filed: Record<string, TeamSeasonPlayer[]>) =>
  Object.entries(filed).map(([key, players]) => [key, players.map(({ playerId }) => playerId).join(' ')])

test('every status has its place on one card, nothing else has', () => {
  // The last two values belong to no card, so their players must be missing from the result.
  const statuses = [...Object.values(PlayerStatus), 'retired', null]
  const cards = computePlayersByWidget(statuses.map((status) => player(String(status), { status })))
  expect(Object.keys(cards)).toEqual(['team', 'injured_rtt', 'others'])
  expect(
    Object.values(cards)
      .flat()
      .map(({ status }) => status)
      .sort(),
  ).toEqual(Object.values(PlayerStatus).sort())
  // Filtering keeps the order of the players handed in, here that of the enum.
  expect(cards.others.map(({ status }) => status)).toEqual(['absent', 'malade', 'selection', 'excuse'])
})

test.each([
  [
    'football: the bench is no position',
    SportId.Football,
    false,
    [
      ['1', 'b'],
      ['4', 'a'],
      ['NONE', 'c d'],
    ],
  ],
  ['a sport without positions', SportId.Tennis, false, [['NONE', 'a b c d']]],
])('%s', (_, sportId, isRefereeAccount, groups) => {
  // Gives a the group 4, b 1, c 5 and d none. For football 5 is the group of the substitutes, so c
  // joins d under NONE.
  const players = ['4', '1', '5', null].map((positionGroupId, index) => player('abcd'[index], { positionGroupId }))
  expect(idsOf(computePlayersByPositionGroups(players, sportId, isRefereeAccount))).toEqual(groups)
})

test('what was saved holds as far as the season has the team and the team the groups', () => {
  const groups = ['attack', 'defence'].map((id) => ({ id, name: id }))
  const teams = {
    A: [player('a', { groups: [{ groupId: 'attack' }] }), player('b')],
    B: [player('c', { groups: [{ groupId: 'defence' }] })],
  }
  const compute = (saved: object | undefined, teamIds: string[] | undefined) => {
    userPreferences.init({ 'mobile.app.dashboard.team_players_status': saved })
    return computeDashboardPlayerStatusFilters('s', { s: teamIds as string[] }, groups, teams)
  }
  const saved = { activeTeamId: 'B', groupIds: ['attack', 'defence'] }
  expect(compute(saved, ['A', 'B'])).toEqual({ activeTeamId: 'B', groupIds: ['defence'] })
  // B is no longer in the season: the first team takes over, and the saved groups are checked
  // against A.
  expect(compute(saved, ['A'])).toEqual({ activeTeamId: 'A', groupIds: ['attack'] })
  expect(compute(undefined, ['A'])).toEqual({ activeTeamId: 'A', groupIds: [] })
  expect(compute(saved, undefined)).toEqual({ activeTeamId: undefined, groupIds: [] })

  expect(filterPlayerFromFilters(teams.A, ['attack'], groups)).toEqual([teams.A[0]])
  // An id that matches no existing group is ignored, and without a usable id the whole team
  // remains.
  expect(filterPlayerFromFilters(teams.A, ['deleted'], groups)).toEqual(teams.A)
})
