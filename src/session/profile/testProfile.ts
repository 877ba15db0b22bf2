/*
 * Fixtures for the profile tests: builders whose defaults fit together, and ready profiles made
 * from them. Club, team and access list share the club id, the subscription and the season type,
 * so a test overrides just the field it is about.
 */
import type { ProfileAcl } from './permissions'
import type { ProfileClub, ProfileTeam, RawProfile } from './processProfile'

/**
 * Falls within season 25. Season 26 opens one month before its start, on 2026-06-01, so it hasn't
 * begun.
 */
export const now = new Date('2025-10-01T12:00:00Z')
export const subscription = '11111111-1111-4111-8111-111111111111'
export const scoutingSubscription = '22222222-2222-4222-8222-222222222222'

/**
 * `seasonTypeId` must match the `seasonType` of the seasons, or the club has none to open.
 */
export const makeClub = (clubId: string, changes?: Partial<ProfileClub>): ProfileClub => ({
  clubId,
  fullName: `Club ${clubId}`,
  seasonTypeId: '1',
  currentSeasonId: '25',
  accountSubscriptionIds: [subscription],
  ...changes,
})

/**
 * Has no roles, so a coach keeps the team only if an access list names it.
 */
export const makeTeam = (teamId: string, changes?: Partial<ProfileTeam>): ProfileTeam => ({
  teamId,
  clubId: '10',
  sportId: 'football',
  fullName: `Team ${teamId}`,
  seasons: ['25'],
  ...changes,
})

/**
 * Grants nothing by default; a test adds the rights that it needs.
 */
export const makeAcl = (changes?: Partial<ProfileAcl>): ProfileAcl => ({
  accountSubscriptionId: subscription,
  isAccountOwner: false,
  accountAcls: [],
  clubs: [],
  teams: [],
  ...changes,
})

export const scoutAcl = makeAcl({
  accountSubscriptionId: scoutingSubscription,
  accountAcls: ['account_head_scouting'],
})

export const scoutedClub = makeClub('20', { accountSubscriptionIds: [scoutingSubscription] })

/**
 * Season 99 contains `now` but is of type 2, which shows that the calendar type matters as well as
 * the dates.
 */
export const seasons = [
  { id: '24', seasonType: '1', name: 'Last season', startDate: '2024-07-01', endDate: '2025-06-30' },
  { id: '25', seasonType: '1', name: 'This season', startDate: '2025-07-01', endDate: '2026-06-30' },
  { id: '26', seasonType: '1', name: 'Next season', startDate: '2026-07-01', endDate: '2027-06-30' },
  { id: '99', seasonType: '2', name: 'Calendar year', startDate: '2025-01-01', endDate: '2025-12-31' },
]

/** A football coach with one team. */
export const coachProfile: RawProfile = {
  userProfile: { userId: 'u-100', firstName: 'Ana', lastName: 'Lopez', locale: 'en_GB' },
  clubs: [makeClub('10')],
  teams: [makeTeam('100', { roles: ['coach'] })],
  seasons,
  acls: [
    makeAcl({
      accountAcls: ['admin'],
      clubs: [{ clubId: '10', modules: ['admin_base', 'exercise'] }],
      teams: [{ teamId: '100', modules: ['player', 'game', 'game_v2', 'training', 'admin_message'] }],
    }),
  ],
  mediaCenters: [],
  theme: {},
}

/**
 * `changes` comes last, so it can replace the role too.
 */
export const playerTeam = (teamId: string, changes?: Partial<ProfileTeam>) =>
  makeTeam(teamId, { roles: ['player'], ...changes })
