/*
 * Checks the convocation filter rules on three small players who differ in team, group, status and
 * position group. The first test runs filter combinations and compares the ids that get through.
 * The second checks which choices are offered for the same players.
 */
import { expect, test } from 'vitest'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { initTranslator } from '#/i18n/toolkit'
import {
  type ConvocationFilterValues,
  computeConvocationFilteredPlayers,
  emptyFilters,
  filterFiltersValues,
} from './convocationFilterRules'

initTranslator('en-GB')

/**
 * The player id doubles as last name, and everybody is in team `first` unless `changes` replaces
 * the list.
 */
const player = (playerId: string, changes: Partial<TeamSeasonPlayer> = {}): TeamSeasonPlayer => ({
  playerId,
  userId: `u-${playerId}`,
  firstName: '',
  lastName: playerId,
  teams: [{ teamId: 'first' }],
  ...changes,
})
/**
 * Cem has no team, so any team filter drops him. Ben is in two teams, which shows that one
 * matching team is enough.
 */
const players = [
  player('ana', { status: 'apte', positionGroupId: '1', groups: [{ groupId: 'talents' }] }),
  player('ben', { status: 'blesse', positionGroupId: '2', teams: [{ teamId: 'first' }, { teamId: 'youth' }] }),
  player('cem', { status: 'apte', positionGroupId: '2', teams: [] }),
]

test.each<[Partial<ConvocationFilterValues> | null, string]>([
  [null, 'ana ben cem'],
  [{}, 'ana ben cem'],
  [{ teamIds: ['first'] }, 'ana ben'],
  [{ teamIds: ['youth', 'other'] }, 'ben'],
  [{ groupIds: ['talents'] }, 'ana'],
  [{ statusIds: ['apte'], positionGroupIds: ['2'] }, 'cem'],
])('the filters %j let %s through', (filters, names) => {
  // Null is passed on as it is, while a partial filter is filled up with empty lists. That way
  // `{}` tests empty lists and null tests having no filter at all.
  const found = computeConvocationFilteredPlayers(players, filters && { ...emptyFilters, ...filters })
  expect(found.map(({ playerId }) => playerId).join(' ')).toBe(names)
})

test('the filters offer what the players can be told apart by', () => {
  const account = {
    status: [{ formTypeId: 'apte' }],
    teams: ['first', 'youth', 'women'].map((teamId) => ({ teamId, name: teamId })),
    groups: ['talents', 'nobody'].map((groupId) => ({ groupId, name: groupId })),
    positionGroups: [],
  }
  const offered = filterFiltersValues(account, ['first', 'youth'], players, 'football', false)
  expect(offered?.teams.map(({ teamId }) => teamId)).toEqual(['first', 'youth'])
  // No player belongs to `nobody`, so that group isn't offered.
  expect(offered?.groups.map(({ groupId }) => groupId)).toEqual(['talents'])
  // Without the bench.
  expect(offered?.positionGroups.map(({ name }) => name)).toEqual(['Goalkeeper', 'Defender', 'Midfielder', 'Striker'])
  expect(filterFiltersValues(account, [], players, 'football', true)?.positionGroups).toHaveLength(4)
  // An empty list of team ids doesn't narrow the teams, so all three stay.
  expect(filterFiltersValues(account, [], players, 'football', true)?.teams).toHaveLength(3)
})
