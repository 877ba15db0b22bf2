/*
 * Checks the schedule's pure functions against five games of one team: three played in September
 * and two to come in December. Most cases compare event ids, which read as the outcome or place of
 * a game. The current time is passed in where it matters, so the results don't depend on the day
 * of the run.
 */
import { expect, test } from 'vitest'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import {
  computeInitialScrollIndex,
  defaultCalendarFilters,
  filterCalendarGames,
  reduceAllGamesCompetitions,
  shouldShowFilterDot,
  type TeamCalendarFilters,
  validateInitialFilters,
} from './teamSchedule'

const league = { id: 'league', name: 'Coast League' }
/**
 * By default an official league game at home that has not been played; `changes` overrides single
 * fields.
 */
const createGame = (id: string, startDate: string, changes: Partial<GameSearchItem> = {}) =>
  ({
    eventId: id,
    genericEvent: { id, title: id, startDate },
    context: 'official',
    home: { teamId: 'own' },
    away: { teamId: 'other' },
    competition: league,
    ...changes,
  }) as GameSearchItem

const away = { home: { teamId: 'other' }, away: { teamId: 'own' } }
/**
 * Without a competition the game is found by its type, and its context keeps it out of the
 * official ones.
 */
const friendly = {
  competition: null,
  competitionType: { id: 'friendly', name: 'Friendly' },
  context: 'scouting',
} as const

/**
 * Seen from the own team: lost is 3:0 for the home side while it plays away. The game called next
 * has neither competition nor competition type.
 */
const games = [
  createGame('won', '2026-09-01', { played: true, score: { home: 2, away: 1 } }),
  createGame('lost', '2026-09-08', { played: true, score: { home: 3, away: 0 }, ...away }),
  createGame('drawn', '2026-09-15', { played: true, score: { home: 0, away: 0 }, ...friendly }),
  createGame('next', '2026-12-01', { competition: null }),
  createGame('last', '2026-12-08', away),
]

/**
 * Changes apply on top of the defaults, so each case tests just the filters it names.
 */
const getIds = (changes: Partial<TeamCalendarFilters> = {}, direction: 'asc' | 'desc' = 'asc') =>
  filterCalendarGames('own', games, { ...defaultCalendarFilters, ...changes }, direction).map(({ eventId }) => eventId)

// Filters combine: league and away together leave lost and last, although won is a league game
// too.
test.each<[Partial<TeamCalendarFilters>, string[]]>([
  [{}, ['won', 'lost', 'drawn', 'next', 'last']],
  [{ onlyOfficial: true }, ['won', 'lost', 'next', 'last']],
  [{ playedOptions: 'played' }, ['won', 'lost', 'drawn']],
  [{ playedOptions: 'not_played' }, ['next', 'last']],
  [{ competitionIds: ['friendly'] }, ['drawn']],
  [{ competitionIds: ['league'], side: 'away' }, ['lost', 'last']],
  [{ side: 'home', result: 'win' }, ['won']],
  [{ result: 'loss' }, ['lost']],
  [{ result: 'draw' }, ['drawn']],
])('the filters %j leave %j', (filters, expected) => {
  expect(getIds(filters)).toEqual(expected)
})

test('the newest game comes first when asked for', () => {
  expect(getIds({}, 'desc')).toEqual(['last', 'next', 'drawn', 'lost', 'won'])
})

// Three games share the league and count once, and next adds nothing.
test('the competitions of the games can be chosen, each once', () => {
  expect(reduceAllGamesCompetitions(games).map(({ id }) => id)).toEqual(['league', 'friendly'])
})

test('stored filters serve another team as far as they fit', () => {
  const stored = {
    onlyOfficial: true,
    competitionIds: ['league', 'elsewhere'],
    side: 'home',
  } satisfies Partial<TeamCalendarFilters>
  const competitions = reduceAllGamesCompetitions(games)
  const validated = validateInitialFilters(stored, competitions, false)
  // No game belongs to elsewhere, so that id goes, and `onlyOfficial` is switched off for a team
  // that isn't official.
  expect(validated).toEqual({ ...defaultCalendarFilters, side: 'home', competitionIds: ['league'] })
  expect(validateInitialFilters(stored, competitions, true).onlyOfficial).toBe(true)
  expect([shouldShowFilterDot(validated), shouldShowFilterDot({ ...defaultCalendarFilters })]).toEqual([true, false])
})

test('the list opens where the played games begin', () => {
  const now = new Date('2026-10-01')
  const find = (direction: 'asc' | 'desc', shown = games) =>
    computeInitialScrollIndex(filterCalendarGames('own', shown, defaultCalendarFilters, direction), now)
  // Descending order is last, next, drawn, so the first played game has index 2. Ascending order
  // starts with won, at 0.
  expect([find('desc'), find('asc')]).toEqual([2, 0])
  const unplayed = games.map((game) => ({ ...game, played: false }))
  // With no game marked as played the date decides. On 1 October the first later game is last in
  // descending order, at 0, and next in ascending order, at 3. The first three games all lie in
  // the past, which falls back to 0.
  expect([find('desc', unplayed), find('asc', unplayed), find('asc', unplayed.slice(0, 3))]).toEqual([0, 3, 0])
})
