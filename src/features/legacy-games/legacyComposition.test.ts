/*
 * Pins down how players are grouped, sorted and converted for a composition, and how a game's
 * event lists change after a save or a removal. The functions are called directly with small
 * hand-made players, whose ids double as last names so that an expected order can be read as a
 * string of names.
 */
import { expect, test } from 'vitest'
import { positionGroupOrderMap } from '#/club/games/compositionRules'
import type { PlayerCompositionStatus } from '#/model/enums'
import {
  computePlayersRepartitionsSorted,
  type LegacyLineupPlayer,
  sortLineupPlayers,
  sortSelectedPlayers,
  transformGameCompositionIntoLineup,
  transformLineupPlayerIntoCompo,
} from './legacyComposition'
import { computeGameAfterGameEventsRemoved, computeGameAfterGameEventsUpdate } from './legacyGameEvents'

const player = (
  name: string,
  status?: PlayerCompositionStatus | null,
  positionId?: string,
  positionGroupId?: string,
): LegacyLineupPlayer => ({ playerId: name, userInfo: { lastName: name }, status, positionId, positionGroupId })
const mapById = (players: LegacyLineupPlayer[]) => Object.fromEntries(players.map((entry) => [entry.playerId, entry]))
const namesOf = (players: { playerId: string }[]) => players.map(({ playerId }) => playerId).join(' ')

// Without a status, position '27' makes a substitute, '1001' puts the player among the others and
// '3' leaves him convened.
test('players without status are placed by their position', () => {
  const lists = computePlayersRepartitionsSorted(
    [
      player('zoe', 'starter', '24', '4'),
      player('keeper', 'starter', '1', '1'),
      player('lost', 'starter'),
      player('bench', null, '27'),
      player('off', null, '1001'),
      player('convened', null, '3'),
    ],
    'football',
  )
  // 'lost' is a starter without a position: he comes last among the starters and is missing from
  // the pitch.
  expect(Object.entries(lists).map(([list, players]) => `${list}: ${namesOf(players)}`)).toEqual([
    'starterPlayers: keeper zoe lost',
    'pitchPlayers: zoe keeper',
    'convenePlayers: convened',
    'subPlayers: bench',
    'otherPlayers: off',
  ])
})

test('sorts', () => {
  const players = [
    player('b', 'starter', undefined, '2'),
    player('d', 'starter', undefined, '5'),
    player('c', 'starter', undefined, '1'),
    player('a', 'convened'),
  ]
  // Football puts 'a', who has no position group, first and then follows groups 1, 2 and 5.
  // Baseball falls back to the names.
  expect(namesOf(sortLineupPlayers(players, 'football'))).toBe('a c b d')
  expect(namesOf(sortLineupPlayers(players, 'baseball'))).toBe('a b c d')
  // The rank comes from a table and not from the size of the id: group 66 has rank 10, ahead of
  // group 64 with 35.
  expect(positionGroupOrderMap.handball).toMatchObject({ 58: 0, 66: 10, 64: 35, 1003: 100 })

  const selected = ['a', 'b', 'm', 'n', 's'].map((name) => ({ playerId: name, lastName: name }))
  const map = mapById([player('a', 'convened'), player('b', 'convened'), player('s', 'substitute')])
  // 'm' and 'n' are not in the map and come first, then the convened, then the substitute. Within
  // a group the names run backwards here.
  expect(namesOf(sortSelectedPlayers(selected, map, 'football'))).toBe('n m b a s')
})

test('a saved composition gets its names and is sent back without them', () => {
  const known = { ana: { userId: 'u-ana', firstName: 'Ana', lastName: 'Reyes', locale: 'es-ES' } }
  const saved = [{ playerId: 'ana' }, { playerId: 'kim', status: 'starter' as const }, { playerId: 'new' }]
  // Names come from the known users for 'ana' and from the current lineup for 'kim'. 'new' is in
  // neither, yet keeps his place with an empty userInfo. A missing status becomes 'convened'.
  const lineup = transformGameCompositionIntoLineup(saved, known, mapById([player('kim')]), 'own')
  expect(lineup).toMatchObject([
    { userInfo: { id: 'u-ana', lastName: 'Reyes' }, status: 'convened', locale: 'es-ES', teamId: 'own' },
    { userInfo: { lastName: 'kim' }, status: 'starter' },
    { userInfo: {}, status: 'convened' },
  ])
  const changed = player('kim', 'off_game_sheet', '170', '1003')
  const composition = transformLineupPlayerIntoCompo(changed, mapById(lineup), 'ana', 'handball')
  // The empty objects match any player, but the array must have three entries with 'kim' still
  // second. For this handball player the position sent is the group '1003', not '170'.
  expect(composition).toMatchObject({ captainId: 'ana', players: [{}, { playerId: 'kim', positionId: '1003' }, {}] })
  expect(composition?.players[0]).not.toHaveProperty('userInfo')
  // With no lineup to merge the change into, there is nothing to send.
  expect(transformLineupPlayerIntoCompo(changed, {}, 'ana', 'handball')).toBeNull()
})

test('an event keeps its place when it is saved again', () => {
  // Shared by all the calls below, which must leave it untouched: had adding '3' changed this
  // object, the removal would not end with '2' alone.
  const game = { gameEvent: { temporaryExclusions: [{ id: '1' }, { id: '2' }] } }
  const type = 'temporaryExclusions'
  const changed = computeGameAfterGameEventsUpdate(game, type, { id: '1', minute: 5 })
  expect(changed.gameEvent.temporaryExclusions).toEqual([{ id: '1', minute: 5 }, { id: '2' }])
  expect(computeGameAfterGameEventsUpdate(game, type, { id: '3' }).gameEvent.temporaryExclusions).toHaveLength(3)
  expect(computeGameAfterGameEventsRemoved(game, type, '1').gameEvent.temporaryExclusions).toEqual([{ id: '2' }])
  // The game has no list of goals, so the very same object comes back; toBe compares the
  // reference, not the content.
  expect(computeGameAfterGameEventsUpdate(game, 'goals', { id: '1' })).toBe(game)
})
