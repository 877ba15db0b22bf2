/*
 * Runs the selection and the listing of players on one small game with two teams and one person
 * found outside it. The fixtures are shared by the tests, which works because the functions under
 * test return new values instead of changing their arguments.
 */
import { expect, test } from 'vitest'
import type { GamePlayer, GameTeams } from '#/club/games/gameRecords'
import type { UserAdditionalDataMap } from '#/club/people/UserDataManagerContext'
import {
  computeGameDefaultSelectedPlayersMap,
  computeGamePlayersMap,
  computeNewSelectedObsPlayers,
  computePlayersSection,
  computeScoutingEventObsPlayers,
  computeSelectedPlayersMap,
  filterAllGamePlayersFromObs,
  transformSearchPlayerToObsPlayer,
} from './observedPlayers'

/**
 * The id doubles as the last name, so an expected order by name can be read from the ids. Without
 * details a player is a starter with no play time.
 */
const createPlayer = (id: string, teamId: string, details: Partial<GamePlayer> = {}): GamePlayer => ({
  participant: { userInfo: { id, firstName: '', lastName: id } },
  teamId,
  status: 'starter',
  ...details,
})

/**
 * The reds are listed out of order, so the expected order can only come from sorting. Bench is a
 * starter who has no play time.
 */
const teams: GameTeams = {
  home: {
    team: { teamId: 'reds', name: 'Reds' },
    players: {
      players: [
        createPlayer('Zidan', 'reds', { status: 'substitute', computedPlayTime: 60 }),
        createPlayer('Yates', 'reds', { status: 'substitute', computedPlayTime: 1800 }),
        createPlayer('Eric', 'reds', { computedPlayTime: 5400 }),
        createPlayer('Élodie', 'reds', { computedPlayTime: 5400 }),
      ],
    },
  },
  away: { team: { teamId: 'blues', name: 'Blues' }, players: { players: [createPlayer('Bench', 'blues')] } },
}
const gamePlayers = computeGamePlayersMap({ teams })
const found = { Found: { id: 'Found', lastName: 'Found' } }

test('the selection follows the players of the game, and keeps who was found elsewhere', () => {
  const all = computeGameDefaultSelectedPlayersMap(found, gamePlayers, false)
  // Five players of the game and Found.
  expect(Object.keys(all)).toHaveLength(6)
  // Bench was selected in the map passed in, yet drops out: players of the game are chosen afresh
  // and he has not played.
  expect(Object.keys(computeGameDefaultSelectedPlayersMap(all, gamePlayers, true))).not.toContain('Bench')
  expect(filterAllGamePlayersFromObs(all, gamePlayers)).toEqual(found)
  // A selection that isn't empty comes back as the same object, hence toBe.
  expect(computeSelectedPlayersMap('all', found, gamePlayers)).toBe(found)
})

test('ticks take players of the game in and out', () => {
  const selected = { ...found, Eric: { id: 'Eric' } }
  // Eric is unticked and goes, Bench is ticked and joins at the end. The false for Found has no
  // effect, since he isn't in the game.
  const players = computeNewSelectedObsPlayers(gamePlayers, { Eric: false, Bench: true, Found: false }, selected)
  expect(players.map(({ id }) => id)).toEqual(['Found', 'Bench'])
})

test('players are listed by team, those who played longest first', () => {
  const selected = Object.values(computeGameDefaultSelectedPlayersMap(found, gamePlayers, true))
  const sections = computePlayersSection(computeScoutingEventObsPlayers(selected, {}, gamePlayers, teams), teams)
  // Yates with 1800 comes before Zidan with 60, and the accent doesn't put Élodie behind Eric. The
  // blues have no section, because Bench was not selected.
  expect(sections.map(({ id, data }) => [id, ...data.map((player) => player.id)])).toEqual([
    ['reds', 'Élodie', 'Eric', 'Yates', 'Zidan'],
    ['NO_TEAM', 'Found'],
  ])
})

test('who was found by a search keeps what it knew of him until more is known', () => {
  // The id and the name are split off, and what remains becomes the additional data.
  const playerData = { userId: 'u', lastName: 'Found', laterality: 'left', shirtNumber: 9 }
  const player = transformSearchPlayerToObsPlayer({ id: 'u', label: 'Found', playerData })
  const describe = (known: UserAdditionalDataMap) =>
    computeScoutingEventObsPlayers(player ? [player] : [], known, {}, null)[0]
  expect(describe({}).additionalData).toEqual({ laterality: 'left', shirtNumber: 9 })
  // The known number 10 replaces the 9 from the search, while laterality, which isn't known,
  // survives.
  expect(describe({ u: { shirtNumber: 10 } }).additionalData).toEqual({ laterality: 'left', shirtNumber: 10 })
})
