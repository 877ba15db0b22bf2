/*
 * Checks how lineup players are grouped, labelled and ordered, and when starters stay in the list
 * beside the pitch. The helpers are called directly on players made by createPlayer, so nothing is
 * rendered.
 */
import { expect, test } from 'vitest'
import { createPlayer } from '#/club/games/testGames'
import { groupPlayersByPositionGroup, groupPlayersByStatus } from './groupPlayers'
import { getPlayerSubtitle, getPlayerTitle } from './playerTexts'
import { shouldShowStarterInList, sortStarterPositionGroup } from './starterRules'

test('players are grouped by status, those of group "1000" before those of "2"', () => {
  const players = [
    createPlayer('b', 'own', { positionGroupId: '2' }),
    createPlayer('c', 'own', { positionGroupId: '1000', status: 'convened' }),
    createPlayer('a', 'own', { positionGroupId: '2' }),
    createPlayer('d', 'own'),
  ]
  // Flattens each group to its key and the joined user ids, so one comparison covers both the
  // order of groups and the order within them.
  const tell = (groups: ReturnType<typeof groupPlayersByStatus>) =>
    Object.entries(groups).map(([id, group]) => [id, group?.map(({ participant }) => participant.userInfo.id).join('')])
  // Group ids compare as texts: d has none and leads, "1000" comes before "2", and names put a
  // before b.
  expect(tell(groupPlayersByStatus(players))).toEqual([['convened', 'dcab']])
  // The first player, b, has no status and opens the UNKNOWN group, so that key precedes convened.
  expect(tell(groupPlayersByStatus(players, true))).toEqual([
    ['UNKNOWN', 'dab'],
    ['convened', 'c'],
  ])
  // An object lists whole-number keys in ascending order before other keys, hence 2, 1000,
  // UNKNOWN.
  expect(tell(groupPlayersByPositionGroup(players))).toEqual([
    ['2', 'ab'],
    ['1000', 'c'],
    ['UNKNOWN', 'd'],
  ])
})

test('a row names number, player, status and position group', () => {
  const player = createPlayer('Reyes', 'own', { shirtNumber: 9, status: 'starter', positionGroupId: '1' })
  expect(getPlayerTitle(player)).toMatch(/^9 - .*Reyes/)
  expect(getPlayerTitle(player, true)).toMatch(/Reyes.* - 9$/)
  // A shirt number of 0 counts as none.
  expect(getPlayerTitle({ ...player, shirtNumber: 0 })).not.toContain('0')
  expect(getPlayerSubtitle(player, 'football')).toBe('Starter - Goalkeeper')
  expect(getPlayerSubtitle(player, 'football', false, true)).toBe('Goalkeeper')
  expect(getPlayerSubtitle(player, 'football', true, true)).toBeNull()
})

test('starters are left out once all of them stand on the pitch', () => {
  const [ana, kim] = [createPlayer('ana', 'own'), createPlayer('kim', 'guest')]
  const at = (userId: string) => [{ userId, positionId: '1' }]
  expect(shouldShowStarterInList(false, [ana], [kim], at('ana'), at('kim'))).toBe(false)
  expect(shouldShowStarterInList(true, [ana], [kim], at('ana'), at('kim'))).toBe(true)
  // Kim has no position, which is enough to keep the starters listed.
  expect(shouldShowStarterInList(false, [ana], [kim], at('ana'), [])).toBe(true)
  expect(shouldShowStarterInList(false, [ana], [], [], [])).toBe(true)
})

test('position groups follow the sport, unknown ones last', () => {
  expect(sortStarterPositionGroup(['UNKNOWN', '3', '1'], 'football')).toEqual(['1', '3', 'UNKNOWN'])
  // Without ranks for the sport the input order stays.
  expect(sortStarterPositionGroup(['UNKNOWN', '3', '1'], 'tennis')).toEqual(['UNKNOWN', '3', '1'])
})
