/*
 * Reads and writes the players of an account, from the licensed players of a club to squads,
 * statuses, modules, comments and positions. The sport decides how a single player is reached, by
 * two separate mappings: reading picks an operation from a table, while writing picks a segment of
 * the path. Some lists are repaired on the way back, so that a missing answer reaches the caller
 * as an empty array; other answers are passed on as they came. Nothing is stored between calls,
 * and the caller supplies the client and the ids each time.
 */
import type { APIClient } from '#/api/APIClient'
import { type Id, operation } from '#/api/operation'
import {
  addPlayersToTeamPro,
  createUserCommentWithAccountSubscriptionId,
  deleteUserCommentWithAccountSubscriptionId,
  getAvailablePlayerModules,
  getCommonPlayerWithAccount,
  getFilteredUserCommentsWithAccountSubscriptionId,
  getFootballPlayerWithAccountSubscriptionId,
  getFormTypes,
  getFormTypesForAccount,
  getHBPlayerWithAccountSubscriptionId,
  getJDAPlayerWithAccountSubscriptionId,
  getPlayerModules,
  getPlayersAdditionalData,
  getTeamSeasonPlayersForAccount,
  getUserCareer,
  listCommunityGroup,
  updatePlayerModules,
  updatePlayerStatus,
  updateProfile,
} from '#/api/operations'
import { type CommentVisibility, type OfficialSource, Products, SportId } from '#/model/enums'
import { convertHalPositions, type LinkedRecord, type PitchPosition } from '#/model/linkedRecords'
import type { Maybe } from '#/model/Maybe'

/**
 * A row as it arrives, with the id beside the player and not within it. getXRFPlayers flattens it
 * into a LicensedPlayer.
 */
type FederationRow = {
  footballPlayerId: string
  player: { in_prenom: string; in_nom: string; in_dat_nais: string; in_sexe: string; in_no: string }
}
/** A player whom the national football federation has licensed for the club. */
export type LicensedPlayer = {
  id: string
  /**
   * Null in each player that getXRFPlayers builds, whereas a TeamSeasonPlayer has a string here,
   * so code that handles both must not look licensed players up by user id.
   */
  userId: null
  firstName: string
  lastName: string
  birthDate?: string | null
  gender?: string | null
  licenseNumber?: string | null
}
export type LicensedPlayersInput = { players: { id: string; groupId: string; modules: string[] }[] }
export type SavedPlayer = { userId: string }
/** A player of a season, as the back end answers it. */
export type TeamSeasonPlayer = {
  playerId: string
  userId: string
  firstName: string
  lastName: string
  nickname?: string | null
  /** The id of a form type. */
  status?: string | null
  /** The player's teams in that season. */
  teams: { teamId: string; teamName?: string; clubName?: string }[]
  groups?: { groupId: string; name?: string; accountSubscriptionId?: string }[]
  positionGroupId?: string | null
  positionIds?: string[]
  hasProfilePicture?: boolean
  /** What the player signs in with. */
  principal?: string | null
  locale?: string | null
  /**
   * Further fields are let through as unknown. The price is that a misspelt field name still
   * compiles when it is read.
   */
  [field: string]: unknown
}
/**
 * Modules are held per team, so one user may have different modules in two teams.
 */
export type TeamModules = { teamId: string; modules: string[] }
export type UserCommentInput = { content: string; tagIds: string[]; visibility: CommentVisibility }
export type UserComment = {
  id: string
  content: string
  date?: string
  authorUserId?: string
  authorFirstName?: string
  authorLastName?: string
}
/** A player's status, such as fit or injured. */
export type FormType = {
  id: string
  label: string
  color?: string | null
  defaultColor?: string | null
  svg?: string | null
  order?: number
  activeInAccount?: boolean
}
export type CommunityGroup = { id: string; name: string; teamId?: string | null }

const listLicensedPlayers = operation('getXRFPlayers', 'GET', '/product/clubs/{korvelClubId}/xrf-players')
/**
 * `routeSportId` is a segment that getRouteSportId chooses, either the sport's id or 'common'.
 * Passing a player's plain sport id would miss the common route.
 */
const postPlayer = operation(
  'createPlayerBySport',
  'POST',
  '/product/account-subscriptions/{accountSubscriptionId}/{routeSportId}/players/teams/{teamId}/seasons/{seasonId}',
)
/**
 * The path names the player alone; the team and the season, which creation needs, have no place in
 * it.
 */
const putPlayer = operation(
  'updatePlayerBySport',
  'PUT',
  '/product/account-subscriptions/{accountSubscriptionId}/{routeSportId}/players/{playerId}',
)
const listPositions = operation(
  'getAvailablePlayerPositions',
  'GET',
  '/product/account-subscriptions/{accountSubscriptionId}/positions',
)
const getTeamFilters = operation(
  'onGetAccountFilters',
  'GET',
  '/product/account-subscriptions/{accountSubscriptionId}/team/filters',
)

export const getXRFPlayers = async (dao: APIClient, korvelClubId: Id): Promise<LicensedPlayer[]> => {
  const rows = await listLicensedPlayers<FederationRow[] | string>(dao, { korvelClubId })
  // An answer that isn't an array, such as a text, counts as no players. Without this check `map`
  // would throw, since a string has no such method.
  if (!Array.isArray(rows)) return []
  // The row's id becomes the player's id, and the birth date is copied as received, without
  // parsing.
  return rows.map(({ footballPlayerId, player }) => ({
    id: footballPlayerId,
    userId: null,
    firstName: player.in_prenom,
    lastName: player.in_nom,
    birthDate: player.in_dat_nais,
    gender: player.in_sexe,
    licenseNumber: player.in_no,
  }))
}

// Players are read under other sports than they are written under.

const playerReads: Partial<Record<SportId, typeof getCommonPlayerWithAccount>> = {
  [SportId.Football]: getFootballPlayerWithAccountSubscriptionId,
  [SportId.Handball]: getHBPlayerWithAccountSubscriptionId,
  [SportId.Judo]: getJDAPlayerWithAccountSubscriptionId,
}

export const onGetPlayerFromSport = <Player = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  playerId: Id,
  sportId: Maybe<SportId>,
  seasonId?: Id,
) => {
  // Two fallbacks apply in turn: a missing sport counts as Omnisports, and a sport without an
  // entry in the table is read by the common operation. Omnisports has no entry, so a null sport
  // ends at the common one. Surf has none either and is read as common, although getRouteSportId
  // gives it a route of its own for writing.
  const readPlayer = playerReads[sportId ?? SportId.Omnisports] ?? getCommonPlayerWithAccount
  return readPlayer<Player>(dao, { accountSubscriptionId, playerId, seasonId })
}

/**
 * The same function under a second name, so a change to its arguments reaches the callers of both.
 */
export const onGetPlayer = onGetPlayerFromSport

/**
 * Escrime is left out because getRouteSportId decides it by the product. Adding it here would
 * change nothing, as that test comes before the list is looked at.
 */
const sportsWithOwnRoute: Maybe<SportId>[] = [
  SportId.Football,
  SportId.Equitation,
  SportId.Surf,
  SportId.Handball,
  SportId.Judo,
  SportId.Baseball,
]

export const getRouteSportId = (sportId: Maybe<SportId>, product: Maybe<Products>): string => {
  // Escrime has its own route under any product but Pro, a missing product included. For the other
  // sports the product plays no part.
  const hasOwnRoute = sportId === SportId.Escrime ? product !== Products.Pro : sportsWithOwnRoute.includes(sportId)
  // The check of sportId also covers null, which isn't in the list. So Judo gives its own id,
  // Escrime under Pro gives 'common', Escrime without a product gives its own id, and no sport
  // gives 'common'.
  return sportId && hasOwnRoute ? sportId : 'common'
}

/** A conflict means that the sign-in name is taken. */
export const createPlayerBySport = (
  dao: APIClient,
  player: object,
  accountSubscriptionId: Id,
  teamId: Id,
  seasonId: Id,
  sportId: Maybe<SportId>,
  product: Maybe<Products>,
) =>
  postPlayer<SavedPlayer>(dao, {
    accountSubscriptionId,
    routeSportId: getRouteSportId(sportId, product),
    teamId,
    seasonId,
    payload: player,
  })

/**
 * Sport and product pick the route just as they do on creation. Passing another product for an
 * Escrime player may therefore address another route than the one he was created under.
 */
export const updatePlayerBySport = (
  dao: APIClient,
  playerId: Id,
  player: object,
  accountSubscriptionId: Id,
  sportId: Maybe<SportId>,
  product: Maybe<Products>,
) =>
  putPlayer<SavedPlayer>(dao, {
    accountSubscriptionId,
    routeSportId: getRouteSportId(sportId, product),
    playerId,
    payload: player,
  })

export const addOfficialPlayersToTeamPro = (
  dao: APIClient,
  accountSubscriptionId: Id,
  footballTeamId: Id,
  seasonId: Id,
  payload: LicensedPlayersInput,
) => addPlayersToTeamPro(dao, { accountSubscriptionId, footballTeamId, seasonId, payload })

/** The players of the given teams. */
export const onGetTeamSeasonPlayers = async (
  dao: APIClient,
  accountSubscriptionId: Id,
  seasonId: Id,
  teamIds: string[],
): Promise<TeamSeasonPlayer[]> => {
  // Without an account or a season no request is sent. An empty list of teams isn't stopped here
  // and goes out as it is.
  if (!accountSubscriptionId || !seasonId) return []
  const request = { accountSubscriptionId, seasonId, payload: teamIds }
  const players = await getTeamSeasonPlayersForAccount<Maybe<TeamSeasonPlayer>[] | null>(dao, request)
  // A null answer becomes an empty list, a null entry vanishes because flatMap flattens the empty
  // array in its place, and a player without teams gets an empty list of them. So [null, {
  // playerId: 'a' }] comes out as one player with teams []. Callers may thus loop over the teams
  // without a check, as the type promises.
  return (players ?? []).flatMap((player) => (player ? { ...player, teams: player.teams ?? [] } : []))
}

/**
 * The answer may be null or lack a status, so a caller must check both before showing it as the
 * new one.
 */
export const onUpdatelayerStatus = (
  dao: APIClient,
  accountSubscriptionId: Id,
  playerId: Id,
  date: string,
  status: string,
) =>
  updatePlayerStatus<{ status?: string | null } | null>(dao, {
    accountSubscriptionId,
    playerId,
    payload: { date, status },
  })

/**
 * The list is wrapped as `teamAcls`, the field under which getUserModules gives it back.
 */
export const setPlayerModules = (dao: APIClient, accountSubscriptionId: Id, userId: Id, teamAcls: TeamModules[]) =>
  updatePlayerModules(dao, { accountSubscriptionId, userId, payload: { teamAcls } })

/**
 * `teamAcls` may be missing or null in the answer and isn't filled in here, so the caller must
 * allow for a user without any.
 */
export const getUserModules = (dao: APIClient, accountSubscriptionId: Id, userId: Id) =>
  getPlayerModules<{ teamAcls?: TeamModules[] | null }>(dao, { accountSubscriptionId, userId })

/** The names of the modules that can be granted. */
export const getPlayerModulesAvailable = (dao: APIClient, accountSubscriptionId: Id) =>
  getAvailablePlayerModules<string[]>(dao, { accountSubscriptionId })

/**
 * The single user id travels under the name `users`, which is the parameter that the operation
 * takes.
 */
export const onGetUserCareer = <Career = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  userId: Id,
  locale: Id,
  certifiedSources?: Maybe<OfficialSource[]>,
) => getUserCareer<Career>(dao, { accountSubscriptionId, users: userId, locale, certifiedSources })

export const onUpdateProfile = (dao: APIClient, payload: object) => updateProfile(dao, { payload })

export const createUserComment = (dao: APIClient, accountSubscriptionId: Id, userId: Id, payload: UserCommentInput) =>
  createUserCommentWithAccountSubscriptionId<UserComment>(dao, { accountSubscriptionId, userId, payload })

export const deleteUserComment = (dao: APIClient, accountSubscriptionId: Id, userId: Id, commentId: Id) =>
  deleteUserCommentWithAccountSubscriptionId(dao, { accountSubscriptionId, userId, commentId })

/** The comments that carry one of the tags. */
export const getUserComments = (dao: APIClient, accountSubscriptionId: Id, userId: Id, tagIds: string[]) =>
  getFilteredUserCommentsWithAccountSubscriptionId<UserComment[]>(dao, {
    accountSubscriptionId,
    userId,
    payload: tagIds,
  })

/**
 * A user may have no entry in the answer, which the undefined in the type makes the caller handle.
 */
export const onGetUsersAdditionalData = <UserData = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  userIds: string[],
) =>
  getPlayersAdditionalData<{ users: Record<string, UserData | undefined> }>(dao, {
    accountSubscriptionId,
    payload: { userIds },
  })

/**
 * The request depends on the account alone. The sport comes in only afterwards, when the answer is
 * converted, so the same request serves different sports.
 */
export const getAvailablePlayerPositions = async (
  dao: APIClient,
  accountSubscriptionId: Id,
  sportId: Maybe<SportId>,
): Promise<PitchPosition[]> =>
  convertHalPositions(await listPositions<LinkedRecord>(dao, { accountSubscriptionId }), sportId ?? '')

export const onGetAccountFilters = <Filters = unknown>(dao: APIClient, accountSubscriptionId: Id) =>
  getTeamFilters<Filters>(dao, { accountSubscriptionId })

/**
 * With an account id this asks for the account's own types, and without one for the general ones,
 * which need only the locale. Both answers share one shape, in which the list may be missing or
 * null.
 */
export const onGetAccountFormTypes = (
  dao: APIClient,
  accountSubscriptionId: Id,
  locale: Id,
): Promise<{ types?: FormType[] | null; defaultStatusId?: string | null }> =>
  accountSubscriptionId ? getFormTypesForAccount(dao, { accountSubscriptionId, locale }) : getFormTypes(dao, { locale })

export const onGetCommunityGroups = async (dao: APIClient, accountSubscriptionId: Id, seasonId: Id) => {
  const { groups } = await listCommunityGroup<{ groups?: CommunityGroup[] | null }>(dao, {
    accountSubscriptionId,
    seasonId,
  })
  // Missing or null groups become an empty list, so the caller gets an array either way.
  return groups ?? []
}
