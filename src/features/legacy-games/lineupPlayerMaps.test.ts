/*
 * Checks how players of a composition and players of the coach are turned into each other, and
 * which of the two records wins where both exist. The two fixtures disagree on purpose, in last
 * name and team, so that the results show their source.
 */
import { expect, test } from 'vitest'
import type { TeamSeasonPlayer } from '#/club/players/PlayersContext'
import { SportGroup } from '#/model/positionTables'
import type { LegacyLineupPlayer } from './legacyComposition'
import {
  computeLineupPlayersMapFromSelectedPlayers,
  computeSelectedPlayers,
  hasMissingPlayerInTeam,
  transformLineupPlayerIntoPlayer,
  transformLineupPlayersIntoPlayers,
  validatePlayerPitchPosition,
} from './lineupPlayerMaps'

const player = (playerId: string, changes: Partial<TeamSeasonPlayer> = {}): TeamSeasonPlayer => ({
  playerId,
  userId: `u-${playerId}`,
  firstName: 'Ana',
  lastName: playerId,
  teams: [{ teamId: 'own' }],
  locale: 'fr-FR',
  ...changes,
})
const lined: LegacyLineupPlayer = {
  playerId: 'ana',
  userId: 'u-ana',
  teamId: 'other',
  userInfo: { id: 'u-ana', firstName: 'Ana', lastName: 'Reyes' },
  positionId: '2',
  status: 'starter',
  rank: 3,
}

test('the selection keeps its order and its own records', () => {
  // Both records of Ana have the same id; the status shows that the one already selected is taken,
  // not the one from the map.
  const [own, other] = [player('ana', { status: 'apte' }), player('ana', { status: 'blesse' })]
  const bea = player('bea')
  expect(computeSelectedPlayers(['bea', 'gone', 'ana'], [own], { ana: other, bea })).toEqual([bea, own])
})

test('only selected players compose; new ones are convened with a group that the sport offers', () => {
  const bea = player('bea', { positionGroupId: SportGroup.FOOTBALL_DEFENDER })
  const cleo = player('cleo', { positionGroupId: SportGroup.BASKET_CENTER })
  // Ana is kept although the map of players lacks her, since the composition has her. The last
  // player is in neither and is dropped; `old` is in the composition but not selected.
  const map = computeLineupPlayersMapFromSelectedPlayers(
    [player('ana'), bea, cleo, player('gone')],
    { ana: lined, old: { ...lined, playerId: 'old' } },
    { bea, cleo },
    'own',
    'football',
  )
  expect(Object.keys(map)).toEqual(['ana', 'bea', 'cleo'])
  // The very same object, so spot, status and rank are untouched.
  expect(map.ana).toBe(lined)
  expect(map.bea).toEqual({
    teamId: 'own',
    playerId: 'bea',
    userId: 'u-bea',
    userInfo: { id: 'u-bea', firstName: 'Ana', lastName: 'bea' },
    positionGroupId: SportGroup.FOOTBALL_DEFENDER,
    status: 'convened',
    locale: 'fr-FR',
  })
  // A basketball group isn't offered for football, so it is emptied, but the player is convened
  // all the same.
  expect(map.cleo?.positionGroupId).toBeNull()
})

test('a player is missing only among known ones, and stands only on the pitch', () => {
  expect(hasMissingPlayerInTeam([lined], { bea: player('bea') })).toBe(true)
  expect(hasMissingPlayerInTeam([lined], { ana: player('ana') })).toBe(false)
  // An empty map means that the players haven't been loaded, not that everybody is missing.
  expect(hasMissingPlayerInTeam([lined], {})).toBe(false)
  expect(validatePlayerPitchPosition(lined, 'football')).toBe(true)
  // Spot 2 exists in football but isn't allowed for rugby.
  expect(validatePlayerPitchPosition(lined, 'rugby')).toBe(false)
  expect(validatePlayerPitchPosition({ ...lined, positionId: null }, 'football')).toBe(false)
})

test('a composed player becomes a player again, also when the coach no longer has him', () => {
  const [known] = transformLineupPlayersIntoPlayers([lined], { ana: player('ana', { nickname: 'Annie' }) })
  // The name comes from the composition, nickname and team from the coach's record, which goes
  // before the composition's team `other`.
  expect(known).toMatchObject({ lastName: 'Reyes', nickname: 'Annie', teams: [{ teamId: 'own' }], positionIds: ['2'] })
  // With no known player the team falls back to the composition's. `toEqual` passes over undefined
  // keys, such as the status here.
  expect(transformLineupPlayerIntoPlayer({ ...lined, positionId: null }, {})).toEqual({
    playerId: 'ana',
    userId: 'u-ana',
    firstName: 'Ana',
    lastName: 'Reyes',
    teams: [{ teamId: 'other' }],
    groups: [],
    profile: {},
    positionIds: [],
    international: false,
    hasProfilePicture: false,
  })
})
