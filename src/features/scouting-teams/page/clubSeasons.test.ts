/*
 * Checks how a club's teams are gathered by season and how the season, the competitions and the
 * team to open with are picked from that. Nearly all tests share one club and the map computed
 * from it, so a change to the fixture touches many expectations at once.
 */
import { expect, test } from 'vitest'
import type { ClubTeam, ScoutingClub, SeasonCompetition } from './clubRecords'
import {
  computeSeasonClubMap,
  findCompetitionsForTeamForSeason,
  findDefaultSeasonMatchingTeamAndTournament,
  findDefaultTeamForSeason,
  findFirstSeasonIdMatchingTeamId,
} from './clubSeasons'

/**
 * Without seasonIds the field is undefined, which the tests tell apart from an empty list.
 */
const team = (id: string, name: string, seasonIds?: string[], changes: Partial<ClubTeam> = {}): ClubTeam => ({
  id,
  name,
  type: 'default',
  seasonIds,
  isOfficial: true,
  isNationalTeam: false,
  ...changes,
})

/**
 * An inactive club league of order 1 unless changed; the tournament id is derived, so 'older' is
 * played as 't-older'.
 */
const competition = (id: string, teamIds: string[], changes: Partial<SeasonCompetition> = {}): SeasonCompetition => ({
  id,
  name: id,
  tournamentId: `t-${id}`,
  teamIds,
  order: 1,
  active: false,
  type: 'club',
  format: 'league',
  ...changes,
})

const season = (id: string, name: string, competitions: SeasonCompetition[] = []) => ({
  id,
  name,
  startDate: '',
  endDate: '',
  competitions,
})

// The ids are whole numbers out of order, as some services give them.
const club: ScoutingClub = {
  id: 'club',
  seasons: [
    season('9', '2026', [
      competition('cup', ['1'], { order: 2, active: true, format: 'cup' }),
      competition('u19', ['2']),
    ]),
    season('3', '2025', [
      competition('old-cup', ['1'], { order: 5 }),
      competition('old-league', ['1', '2'], { active: true }),
    ]),
    season('5', '2024', [competition('older', ['1'])]),
  ],
  clubTeams: [
    team('2', 'Under 19', ['9', '3'], { type: 'youth' }),
    team('1', 'Town', ['9', '3', '5']),
    team('4', 'Reserve', ['9']),
    team('7', 'Friends', []),
    team('8', 'Trialists'),
  ],
}
/**
 * Shared by the tests below, which only read it.
 */
const seasons = computeSeasonClubMap(club, true)

// A plain object would list the whole-number ids as 3, 5, 9; the expected order is 9, 3, 5. Team 7
// has an empty list of seasons and team 8 none at all, and both count as without season.
test('teams are gathered by season, those without one first', () => {
  expect([...seasons].map(([id, { name, clubTeamIds }]) => [id, name, clubTeamIds])).toEqual([
    ['NO_SEASON', null, ['7', '8']],
    ['9', '2026', ['2', '1', '4']],
    ['3', '2025', ['2', '1']],
    ['5', '2024', ['1']],
  ])
  expect(computeSeasonClubMap(null, true).size).toBe(0)
})

// Tournament t-older belongs to season 5 and lists team 1 only, so team 2 gets null although it is
// in the club.
test.each([
  ['an older season, where its tournament was played', '1', 't-older', '5'],
  ['none, where the team took no part', '2', 't-older', null],
  ['none, without a tournament', '1', null, null],
])('a tournament opens %s', (_, teamId, tournamentId, expected) => {
  expect(findDefaultSeasonMatchingTeamAndTournament(teamId, seasons, tournamentId)).toBe(expected)
})

// Team 1 also plays in season 9, which is newer, but its active competition there is a cup. Season
// 3 has the active league and wins.
test.each([
  ['the newest one with an active club league', '1', '3'],
  ['the first that lists a team without competitions', '4', '9'],
  ['that of the teams without season', '8', 'NO_SEASON'],
  ['none for a stranger', 'stranger', null],
])('a team opens %s', (_, teamId, expected) => {
  expect(findFirstSeasonIdMatchingTeamId(seasons, teamId)).toBe(expected)
})

// Each competition gets a season of its own: the first is s0, named 2020, the second s1, named
// 2021.
test('without an active league any active competition counts, then the highest name', () => {
  const find = (...competitions: SeasonCompetition[]) =>
    findFirstSeasonIdMatchingTeamId(
      computeSeasonClubMap(
        { ...club, seasons: competitions.map((played, index) => season(`s${index}`, `${2020 + index}`, [played])) },
        true,
      ),
      '1',
    )
  // The active cup of 2020 beats the inactive league of 2021.
  expect(find(competition('a', ['1'], { active: true, format: 'cup' }), competition('b', ['1']))).toBe('s0')
  // With neither active, the later name 2021 decides.
  expect(find(competition('a', ['1']), competition('b', ['1']))).toBe('s1')
})

test('the competitions of a team come in their order', () => {
  const findIds = (seasonId: string, teamId?: string) =>
    findCompetitionsForTeamForSeason(seasons, seasonId, teamId)?.map(({ id }) => id) ?? null
  // The fixture lists old-cup first, but its order is 5 against 1 for old-league.
  expect(findIds('3', '1')).toEqual(['old-league', 'old-cup'])
  // A known season without competitions gives an empty list, whereas an unknown season or a
  // missing team gives null.
  expect(findIds('NO_SEASON', '7')).toEqual([])
  expect([findIds('unknown', '1'), findIds('3')]).toEqual([null, null])
})

test('a season opens on its first default team, else on its first one', () => {
  const teams = Object.fromEntries(club.clubTeams.map((member) => [member.id, member]))
  // Team 2 comes first in the season but is a youth team. Of the two default ones Reserve is
  // expected before Town, though the map lists Town's id first.
  expect(findDefaultTeamForSeason(seasons, teams, '9')?.id).toBe('4')
  const { 1: _town, 4: _reserve, ...others } = teams
  // The season still lists 1 and 4, but without their records only the youth team is left to take.
  expect(findDefaultTeamForSeason(seasons, others, '9')?.id).toBe('2')
  // The options rely on this null to keep the current team.
  expect(findDefaultTeamForSeason(seasons, teams, 'unknown')).toBeNull()
})
