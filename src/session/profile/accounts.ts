/*
 * Derives from a raw profile the accounts that a user can open, and cuts the profile down to the
 * one opened. Teams are grouped by club and joined with the rights that the access lists give;
 * subscriptions used only for scouting add further accounts. The same list then serves to decide
 * whether the user must choose, to find a remembered account and to open one. Opening throws an
 * `AppLoginError` when no rights, teams or clubs remain.
 */
import { LoginErrorSource, type SportId } from '#/model/enums'
import { AppLoginError } from './AppLoginError'
import { isOfficialHandballTeam, isTeamKeptByFederation } from './officialTeams'
import { isPlayerModule, type ProfileAcl, SCOUTING_MODULES } from './permissions'
import type { ProfileClub, ProfileTeam, RawProfile } from './processProfile'
import { getMostRecentSeason, type RawSeason } from './seasons'

export type AccountType = 'coach' | 'player' | 'scout'

/** One account that the user can open. */
export type UserAccount = {
  type: AccountType
  club: ProfileClub
  /** Empty for a scout. */
  teams: ProfileTeam[]
  /** Absent when no access list names one of the teams. */
  accountSubscriptionId?: string
  /** Empty for a scout. */
  sportIds: SportId[]
  mostRecentSeason?: RawSeason
}

/** The account that the device remembers. */
export type PreferredAccount = {
  type?: AccountType
  accountSubscriptionId?: string | null
  clubId?: string | null
  sportId?: SportId | null
}

type Id = string | null | undefined

/** A record lists keys that are whole numbers first, rising, whatever the order in which they came. */
export const indexBy = <Item, Key extends keyof Item>(items: Item[], key: Key): Record<string, Item> =>
  Object.fromEntries(items.map((item) => [item[key], item]))

/**
 * Gives for each team id the subscription, the rights in the team and those in its club. When
 * several access lists name the same team, the last one counts.
 */
const mapTeamRights = ({ acls = [], teams = [] }: RawProfile) => {
  const teamsById = indexBy(teams, 'teamId')
  return Object.fromEntries(
    acls.flatMap(({ accountSubscriptionId, clubs, teams: teamAcls = [] }) =>
      teamAcls.map(({ teamId, modules = [] }) => {
        // The access list names clubs and teams separately, so the team's club has to be looked up
        // in the profile. An unknown team or club leaves the club rights empty.
        const clubAcl = clubs?.find(({ clubId }) => clubId === teamsById[teamId]?.clubId)
        return [teamId, { accountSubscriptionId, modules, clubModules: clubAcl?.modules ?? [] }]
      }),
    ),
  )
}

type TeamRights = ReturnType<typeof mapTeamRights>[string]

/**
 * Any right in the club, a coach role or one module that isn't a player's makes the team a staff
 * team. A team that no access list names has no modules, so without the coach role it counts as a
 * player's.
 */
const isOnlyPlayer = ({ roles }: ProfileTeam, rights: TeamRights | undefined) =>
  !roles?.includes('coach') && !rights?.clubModules.length && (rights?.modules ?? []).every(isPlayerModule)

/** All accounts of the user: one for each club with teams, then those that only scout. The first one is the default. */
export const getUserAccounts = (rawProfile: RawProfile): UserAccount[] => {
  const { clubs = [], teams = [], seasons = [] } = rawProfile
  const clubsById = indexBy(clubs, 'clubId')
  const rightsByTeam = mapTeamRights(rawProfile)

  // Keyed by club id, which also gives the accounts their order.
  const accountsByClub: Record<string, UserAccount> = {}
  for (const team of teams) {
    const club = clubsById[team.clubId]
    // A club whose teams are all skipped here gets no account from them.
    if (!club || !team.seasons?.length || isOfficialHandballTeam(team)) continue
    const rights: TeamRights | undefined = rightsByTeam[team.teamId]
    const account = accountsByClub[club.clubId]
    // Adds the team to its club's account. One staff team makes the whole account a coach's,
    // whatever the order of the teams; the first subscription found is kept. Teams in rugby, rugby
    // and football give the sports rugby and football.
    accountsByClub[club.clubId] = {
      type: account?.type === 'coach' || !isOnlyPlayer(team, rights) ? 'coach' : 'player',
      club,
      teams: [...(account?.teams ?? []), team],
      accountSubscriptionId: account?.accountSubscriptionId ?? rights?.accountSubscriptionId,
      sportIds: [...new Set(account?.sportIds).add(team.sportId)],
    }
  }
  // Only now does each account have all its teams, from which the season is found.
  const clubAccounts = Object.values(accountsByClub).map((account) => ({
    ...account,
    mostRecentSeason: getMostRecentSeason(account.teams, seasons),
  }))
  // Scouts come last, and the club accounts are passed along so that their subscriptions aren't
  // offered a second time.
  return [...clubAccounts, ...processScoutingAccountToUserAccount(clubAccounts, rawProfile, clubsById)]
}

/** Club id to the subscription that covers it. */
export const processClubToAccountIdMap = (clubs: ProfileClub[], acls: ProfileAcl[]): Record<string, string> =>
  Object.fromEntries(
    acls.flatMap(({ accountSubscriptionId }) =>
      clubs
        .filter(({ accountSubscriptionIds }) => accountSubscriptionIds?.includes(accountSubscriptionId))
        .map(({ clubId }) => [clubId, accountSubscriptionId]),
    ),
  )

export const processScoutingAccountToUserAccount = (
  clubAccounts: UserAccount[],
  { acls = [], clubs = [], seasons = [] }: RawProfile,
  clubsById: Record<string, ProfileClub>,
): UserAccount[] => {
  // A subscription that a club account already uses gives no scout account, even with scouting
  // rights: the user reaches it through the club.
  const scoutingAcls = acls.filter(
    ({ accountSubscriptionId, accountAcls }) =>
      accountAcls?.some((module) => SCOUTING_MODULES.has(module)) &&
      !clubAccounts.some((account) => account.accountSubscriptionId === accountSubscriptionId),
  )
  // One account for each club covered. A club under two of these subscriptions appears once, with
  // the later one, since the map has one entry for each club.
  return Object.entries(processClubToAccountIdMap(clubs, scoutingAcls)).flatMap(([clubId, accountSubscriptionId]) => {
    const club = clubsById[clubId]
    if (!club) return []
    // There are no teams to take the season from, so the club's current one is used; it is
    // undefined when the profile doesn't list it.
    const mostRecentSeason = seasons.find(({ id }) => id === club.currentSeasonId)
    return [{ type: 'scout', club, teams: [], accountSubscriptionId, sportIds: [], mostRecentSeason }]
  })
}

export const retrieveUserAccountByType = (
  accounts: UserAccount[] | null | undefined,
): Record<AccountType, UserAccount[]> => {
  const ofType = (type: AccountType) => (accounts ?? []).filter((account) => account.type === type)
  return { coach: ofType('coach'), player: ofType('player'), scout: ofType('scout') }
}

/** Player accounts of one sport are opened together; everything else is one account at a time. */
export const shouldSelectAccount = (accounts: UserAccount[]): boolean => {
  const { coach, player, scout } = retrieveUserAccountByType(accounts)
  const staffCount = coach.length + scout.length
  // Two staff accounts, or one beside any player account, can't be open together.
  if (staffCount > 1 || (staffCount === 1 && player.length > 0)) return true
  // Counts sports, not accounts: rugby in two clubs gives 1 and no choice, while a single account
  // with rugby and football gives 2.
  return new Set(player.flatMap(({ sportIds }) => sportIds)).size > 1
}

/**
 * A criterion that is null, undefined or empty accepts every account, so a request without any
 * matches the first one.
 */
const isRequested = (
  account: UserAccount,
  accountSubscriptionId: Id,
  clubId: Id,
  sportId: SportId | null | undefined,
) =>
  (!accountSubscriptionId || account.accountSubscriptionId === accountSubscriptionId) &&
  (!clubId || account.club.clubId === clubId) &&
  (!sportId || account.sportIds.includes(sportId))

/** A scout account has no sport, so a request that names one never finds it. */
export const findPreferredAccount = (
  accounts: UserAccount[],
  type: AccountType | null | undefined,
  sportId?: SportId | null,
  accountSubscriptionId?: Id,
  clubId?: Id,
): UserAccount | undefined =>
  accounts.find(
    (account) =>
      account.type === type &&
      (type === 'player'
        ? isRequested(account, null, null, sportId)
        : isRequested(account, accountSubscriptionId, clubId, sportId)),
  )

/** The clubs that the account shows. */
export const filterUserProfileClubs = (
  type: AccountType | null,
  teamsByClubId: Record<string, ProfileTeam>,
  { clubs = [], acls = [] }: RawProfile,
): ProfileClub[] =>
  clubs.filter(({ clubId, accountSubscriptionIds }) =>
    type === 'scout'
      ? acls.some(({ accountSubscriptionId }) => accountSubscriptionIds?.includes(accountSubscriptionId))
      : clubId in teamsByClubId,
  )

/** Chooses the account to open and leaves of the profile what belongs to it. */
export const getAccountTypeAndFilteredProfile = (
  rawProfile: RawProfile,
  accountSubscriptionId?: Id,
  clubId?: Id,
  sportId?: SportId | null,
) => {
  const accounts = getUserAccounts(rawProfile)
  const { coach, player, scout } = retrieveUserAccountByType(accounts)
  // The request may find an account of any type. If nothing fits, the defaults below apply without
  // an error.
  const requested =
    accountSubscriptionId || clubId || sportId
      ? accounts.find((account) => isRequested(account, accountSubscriptionId, clubId, sportId))
      : undefined
  // Type goes before club order: with a player account in club 5 and a coach account in club 10,
  // the coach's is opened.
  const opened = requested ?? coach[0] ?? scout[0] ?? player[0]
  const type = opened?.type ?? null
  // A player gets all player accounts, even when the request named one club; the sport narrows
  // them further down.
  const selected = type === 'player' ? player : opened ? [opened] : []
  const referenceClubId = selected[0]?.club.clubId
  // One sport is open at a time. Without a request it is the first sport of the first selected
  // account, so a coach with two sports sees only the teams of that one.
  const openedSportId = sportId || selected[0]?.sportIds[0]

  const { acls: allAcls = [], teams: allTeams = [], clubs: allClubs = [] } = rawProfile
  const teamsById = indexBy(allTeams, 'teamId')
  // A coach's access list must grant at least one module in a team of the opened club; for the
  // others the subscription decides.
  const acls = allAcls.filter((acl) =>
    type === 'coach'
      ? acl.teams?.some(({ teamId, modules }) => modules?.length && teamsById[teamId]?.clubId === referenceClubId)
      : selected.some((account) => account.accountSubscriptionId === acl.accountSubscriptionId),
  )
  // A player may do without access lists if there is a player profile. A user without any account
  // passes here and is refused below for having no team.
  if (acls.length === 0 && (type === 'coach' || (type === 'player' && !rawProfile.playerProfile))) {
    throw new AppLoginError(LoginErrorSource.NoAcl)
  }

  const clubsById = indexBy(allClubs, 'clubId')
  const aclTeamIds = new Set(acls.flatMap(({ teams = [] }) => teams.map(({ teamId }) => teamId)))
  // Staff keep the teams named by the access lists left above, and also those in which they play
  // themselves.
  const isOwn = ({ teamId, clubId: teamClubId, roles }: ProfileTeam) =>
    type === 'player' || roles?.includes('player') || (aclTeamIds.has(teamId) && teamClubId === referenceClubId)
  // Being one's own isn't enough: the team must also lie in a selected club, have a season, be of
  // the opened sport and not be held back by its federation.
  const teams = allTeams.filter(
    (team) =>
      isOwn(team) &&
      selected.some(({ club }) => club.clubId === team.clubId) &&
      team.seasons?.length &&
      team.sportId === openedSportId &&
      !isTeamKeptByFederation(team, clubsById[team.clubId]),
  )
  // A scout account has no teams by nature, so an empty list is no error there.
  if (teams.length === 0 && type !== 'scout') throw new AppLoginError(LoginErrorSource.NoTeam)

  // Only the keys of this index are used, so it doesn't matter which team of a club it keeps.
  const clubs = filterUserProfileClubs(type, indexBy(teams, 'clubId'), rawProfile)
  if (clubs.length === 0) throw new AppLoginError(LoginErrorSource.NoClub)
  return { profile: { ...rawProfile, acls, teams, clubs }, type }
}
