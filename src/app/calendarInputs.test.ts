/*
 * Checks the two pure functions on small literal records: which teams a season lists, and which
 * teams of the user's other accounts a calendar leaves out. The expected arrays also fix the order
 * of the results.
 */
import { expect, test } from 'vitest'
import { computeTeamForSeason, computeTeamIdsToIgnore } from './calendarInputs'

const teams = {
  t1: { teamId: 't1', fullName: 'First team', clubId: 'c1' },
  t2: { teamId: 't2', fullName: 'Guests', clubId: 'unknown' },
}

test('the teams of a season keep their order and know their club', () => {
  const clubs = { c1: { clubId: 'c1', fullName: 'FC Test' } }
  // The order comes from the season's list, not from the map, so t2 precedes t1. Its club is
  // missing from `clubs`, which leaves both club fields undefined but keeps the team.
  expect(computeTeamForSeason('s1', { s1: ['t2', 't1'] }, teams, clubs)).toEqual([
    { id: 't2', name: 'Guests', clubId: undefined, clubName: undefined },
    { id: 't1', name: 'First team', clubId: 'c1', clubName: 'FC Test' },
  ])
  expect(computeTeamForSeason('s2', { s1: ['t1'] }, teams, clubs)).toEqual([])
})

const account = (type: string, clubId: string, ...teamIds: string[]) => ({
  type,
  sportIds: ['football'],
  accountSubscriptionId: `a-${clubId}`,
  club: { clubId },
  teams: teamIds.map((teamId) => ({ teamId })),
})
const current = { sportId: 'football', accountSubscriptionId: 'a-c1', clubId: 'c1' }
const shown = [{ id: 't1', name: 'First team' }]

test("a coach's calendar ignores the teams of other accounts, unless the season shows them", () => {
  const accounts = [
    account('coach', 'c1', 't1', 't9'),
    account('coach', 'c2', 't1', 't3', 't3'),
    account('player', 'c1', 't4'),
  ]
  // t9 belongs to the current account, t1 is shown, and the repeated t3 comes out once. t4 is
  // ignored although its club matches, because the account's type differs.
  expect(computeTeamIdsToIgnore(accounts, shown, { ...current, profileUserType: 'coach' })).toEqual(['t3', 't4'])
})

test("all of a player's accounts in the sport count as the current one", () => {
  const accounts = [account('player', 'c1', 't1'), account('player', 'c2', 't3')]
  expect(computeTeamIdsToIgnore(accounts, shown, { ...current, profileUserType: 'player' })).toEqual([])
})
