/*
 * Checks the order of formation options and the rules that decide which team and which status the
 * lineup views show first. The functions run on small literal inputs, and the current time is
 * passed in as a text, so no clock has to be faked.
 */
import { expect, test } from 'vitest'
import { createGame } from '#/club/games/testGames'
import { computeLineupDefinitionOptions } from './lineupDefinitionOptions'
import { shouldShowStarterFirst, toggleSide, toggleSideOnPitch } from './lineupViewRules'

test('formations of the usual size come first, then larger before smaller ones', () => {
  const formation = (name: string, size: number) => ({
    id: name,
    name,
    positions: Array(size).fill({ positionId: '1' }),
  })
  // The list is deliberately out of order, so the expected result cannot come from the input
  // order.
  const definitions = [formation('7', 7), formation('4-4-2', 11), formation('15', 15), formation('3-5-2', 11)]
  const options = computeLineupDefinitionOptions(definitions, 'football')
  expect(
    options.sort((one, other) => (one.groupOrder ?? 0) - (other.groupOrder ?? 0)).map(({ label }) => label),
  ).toEqual(['3-5-2', '4-4-2', '15', '7'])
})

test('until the day of the game, starters come first only below the pitch', () => {
  const game = createGame({ event: { id: 'G', startDate: '2024-06-16T13:00:00' } })
  // The day of now ends on 15 June at 23:59:59.999, before the start on the 16th. At 08:00 on the
  // 16th that end lies after 13:00, so starters come first.
  expect(shouldShowStarterFirst(game, false, '2024-06-15T20:00:00')).toBe(false)
  expect(shouldShowStarterFirst(game, true, '2024-06-15T20:00:00')).toBe(true)
  expect(shouldShowStarterFirst(game, false, '2024-06-16T08:00:00')).toBe(true)
})

test('a name in the list pins its own side; on the pitch any leaves a pinned view', () => {
  expect(toggleSide('home', 'away')).toBe('away')
  expect(toggleSide('away', 'away')).toBe('all')
  expect(toggleSideOnPitch('home', 'away')).toBe('all')
  expect(toggleSideOnPitch('all', 'away')).toBe('away')
})
