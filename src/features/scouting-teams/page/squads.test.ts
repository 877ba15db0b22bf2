/*
 * Checks how squads are ordered, grouped and totalled, on small hand-made players. The first test
 * sorts and groups one shuffled squad, the second adds up statistics for varying lists of
 * competitions.
 */
import { expect, test } from 'vitest'
import type { SquadPlayer } from './clubRecords'
import { computeAccountPlayersMapStatistics, groupAccountTeamPlayersByPosition, sortAccountTeamPlayers } from './squads'

const player = (korvelUserId: string, position?: string, lastName?: string): SquadPlayer => ({
  korvelUserId,
  position,
  lastName,
})

/**
 * Listed out of order, with one player lacking a position and another lacking a last name, so both
 * fallbacks are exercised.
 */
const squad = [
  player('no position', undefined, 'Abbott'),
  player('other', '1001', 'Bakker'),
  player('forward', '4', 'Costa'),
  player('second defender', '2', 'Young'),
  player('first defender', '2', 'Archer'),
  player('nameless defender', '2'),
  player('goalkeeper', '1', 'Zeman'),
]

test('a squad goes from the goalkeepers to the forwards, by last name', () => {
  const given = [...squad]
  expect(sortAccountTeamPlayers(given).map(({ korvelUserId }) => korvelUserId)).toEqual([
    'goalkeeper',
    'nameless defender',
    'first defender',
    'second defender',
    'forward',
    'other',
    'no position',
  ])
  // Sorting has to work on a copy, so the array passed in keeps its order.
  expect(given).toEqual(squad)
  const groups = groupAccountTeamPlayersByPosition(squad)
  expect(Object.entries(groups).map(([position, { length }]) => [position, length])).toEqual([
    ['1', 1],
    ['2', 3],
    ['4', 1],
    ['1001', 1],
    ['OTHER', 1],
  ])
})

test('statistics cover the chosen competitions', () => {
  const scorer = {
    ...player('scorer'),
    statistics: { league: { goals: 3, assists: 0 }, cup: { goals: 2, redCards: 1 } },
  }
  const compute = (...tournamentIds: string[]) =>
    computeAccountPlayersMapStatistics([scorer, player('newcomer')], tournamentIds)
  // Goals are 3 + 2 = 5, and friendlies, found in no statistics, adds nothing. The newcomer
  // without statistics still gets an empty entry.
  expect(compute('league', 'cup', 'friendlies')).toEqual({
    scorer: { goals: 5, assists: 0, redCards: 1 },
    newcomer: {},
  })
  expect(compute('cup')).toEqual({ scorer: { goals: 2, redCards: 1 }, newcomer: {} })
  // Without a chosen competition even the entries per player are absent.
  expect(compute()).toEqual({})
})
