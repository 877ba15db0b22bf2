/*
 * Runs `processProfile` on small fixture profiles with a fixed clock and checks which account
 * type, season, teams and rights come out. The cases replace whole lists of the coach fixture, so
 * whatever a case leaves out stays as in `coachProfile`. Refusals are checked through the message
 * of the thrown error.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { processProfile, type RawProfile } from './processProfile'
import {
  coachProfile,
  makeAcl,
  makeClub,
  makeTeam,
  now,
  playerTeam,
  scoutAcl,
  scoutedClub,
  scoutingSubscription,
  subscription,
} from './testProfile'

const profileOf = (changes: Partial<RawProfile>): RawProfile => ({ ...coachProfile, ...changes })
/**
 * Sport, subscription and club stay unrequested, so the defaults choose them. The fixed `now`
 * keeps the begun seasons the same on whatever day the tests run.
 */
const open = (profile: RawProfile, seasonId?: string) =>
  processProfile(profile, 'pro', undefined, undefined, undefined, seasonId, now)

const inSeasons = (...seasons: string[]) => profileOf({ teams: [makeTeam('100', { seasons })] })
/**
 * Teams 103 and 104 are there to be dropped: one by the federation rule, the other because the
 * first team makes football the sport. The names differ in case because a plain comparison would
 * put "C team" before "b team".
 */
const player = profileOf({
  playerProfile: { playerId: 'p-1' },
  clubs: [makeClub('10'), makeClub('11', { federation: 'XRHB' })],
  teams: [
    playerTeam('102', { clubId: '11', seasons: ['24', '25'], fullName: 'b team' }),
    playerTeam('101', { fullName: 'C team' }),
    playerTeam('103', { clubId: '11', officialTeamId: 'x' }),
    playerTeam('104', { sportId: 'rugby' }),
  ],
  acls: [makeAcl({ teams: [{ teamId: '101', modules: ['player_app'] }] })],
})

test('opens the account of a coach', () => {
  const profile = open(coachProfile)
  expect(profile).toMatchObject({
    profileUserType: 'coach',
    platform: 'pro',
    sportId: 'football',
    accountSubscriptionId: subscription,
    club: { clubId: '10' },
    seasonId: '25',
    lastActiveSeasonId: '25',
    teamIds: ['100'],
    locale: 'en-GB',
    localeShort: 'en',
    connectedPlayer: null,
    teamAccountSubscriptionMap: { 100: subscription },
    accountSubscriptionPermissionsMap: { [subscription]: { admin: true } },
  })
  // `toEqual` also proves what is absent: the club's `exercise` lacks the `admin_` prefix and the
  // team's `admin_message` has it, so both drop out.
  expect(profile.permissions).toEqual({
    admin: true,
    admin_base: true,
    player: true,
    game: true,
    game_v2: true,
    training: true,
  })
  const [season] = profile.seasons
  // Without extended dates, the start moves one month ahead of 2025-07-01 and the end stays.
  expect(season.extendedStartDate.isSame(dayjs('2025-06-01'))).toBe(true)
  expect(season.extendedEndDate.isSame(season.endDate)).toBe(true)
})

test('opens the account of a scout, who needs no team', () => {
  const profile = open(profileOf({ clubs: [scoutedClub], teams: [], acls: [scoutAcl] }), '24')
  expect(profile).toMatchObject({
    profileUserType: 'scout',
    accountSubscriptionId: scoutingSubscription,
    sportId: null,
    seasonId: '24',
    lastActiveSeasonId: '25',
    teamIds: [],
    permissions: { account_head_scouting: true },
  })
  // With no team in any season, a scout keeps all begun ones; 26 opens in June 2026 and 99 has
  // another calendar type.
  expect(profile.seasons.map(({ id }) => id)).toEqual(['25', '24'])
})

test('opens all clubs of a player together', () => {
  expect(open(player)).toMatchObject({
    profileUserType: 'player',
    club: null,
    accountSubscriptionId: null,
    sportId: 'football',
    seasonId: '25',
    teams: [{ teamId: '102' }, { teamId: '101' }],
    permissions: { player_app: true },
  })
  expect(Object.keys(open(player, '24').teamsMap)).toEqual(['102'])
  // Integer-like object keys come out in ascending order, so this list doesn't reflect the sorting
  // by name.
  expect(Object.keys(open(player, '24').allTeamsMap)).toEqual(['101', '102'])
})

test('a coach account without any right of the staff opens as that of the player', () => {
  const profile = profileOf({
    playerProfile: { playerId: 'p-1' },
    teams: [makeTeam('100', { roles: ['coach', 'player'] })],
    acls: [makeAcl({ teams: [{ teamId: '100', modules: ['player_app'] }] })],
  })
  expect(open(profile)).toMatchObject({ profileUserType: 'player', club: null })
  expect(() => open({ ...profile, playerProfile: null })).toThrow('Access forbidden')
})

test.each([
  { case: 'the requested one', profile: inSeasons('24', '25'), asked: '24', opened: '24' },
  { case: "the club's current one", profile: inSeasons('24', '25'), opened: '25' },
  { case: 'without teams in it, the newest with a team', profile: inSeasons('24'), asked: '25', opened: '24' },
  { case: 'of a player, the newest', profile: player, asked: '26', opened: '25' },
])('season: $case', ({ profile, asked, opened }) => {
  expect(open(profile, asked).seasonId).toBe(opened)
})

// In the first row the team does play in 26, so nothing falls back to 25, yet 26 hasn't begun. The
// player in the fourth row has begun seasons but no team in them, hence a different reason than
// with no seasons at all.
test.each([
  ['No Season', inSeasons('25', '26'), '26'],
  ['No Team', inSeasons('26'), undefined],
  ['No Team', inSeasons('99'), undefined],
  ['No Season', { ...player, teams: [playerTeam('101', { seasons: ['26'] })] }, undefined],
  ['No Team', { ...player, seasons: [] }, undefined],
])('refuses with "%s"', (reason, profile, asked) => {
  expect(() => open(profile, asked)).toThrow(reason)
})

test('colours come from the theme of the only subscription', () => {
  const theme = { [subscription]: { mainColor: '#123456' } }
  expect(open(profileOf({ theme })).profileTheme).toEqual({ mainColor: '#123456' })
  expect(open(profileOf({ theme: { [subscription]: { secondaryColor: '#fff' } } })).profileTheme).toBeNull()
  // The second subscription has no theme of its own; its presence is enough to drop the first
  // one's.
  const other = makeAcl({ accountSubscriptionId: 'other', teams: [{ teamId: '100', modules: ['game'] }] })
  expect(open(profileOf({ theme, acls: [...(coachProfile.acls ?? []), other] })).profileTheme).toBeNull()
})
