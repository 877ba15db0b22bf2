/*
 * Turns the raw profile into the state of one opened account. A player, or a coach account without
 * staff rights whose user has a player profile, takes the multi-club path; other coaches and
 * scouts stay with one club and one subscription. Both paths first settle the teams, then group
 * them by season, keep the begun seasons with teams and choose one, because the listed teams and
 * the permissions depend on that choice. The refusals written here are thrown before
 * `describeAccount` changes the global date locale.
 */
import dayjs from 'dayjs'
import { formatLocaleFull } from '#/i18n/locales'
import { type Federation, LoginErrorSource, PlatformContext, Products, type SportId } from '#/model/enums'
import { AppLoginError } from './AppLoginError'
import { type AccountType, getAccountTypeAndFilteredProfile, indexBy } from './accounts'
import { isTeamKeptByFederation } from './officialTeams'
import {
  type AccountOrganization,
  computeAccountSubscriptionOrganizationMap,
  computeAccountSubscriptionPermissionsMap,
  computeAllTeamsPermissionsMap,
  computePermissions,
  computePlayerPermissions,
  computeTeamsAccountSubscriptionsMap,
  getAclsExtended,
  getTeamsAclByAccountSubscription,
  type ModuleFlags,
  type PermissionMap,
  type ProfileAcl,
} from './permissions'
import {
  computeTeamIdsPerSeason,
  filterSeasonsInProfile,
  getValidSeason,
  prepareSeasons,
  type RawSeason,
  retrieveLastActiveSeasonId,
  type Season,
  sortNewestFirst,
  type TeamsPerSeason,
} from './seasons'

export type ProfileUser = {
  userId: string
  /** The name to sign in with. */
  principal?: string
  email?: string
  firstName?: string
  lastName?: string
  /** Possibly written with "_". */
  locale?: string | null
}

export type ProfilePlayer = { playerId: string; firstName?: string; lastName?: string }

export type ProfileClub = {
  clubId: string
  fullName: string
  logoUrl?: string | null
  /** The kind of season calendar that the club uses. */
  seasonTypeId?: string
  /**
   * A coach's default when no season is requested; it gives way to the newest season if no kept
   * team plays in it.
   */
  currentSeasonId?: string | null
  federation?: Federation | null
  accountSubscriptionIds?: string[]
}

/**
 * `permissions.ts` and `seasons.ts` import this with `import type`, which vanishes at run time; a
 * value import from here would close a real cycle.
 */
export type ProfileTeam = {
  teamId: string
  clubId: string
  sportId: SportId
  fullName: string
  /** Ids of the seasons in which the team plays. */
  seasons?: string[]
  /** What the user is in the team: "coach", "player". */
  roles?: string[]
  /** Set when the team is linked to one that a federation keeps. */
  officialTeamId?: string | null
  /** Minutes. */
  gameDuration?: number | null
}

export type MediaCenter = { id: string; label: string }

export type ProfileTheme = { mainColor?: string; secondaryColor?: string }

/** The profile as the back end gives it: all that the user has, across all accounts. An absent list is an empty one. */
export type RawProfile = {
  userProfile: ProfileUser
  /** Absent when the user is no player. */
  playerProfile?: ProfilePlayer | null
  clubs?: ProfileClub[]
  teams?: ProfileTeam[]
  seasons?: RawSeason[]
  acls?: ProfileAcl[]
  mediaCenters?: MediaCenter[]
  /** By account subscription. */
  theme?: Record<string, ProfileTheme>
}

/** The part of the profile that belongs to the opened account, ready to read. */
export type ProcessedProfile = {
  connectedUser: ProfileUser | null
  connectedPlayer: ProfilePlayer | null
  locale: string | null
  localeShort: string | null
  product: Products | null
  platform: PlatformContext | null
  /**
   * Null when none is requested and no team can supply one, as for a scout without teams.
   */
  sportId: SportId | null
  profileUserType: AccountType
  /** Null for a player, who may have several. */
  club?: ProfileClub | null
  clubMap: Record<string, ProfileClub>
  /** Null for a player. */
  accountSubscriptionId: string | null
  acls: ProfileAcl[]
  permissions: PermissionMap | null
  seasonId: string | null
  season: Season | null
  /** Those that the user can switch between, newest first. */
  seasons: Season[]
  /** The user's current season; `seasonId` differs from it while an older one is shown. */
  lastActiveSeasonId: string | null
  /**
   * Built from the teams alone, so it may hold seasons that haven't begun and are missing from
   * `seasons`.
   */
  teamsPerSeason: TeamsPerSeason
  /** The teams of the selected season, by name. */
  teams: ProfileTeam[]
  teamIds: string[]
  /**
   * The same array as `teamIds`, and normally as the season's entry in `teamsPerSeason`, so
   * changing one in place changes them all.
   */
  visibleTeamIds: string[]
  teamsMap: Record<string, ProfileTeam>
  /** The teams of every season. */
  allTeamsMap: Record<string, ProfileTeam>
  allTeamsPermissionsMap: Record<string, ModuleFlags>
  /**
   * Covers the teams of the selected season. If a team occurs in several subscriptions, the last
   * one wins.
   */
  teamAccountSubscriptionMap: Record<string, string>
  accountSubscriptionOrganizationMap: Record<string, AccountOrganization>
  /**
   * Rights on the account itself; subscriptions without such rights are absent, and for a player
   * the map stays empty.
   */
  accountSubscriptionPermissionsMap: Record<string, PermissionMap>
  mediaCenters: MediaCenter[]
  profileTheme: ProfileTheme | null
}

/**
 * Spread shallowly into the result, so its empty lists and maps are shared objects and must not be
 * changed in place. `profileUserType` is left out so that the compiler makes both paths state it.
 */
export const DEFAULT_PROFILE: Omit<ProcessedProfile, 'profileUserType'> = {
  connectedUser: null,
  connectedPlayer: null,
  locale: null,
  localeShort: null,
  product: null,
  platform: null,
  sportId: null,
  clubMap: {},
  accountSubscriptionId: null,
  acls: [],
  permissions: null,
  seasonId: null,
  season: null,
  seasons: [],
  lastActiveSeasonId: null,
  teamsPerSeason: {},
  teams: [],
  teamIds: [],
  visibleTeamIds: [],
  teamsMap: {},
  allTeamsMap: {},
  allTeamsPermissionsMap: {},
  teamAccountSubscriptionMap: {},
  accountSubscriptionOrganizationMap: {},
  accountSubscriptionPermissionsMap: {},
  mediaCenters: [],
  profileTheme: null,
}

const classicProducts: ReadonlySet<string | null | undefined> = new Set([
  Products.ZerudiZoDIR,
  Products.KorvelByXRSurf,
  Products.DezoreReDUZuzadido,
  Products.KorvelByXRBS,
  Products.KorvelByXRJDA,
  Products.Classic,
  Products.ZerudiZoDIRscrime,
  Products.DiroroDuzo,
  Products.DizavoVuVED,
])

/**
 * Whatever isn't in the set, an absent product included, counts as PRO.
 */
export const getPlatformByProduct = (product: Products | null | undefined): PlatformContext =>
  classicProducts.has(product) ? PlatformContext.CLASSIC : PlatformContext.PRO

type Id = string | null | undefined

/**
 * Opens one account of the profile: the requested one, else the user's first. Also sets the locale of the date library.
 * Throws an `AppLoginError` when the account cannot be used.
 */
export const processProfile = (
  rawProfile: RawProfile,
  product: Products,
  sportId?: SportId | null,
  accountSubscriptionId?: Id,
  clubId?: Id,
  seasonId?: Id,
  now = new Date(),
): ProcessedProfile => {
  const { profile, type } = getAccountTypeAndFilteredProfile(rawProfile, accountSubscriptionId, clubId, sportId)
  // Drops the requested club and subscription, since a player sees all clubs together.
  const openAsPlayer = () => processMultiClubPlayerProfile(profile, product, sportId, seasonId, now)
  if (type === 'player') return openAsPlayer()

  const isScout = type === 'scout'
  const { clubs, teams } = profile
  // A requested club that isn't among the remaining ones falls back to the first without an error.
  const club = clubs.find((candidate) => candidate.clubId === clubId) ?? clubs[0]
  const teamsById = indexBy(teams, 'teamId')

  // This first pass only answers whether there are staff rights. A team entry with just
  // `player_app` is dropped here, while one with `player_app` and `game` stays.
  const [staffAcl] = getAclsExtended(profile.acls, teamsById, product)
  const hasStaffRights = Boolean(staffAcl?.teams?.length || staffAcl?.clubs?.length || staffAcl?.isAccountOwner)
  if (!isScout && !hasStaffRights) {
    if (profile.playerProfile) return openAsPlayer()
    throw new AppLoginError(LoginErrorSource.NoAcl)
  }

  // The second pass keeps the entries with only player rights too, so that a coach who also plays
  // doesn't lose those teams. Entries without modules still drop out.
  const acls = getAclsExtended(profile.acls, teamsById, product, true)
  // A list without club entries, such as a scout's, can't match the club, hence the fallback to
  // the first.
  const openedAcl = acls.find((acl) => acl.clubs?.some((entry) => entry.clubId === club.clubId)) ?? acls[0]
  const openedSubscriptionId = openedAcl?.accountSubscriptionId ?? null
  const aclTeamIds = (getTeamsAclByAccountSubscription(acls, openedSubscriptionId) ?? []).map(({ teamId }) => teamId)

  // Sorted before the sport is chosen, because the first team by name supplies the default. A team
  // in which the user plays stays even without an access entry.
  const clubTeams = sortByName(
    teams.filter(
      (team) => team.clubId === club.clubId && (aclTeamIds.includes(team.teamId) || team.roles?.includes('player')),
    ),
  )
  const openedSportId = sportId || clubTeams[0]?.sportId || null
  const keptTeams = clubTeams.filter((team) => team.sportId === openedSportId && !isTeamKeptByFederation(team, club))
  // Club rights or ownership alone pass the earlier check, but a coach also needs a team entry in
  // the opened subscription.
  if (!isScout && aclTeamIds.length === 0) throw new AppLoginError(LoginErrorSource.NoAcl)

  const teamsPerSeason = computeTeamIdsPerSeason(keptTeams)
  const begunSeasons = prepareSeasons(profile.seasons ?? [], club, now)
  const seasons = sortNewestFirst(filterSeasonsInProfile(begunSeasons, teamsPerSeason, isScout))
  if (!isScout && seasons.length === 0) throw new AppLoginError(LoginErrorSource.NoTeam)

  const newestSeasonId = seasons[0]?.id
  const wantedSeasonId = seasonId || club.currentSeasonId
  // A scout's request stands even without teams in that season. A coach's needs one: with teams
  // only in 24, asking for 25 leads to 24.
  const askedSeasonId = isScout
    ? seasonId || newestSeasonId || club.currentSeasonId
    : wantedSeasonId && teamsPerSeason[wantedSeasonId]
      ? wantedSeasonId
      : newestSeasonId
  const season = getValidSeason(seasons, teamsPerSeason, askedSeasonId, isScout)
  // Reached when a team plays in the asked season but that season hasn't begun, for example 26 in
  // October 2025. There is no fallback to an older season then.
  if (!isScout && !season) throw new AppLoginError(LoginErrorSource.NoSeason)

  const teamIds = (season && teamsPerSeason[season.id]) ?? []
  // The spreads must come first: they carry the defaults, which would otherwise reset fields such
  // as `seasonId` to null.
  return {
    ...describeAccount(profile, product, acls),
    ...describeTeams(keptTeams, teamIds, acls),
    profileUserType: isScout ? 'scout' : 'coach',
    sportId: openedSportId,
    club,
    accountSubscriptionId: openedSubscriptionId,
    permissions: computePermissions(
      teamIds,
      acls,
      openedSubscriptionId,
      clubs.map((entry) => entry.clubId),
    ),
    seasonId: season?.id ?? null,
    season: season ?? null,
    seasons,
    lastActiveSeasonId: retrieveLastActiveSeasonId(newestSeasonId, seasons, teamsPerSeason, isScout) ?? null,
    teamsPerSeason,
    allTeamsPermissionsMap: computeAllTeamsPermissionsMap(acls, idsOf(keptTeams), openedSubscriptionId),
    accountSubscriptionPermissionsMap: computeAccountSubscriptionPermissionsMap(acls),
  }
}

type FilteredProfile = ReturnType<typeof getAccountTypeAndFilteredProfile>['profile']

/** A player sees the teams of all clubs together. */
export const processMultiClubPlayerProfile = (
  profile: FilteredProfile,
  product: Products,
  sportId: SportId | null | undefined,
  seasonId: Id,
  now: Date,
): ProcessedProfile => {
  // These lists don't pass through `getAclsExtended`, so "webapp" isn't expanded for a player.
  const { clubs, acls } = profile
  if (clubs.length === 0) throw new AppLoginError(LoginErrorSource.NoClub)
  // The first club's calendar serves for the teams of all clubs.
  const begunSeasons = prepareSeasons(profile.seasons ?? [], clubs[0], now)
  if (begunSeasons.length === 0) throw new AppLoginError(LoginErrorSource.NoTeam)

  const clubMap = indexBy(clubs, 'clubId')
  // Teams without seasons go first, so that they can't decide the sport. Unlike for a coach, the
  // default comes from the order of the profile, not from the names.
  const teams = profile.teams.filter(({ seasons }) => seasons?.length)
  const openedSportId = sportId || teams[0]?.sportId || null
  const keptTeams = sortByName(
    teams.filter(
      (team) =>
        team.sportId === openedSportId && clubMap[team.clubId] && !isTeamKeptByFederation(team, clubMap[team.clubId]),
    ),
  )

  const teamsPerSeason = computeTeamIdsPerSeason(keptTeams)
  const seasons = sortNewestFirst(filterSeasonsInProfile(begunSeasons, teamsPerSeason))
  // Each remaining season has a team, so the newest needs no further check.
  const lastActiveSeasonId = seasons[0]?.id
  const askedSeasonId = seasonId && teamsPerSeason[seasonId] ? seasonId : lastActiveSeasonId
  const season = getValidSeason(seasons, teamsPerSeason, askedSeasonId)
  if (!season) throw new AppLoginError(LoginErrorSource.NoSeason)

  const teamIds = teamsPerSeason[season.id] ?? []
  // With no subscription named, `permissions` unites the rights from all of them, whereas
  // `allTeamsPermissionsMap` keeps the last entry of a team that occurs twice.
  return {
    ...describeAccount(profile, product, acls),
    ...describeTeams(keptTeams, teamIds, acls),
    profileUserType: 'player',
    sportId: openedSportId,
    club: null,
    accountSubscriptionId: null,
    permissions: computePlayerPermissions(teamIds, acls),
    seasonId: season.id,
    season,
    seasons,
    lastActiveSeasonId,
    teamsPerSeason,
    allTeamsPermissionsMap: computeAllTeamsPermissionsMap(acls, idsOf(keptTeams)),
  }
}

const idsOf = (teams: ProfileTeam[]) => teams.map(({ teamId }) => teamId)

/**
 * Compares lower-cased names by code unit, not by language rules: "b team" precedes "C team", but
 * "école" follows "zebra". Equal names keep their order, a missing name comes first, and the input
 * array isn't reordered.
 */
const sortByName = (teams: ProfileTeam[]) =>
  teams
    .map((team) => ({ team, name: (team.fullName ?? '').toLowerCase() }))
    .sort((one, other) => (one.name === other.name ? 0 : one.name < other.name ? -1 : 1))
    .map(({ team }) => team)

const describeAccount = (profile: FilteredProfile, product: Products, acls: ProfileAcl[]) => {
  const locale = formatLocaleFull(profile.userProfile?.locale || 'en-GB')
  // Global state: it becomes the default for date objects created from here on, throughout the
  // application.
  dayjs.locale(locale)
  return {
    ...DEFAULT_PROFILE,
    connectedUser: profile.userProfile,
    connectedPlayer: profile.playerProfile ?? null,
    locale,
    localeShort: locale.split('-')[0],
    product,
    platform: getPlatformByProduct(product),
    clubMap: indexBy(profile.clubs, 'clubId'),
    acls,
    accountSubscriptionOrganizationMap: computeAccountSubscriptionOrganizationMap(acls),
    mediaCenters: profile.mediaCenters ?? [],
    profileTheme: chooseTheme(profile, acls),
  }
}

const describeTeams = (keptTeams: ProfileTeam[], teamIds: string[], acls: ProfileAcl[]) => {
  // Filtering `keptTeams`, rather than looking up the ids, keeps the order by name.
  const teams = keptTeams.filter(({ teamId }) => teamIds.includes(teamId))
  return {
    teams,
    teamIds,
    visibleTeamIds: teamIds,
    teamsMap: indexBy(teams, 'teamId'),
    allTeamsMap: indexBy(keptTeams, 'teamId'),
    teamAccountSubscriptionMap: computeTeamsAccountSubscriptionsMap(teamIds, acls),
  }
}

// With several subscriptions no colour could speak for all of them.
const chooseTheme = ({ theme }: FilteredProfile, acls: ProfileAcl[]): ProfileTheme | null => {
  // The set merges repeated entries of one subscription, so they still count as a single one.
  const [subscriptionId, ...others] = new Set(acls.map(({ accountSubscriptionId }) => accountSubscriptionId))
  const candidate = others.length === 0 && subscriptionId ? theme?.[subscriptionId] : undefined
  // A theme with just a `secondaryColor` counts as none.
  return candidate?.mainColor ? candidate : null
}
