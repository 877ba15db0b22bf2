/*
 * Covers the way from a raw profile to an opened account: which accounts a user has, whether one
 * must be chosen, how a remembered one is found, and what is left of the profile once it is open.
 * The profiles are variations of `coachProfile`, and accounts are compared in short forms such as
 * "coach 10".
 */
import { expect, test } from 'vitest'
import {
  findPreferredAccount,
  getAccountTypeAndFilteredProfile,
  getUserAccounts,
  shouldSelectAccount,
} from './accounts'
import type { RawProfile } from './processProfile'
import {
  coachProfile,
  makeAcl,
  makeClub,
  makeTeam,
  playerTeam,
  scoutAcl,
  scoutedClub,
  scoutingSubscription,
  subscription,
} from './testProfile'

const playerProfile = { playerId: 'p-1' }
const profileOf = (changes: Partial<RawProfile>): RawProfile => ({ ...coachProfile, ...changes })

/**
 * Each pair becomes a team, numbered from 300 in the order given. Clubs 10 to 12 are always in the
 * profile, so a club without a team shows that it yields no account.
 */
const playerIn = (...teams: [clubId: string, sportId: 'football' | 'handball' | 'rugby'][]) =>
  profileOf({
    playerProfile,
    acls: [],
    clubs: ['10', '11', '12'].map((id) => makeClub(id)),
    teams: teams.map(([clubId, sportId], index) => playerTeam(`${300 + index}`, { clubId, sportId })),
  })

/**
 * Club 11 is listed first on purpose: the accounts must still come as 10, then 11.
 */
const coachAndPlayer = profileOf({
  playerProfile,
  clubs: [makeClub('11'), makeClub('10')],
  teams: [playerTeam('300', { clubId: '11' }), makeTeam('100')],
})

const coachAndScout = profileOf({
  clubs: [makeClub('10'), scoutedClub],
  acls: [...(coachProfile.acls ?? []), scoutAcl],
})

/**
 * One team whose rights come from the access list alone, to tell rights in the team from rights in
 * its club.
 */
const teamRights = (modules: string[], clubModules: string[] = []) =>
  profileOf({
    teams: [makeTeam('100')],
    acls: [makeAcl({ clubs: [{ clubId: '10', modules: clubModules }], teams: [{ teamId: '100', modules }] })],
  })

// `accounts` lists type and club number in the expected order. `mustChoose` is false for two
// player accounts in rugby, which open together, but true as soon as a third one brings football.
test.each<{ case: string; profile: RawProfile; accounts: string[]; mustChoose: boolean }>([
  { case: 'a coach', profile: coachProfile, accounts: ['coach 10'], mustChoose: false },
  { case: 'coach here, player there', profile: coachAndPlayer, accounts: ['coach 10', 'player 11'], mustChoose: true },
  {
    case: 'player in two clubs',
    profile: playerIn(['10', 'rugby'], ['11', 'rugby']),
    accounts: ['player 10', 'player 11'],
    mustChoose: false,
  },
  {
    case: 'player in two sports',
    profile: playerIn(['10', 'rugby'], ['11', 'rugby'], ['12', 'football']),
    accounts: ['player 10', 'player 11', 'player 12'],
    mustChoose: true,
  },
  {
    case: 'rights of a player only',
    profile: teamRights(['player_app', 'player_sessions']),
    accounts: ['player 10'],
    mustChoose: false,
  },
  {
    case: '... but a say in the club',
    profile: teamRights(['player_app'], ['admin_base']),
    accounts: ['coach 10'],
    mustChoose: false,
  },
  {
    case: '"player" is a right of the staff',
    profile: teamRights(['player']),
    accounts: ['coach 10'],
    mustChoose: false,
  },
  {
    case: 'scouting on another subscription',
    profile: coachAndScout,
    accounts: ['coach 10', 'scout 20'],
    mustChoose: true,
  },
  {
    case: 'scouting on the subscription of the club',
    profile: profileOf({ acls: [{ ...makeAcl(coachProfile.acls?.[0]), accountAcls: ['scouting'] }] }),
    accounts: ['coach 10'],
    mustChoose: false,
  },
  {
    case: 'official handball team',
    profile: profileOf({ teams: [makeTeam('100', { sportId: 'handball', officialTeamId: 'x' })] }),
    accounts: [],
    mustChoose: false,
  },
  { case: 'bare profile', profile: { userProfile: { userId: 'u-1' } }, accounts: [], mustChoose: false },
])('accounts: $case', ({ profile, accounts, mustChoose }) => {
  const found = getUserAccounts(profile)
  expect(found.map(({ type, club }) => `${type} ${club.clubId}`)).toEqual(accounts)
  expect(shouldSelectAccount(found)).toBe(mustChoose)
})

test('accounts come by rising club number, then as met', () => {
  // Mixed on purpose: "3" and "20" are whole numbers and come first by value, not as text, while
  // "b" and "a" keep the order in which they were met.
  const ids = ['b', '20', '3', 'a']
  const accounts = getUserAccounts(
    profileOf({
      clubs: ids.map((id) => makeClub(id)),
      teams: ids.map((clubId, index) => makeTeam(`${index}`, { clubId, seasons: ['24', '26', '25'] })),
    }),
  )
  expect(accounts.map(({ club }) => club.clubId)).toEqual(['3', '20', 'b', 'a'])
  // The seasons are given as 24, 26, 25, so neither the first nor the last would be right.
  expect(accounts[0].mostRecentSeason?.id).toBe('26')
})

test('a remembered account is found again, a scout never by sport', () => {
  const accounts = getUserAccounts(coachAndScout)
  // The type takes the parameters of `findPreferredAccount` without the first one, the accounts,
  // which stay the same here.
  const find = (...wanted: Parameters<typeof findPreferredAccount> extends [unknown, ...infer Rest] ? Rest : never) =>
    findPreferredAccount(accounts, ...wanted)?.club.clubId
  expect(find('scout', null, scoutingSubscription, '20')).toBe('20')
  // The same request as above with a sport added: a scout's list of sports is empty, so nothing
  // matches.
  expect(find('scout', 'football', scoutingSubscription, '20')).toBeUndefined()
  expect(find('coach', 'football', scoutingSubscription)).toBeUndefined()
  // For a player only the sport is compared; the subscription and club "any" fit no account and
  // must not matter.
  expect(findPreferredAccount(getUserAccounts(coachAndPlayer), 'player', 'football', 'any', 'any')?.club.clubId).toBe(
    '11',
  )
})

test('opening an account leaves what belongs to it', () => {
  // Reduces the opened profile to its type and the ids of clubs, teams and subscriptions, in that
  // order.
  const open = (...args: Parameters<typeof getAccountTypeAndFilteredProfile>) => {
    const { profile, type } = getAccountTypeAndFilteredProfile(...args)
    return [
      type,
      profile.clubs.map(({ clubId }) => clubId),
      profile.teams.map(({ teamId }) => teamId),
      profile.acls.map(({ accountSubscriptionId }) => accountSubscriptionId),
    ]
  }
  // With nothing requested the coach account comes before the scout account.
  expect(open(coachAndScout)).toEqual(['coach', ['10'], ['100'], [subscription]])
  // Club 10 stays beside the scouted club 20, because a scout's clubs are checked against all
  // access lists of the profile and not only the one that was opened.
  expect(open(coachAndScout, scoutingSubscription)).toEqual(['scout', ['10', '20'], [], [scoutingSubscription]])
  // There is no access list left for the player, which is accepted because the profile has a
  // `playerProfile`.
  expect(open(coachAndPlayer, null, '11')).toEqual(['player', ['11'], ['300'], []])
  const player = playerIn(['10', 'rugby'], ['11', 'rugby'], ['12', 'football'])
  // The request names club 11 only, yet the player's rugby teams of clubs 10 and 11 are both
  // opened; the football team of club 12 is left out.
  expect(open(player, null, '11', 'rugby')).toEqual(['player', ['10', '11'], ['300', '301'], []])
})

// The last profile passes the check of the rights: its team still yields an account and is dropped
// only afterwards, by the rule of the club's federation.
test.each<[string, RawProfile]>([
  ['Access forbidden', profileOf({ acls: [] })],
  ['Access forbidden', { ...playerIn(['10', 'rugby']), playerProfile: null }],
  ['No Team', profileOf({ teams: [] })],
  [
    'No Team',
    profileOf({
      clubs: [makeClub('10', { federation: 'XRHB' })],
      teams: [makeTeam('100', { officialTeamId: 'x' })],
    }),
  ],
])('refuses with "%s"', (source, profile) => {
  // The error passes its source on as the message, so both are compared with the same text.
  expect(() => getAccountTypeAndFilteredProfile(profile)).toThrow(expect.objectContaining({ source, message: source }))
})
