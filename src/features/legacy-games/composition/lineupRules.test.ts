/*
 * Pins down the rules by which players change places, and the search for candidates for a spot.
 * Small builders make starters and formations, and the results are reduced to short texts, so that
 * each expectation shows the order of the players as well as their places.
 */
import { expect, test } from 'vitest'
import type { LegacyLineupPlayer } from '../legacyComposition'
import { changeFormation, computeSwitchPitchPlayersPositionLineup } from './lineupRules'
import { computeFilteredPlayers } from './pitchAvailablePlayers'

/**
 * The last name repeats the id, so a search by name and the ids that come back are easy to
 * compare.
 */
const starter = (playerId: string, positionId: string): LegacyLineupPlayer => ({
  playerId,
  positionId,
  status: 'starter',
  userInfo: { firstName: 'Ana', lastName: playerId },
})
const sub: LegacyLineupPlayer = {
  playerId: 'sub',
  status: 'substitute',
  userInfo: { firstName: 'Zoë', lastName: 'Lee' },
}
const formation = (...positionIds: string[]) => ({
  id: 'f',
  positions: positionIds.map((positionId) => ({ positionId })),
})
/**
 * Gives "b 2" for a starter on position 2 and "sub substitute" for anybody who doesn't start.
 */
const read = (players: LegacyLineupPlayer[]) =>
  players.map(({ playerId, positionId, status }) => [playerId, status === 'starter' ? positionId : status].join(' '))

test('in another formation players stay, move within their part of the pitch, or leave it', () => {
  // Position 2 exists in both formations, so b stays. Player a finds 5 free in his part of the
  // pitch; c comes after him, finds only 10 left, which belongs to another part, and is called up.
  const players = [starter('a', '3'), sub, starter('b', '2'), starter('c', '4')]
  expect(read(changeFormation(players, formation('2', '5', '10')))).toEqual([
    'b 2',
    'a 5',
    'c convened',
    'sub substitute',
  ])
  // Free places are taken in the order of their texts.
  expect(read(changeFormation([starter('m', '13')], formation('7', '10')))).toEqual(['m 10'])
  // Without starters nothing is dealt out, and the others come back unchanged.
  expect(changeFormation([sub], formation('2'))).toEqual([sub])
})

test('a player takes a spot, and who held it stays called up', () => {
  const players = [starter('a', '3'), starter('b', '9')]
  const [holder, other] = players
  const place = (...spot: [string | null, 'substitute' | null, LegacyLineupPlayer | null, LegacyLineupPlayer]) =>
    read(computeSwitchPitchPlayersPositionLineup(players, ...spot))
  expect(place('3', null, holder, other)).toEqual(['a convened', 'b 3'])
  // Putting the holder on his own spot must not send him off it.
  expect(place('3', null, holder, holder)).toEqual(['a 3', 'b 9'])
  // Somebody who isn't in the list yet is added at its end.
  expect(place(null, 'substitute', null, sub)).toEqual(['a 3', 'b 9', 'sub substitute'])
})

test('the bench is offered who is not there yet, and a search takes the names in either order', () => {
  const lineupPlayers = [starter('Reyes', '3'), sub]
  const find = (spot: object, searchValue = '') =>
    computeFilteredPlayers({
      lineupPlayers,
      lineupPlayersMap: Object.fromEntries(lineupPlayers.map((player) => [player.playerId, player])),
      players: [],
      playersMap: {},
      filters: { onlyConvene: true, teamIds: [] },
      searchValue,
      selectedPitchData: spot,
    }).map(({ playerId }) => playerId)
  // The substitute is left out for the bench but offered for position 3, since only a spot without
  // a position excludes those who are already there.
  expect(find({ status: 'substitute' })).toEqual(['Reyes'])
  expect(find({ positionId: '3' })).toEqual(['Reyes', 'sub'])
  expect(find({ positionId: '3' }, 'LEE zoe')).toEqual(['sub'])
})
