/*
 * Checks the pure functions behind the calendar and the season choice: grouping games by phase,
 * finding the current phase and matching seasons by id. Dates are passed in, so the results don't
 * depend on the day the tests run.
 */
import { expect, test } from 'vitest'
import { findCurrentPhase, getCompetitionScheduleByPhase } from './competitionSchedule'
import {
  extractTournamentId,
  findMostRecentTournament,
  sortTournaments,
  validateTournamentIdFromParams,
} from './tournaments'

const play = (phase: string | null, startDate: string | null) => ({ phase, genericEvent: { startDate } })
/**
 * Deliberately out of order. 16:00+01:00 and 15:00Z are the same instant and must share a section,
 * while the games with 'soon' and null have no valid start and must vanish.
 */
const games = [
  play('Final', '2026-06-01T18:00:00Z'),
  play('10', '2026-03-08T15:00:00Z'),
  play('9', '2026-03-01T18:00:00Z'),
  play('9', '2026-03-01T16:00:00+01:00'),
  play('9', '2026-03-01T15:00:00Z'),
  play(null, '2026-02-01T15:00:00Z'),
  play('9', 'soon'),
  play('9', null),
]

test('weeks come in their order, then named rounds; games that begin together stand together', () => {
  const schedule = getCompetitionScheduleByPhase(games, true)
  expect(Object.values(schedule).map(({ title }) => title)).toEqual(['W 9', 'W 10', 'Final', 'Others'])
  expect(schedule[9].sections.map(({ id, data }) => [id, data.length])).toEqual([
    ['2026-03-01T15:00:00.000Z', 2],
    ['2026-03-01T18:00:00.000Z', 1],
  ])
  // Outside a league a number is no week, so it stays as it is.
  expect(getCompetitionScheduleByPhase(games, false)[9].title).toBe('9')
})

// The game without a phase is the earliest by date, yet its group sorts last. That is why a date
// before week 9 gives '9' and one after everything gives '_unk_'.
test.each([
  ['before the first', '2026-02-20', '9'],
  ['within one', '2026-03-01T20:00:00Z', '9'],
  ['between two', '2026-03-05', '9'],
  ['after all of them', '2027-01-01', '_unk_'],
])('%s, the current phase is the right one', (_name, now, expected) => {
  expect(findCurrentPhase(getCompetitionScheduleByPhase(games, true), new Date(now))).toBe(expected)
})

test('an official competition knows its seasons by the ids of its first source', () => {
  const links = (id: string) => [
    { source: 'XRF', id: `xrf-${id}` },
    { source: 'TALLYX', id: `tx-${id}` },
  ]
  const tournaments = sortTournaments([
    { id: 'old', startDate: '2025-08-01', links: links('old') },
    { id: 'next', startDate: '2027-08-01', links: links('next') },
    { id: 'now', startDate: '2026-08-01', links: [] },
    { id: 'undated' },
  ])
  const officialLinks = [{ source: 'TALLYX', id: 'tx' }]
  const old = validateTournamentIdFromParams(officialLinks[0], 'tx-old', tournaments)
  expect(old?.id).toBe('old')
  // With an official link, the tournament's own id is not accepted.
  expect(validateTournamentIdFromParams(officialLinks[0], 'old', tournaments)).toBeUndefined()
  expect(extractTournamentId({ officialLinks }, old)).toBe('tx-old')
  expect(extractTournamentId({ officialLinks: [] }, old)).toBe('old')
  const recent = findMostRecentTournament(tournaments, new Date('2026-12-24'))
  expect(recent?.id).toBe('now')
  // This season has no link for the source, and its own id must not be used instead.
  expect(extractTournamentId({ officialLinks }, recent)).toBeUndefined()
})
