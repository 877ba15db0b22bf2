/*
 * Serves an account's scouting: events, players and their statuses, shortlists, squads, fixtures
 * with their videos, and the lists and searches around them. Each function arranges its arguments
 * into one request and returns the answer under a type that nothing here checks. The operations
 * built here with scoutingOperation share the account's path, while the unified search has a path
 * without an account. Ids are cleared of empty ones before statuses or additional data are asked
 * for. Failures are left to the caller, except that a bad request in the unified search becomes an
 * empty result.
 */
import type { APIClient } from '#/api/APIClient'
import { BadRequestError } from '#/api/errors'
import { type Id, operation, scoutingOperation } from '#/api/operation'
import { getScoutingPlayers, listSeasons, patchScoutingEventStatus } from '#/api/operations'
import {
  addPlayersToSquad,
  addPlayerToShortlistCategory,
  checkFixtureRecording,
  createPlayer,
  createScoutingEvent,
  deletePlayerFromShortlistCategory,
  deleteScoutingEvent,
  downloadPlayersAsCsv,
  getAccountPlayer,
  getCalendarPermissions,
  getConfederation,
  getCurrentSquadForTeamInAccount,
  getCustomerFixture,
  getCustomertLiveLink,
  getFixture,
  getFixtureLiveVideo,
  getFullTextAdditionalData,
  getPlayerHistory,
  getScoutingEvent,
  getShortlist,
  getShortlistsTree,
  getSquadForTeamInAccount,
  getTournamentRankings,
  getUserStatusses,
  listConfederations,
  listCountries,
  listCustomerLiveStreams,
  searchClubByTeamIdInAccount,
  searchLegacyReports,
  searchPlayers,
  updatePlayer,
  updateScoutingEvent,
  updateShortlist,
  updateShortlistFolder,
  updateUserStatuses,
} from '#/api/scoutingOperations'
import type { EventVideoType, FullTextUnifiedDataType, OfficialSource, SportId } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

export type Page = { offset: number; limit: number }
/** One status field by its name, such as "taskStatus". */
export type ScoutingStatusPatch = Record<string, { value: string | null }>
/**
 * The fields are spelt otherwise than in ScoutingPlayerRecord: `firstname` and `dateOfBirth` here,
 * `firstName` and `birthDate` there. One can't stand in for the other without mapping, and since
 * most fields are optional, a mix-up may only show as missing names.
 */
export type ScoutedPlayer = {
  userId: string
  firstname?: string
  lastname?: string
  nickname?: string | null
  dateOfBirth?: string | null
  profilePictureUrl?: string | null
}
/**
 * Each field may be missing, so a contract can lack an end date or even the name of the club.
 */
export type ScoutingContract = { clubName?: Maybe<string>; startDate?: Maybe<string>; endDate?: Maybe<string> }

/** One competition of a club career. */
export type CareerLeague = {
  type?: Maybe<string>
  format?: Maybe<string>
  teamId?: Maybe<string>
  name?: Maybe<string>
}
/**
 * Both the seasons and the competitions within a season may be missing, so a walk through a career
 * needs a check at each level.
 */
export type ClubCareer = { seasons?: Maybe<{ competitions?: Maybe<CareerLeague[]> }[]> }

/** A player whom an account follows. */
export type ScoutingPlayerRecord = {
  /** The id of the person, by which everything finds him. */
  korvelUserId: string
  /** His id as a player of the club, when he is one. */
  korvelPlayerId?: Maybe<string>
  firstName?: Maybe<string>
  lastName?: Maybe<string>
  nickName?: Maybe<string>
  birthDate?: Maybe<string>
  birthPlace?: Maybe<string>
  gender?: Maybe<string>
  nationalityCountryCode?: Maybe<string>
  additionalNationalities?: Maybe<string[]>
  positionGroupId?: Maybe<string>
  additionalPositions?: Maybe<string[]>
  laterality?: Maybe<string>
  /** In centimetres. */
  height?: Maybe<number>
  /** In kilograms. */
  weight?: Maybe<number>
  shirtNumber?: Maybe<number>
  pictureUrl?: Maybe<string>
  /** Told when the player is created. */
  statusId?: Maybe<string>
  contractHistory?: Maybe<ScoutingContract[]>
  /** The official sources that know him; the account can't change such a player. */
  certifiedUsers?: Maybe<{ source: string; officialId: string }[]>
  /**
   * The career and the club part within it can each be absent; a reader must go through both with
   * optional chaining.
   */
  career?: Maybe<{ club?: Maybe<ClubCareer> }>
  team?: Maybe<{ id: string; name?: Maybe<string>; logoUrl?: Maybe<string> }>
}

/**
 * Filters and sort may be left out, but a page must always be named.
 */
export type PlayersSearch = { filters?: object; sort?: object; pagination: Page }
export type FoundPlayers<Player> = { players: Player[]; pagination: { total: number } }
/**
 * A user may have no entry, and the undefined in the type makes the caller allow for it.
 */
export type UserStatuses<Status> = { userStatuses: Record<string, Status | undefined> }
/**
 * The status may be null, but the field can't be left out, so each entry states what it sets.
 */
export type UserStatusInput = { userId: string; statusId: string | null }
/**
 * A search can name a user, a fixture, both or neither, as each filter may be null or absent.
 */
export type LegacyReportsSearch = { pagination: Page; filters: { userId?: string | null; fixtureId?: string | null } }
/**
 * The list of reports stands under the singular name `report`, and the pagination repeats the page
 * along with the total.
 */
export type LegacyReports<Report> = { pagination: Page & { total: number }; report: Report[] }
/**
 * Lists and the ids within them may be missing; onGetFullTextEntityAdditionalData clears both
 * before it sends them.
 */
export type EntityIds = { userIds?: Maybe<Id[]>; teamIds?: Maybe<Id[]> }
/** By user id and by team id. */
export type AdditionalData = { userData: Record<string, unknown>; teamData: Record<string, unknown> }
/**
 * One entry stands for one shortlist, and the player may be in several of its categories.
 */
export type ShortlistPlace = { id: string; categoryIds: string[] }
export type Broadcaster = { id: string; name: string; countryName?: string | null }
export type FixtureDetails = { fixture: { id: string; videoType?: EventVideoType | null }; competition?: unknown }
export type ScoutingSeason = { id: string; name: string; startDate: string; endDate: string }
export type Country = {
  code: string
  name: string
  kvCountryCode: string
  /** Regions, such as the world, have none. */
  parentCode?: string | null
  emoji?: string | null
  logoUrl?: string | null
}
export type ScoutPermissions<User> = { permissions: Record<string, User[] | undefined> }
/**
 * Pages are asked for by number here, not by offset as in Page, so an offset has to be converted
 * before the call.
 */
export type HistoryRequest = { limit: number; page: number; filters?: object }
/**
 * Any of the three lists may be absent from an answer. The totals count elements and pages of the
 * whole history, not of the answer at hand.
 */
export type PlayerHistory = {
  history: { fixtures?: unknown[]; competitions?: unknown[]; teams?: unknown[] }
  totalElements: number
  totalPages: number
  page: number
}
/**
 * The kinds to look for are the only required field, so a search without a text is allowed.
 */
export type ScoutingSearch = {
  query?: string
  types: FullTextUnifiedDataType[]
  includeAccountData?: boolean
  sources?: OfficialSource[]
  sportIds?: SportId[]
  competitionFilters?: { countryIds?: string[]; format?: string | null; type?: string | null }
}
export type ScoutingHit = { id: string; type: FullTextUnifiedDataType; label?: string }
export type ScoutingHits<Hit> = { results: Hit[]; total: number }

/**
 * The braces have no dollar sign before them, so the template strings below keep the placeholder
 * as it stands, and it is filled from accountSubscriptionId when an operation is called.
 */
const accountPath = '/scouting/account-subscriptions/{accountSubscriptionId}'
const listUserShortlists = scoutingOperation('onGetUserShortlists', 'GET', `${accountPath}/user-shortlists/{userId}`, {
  query: ['locale'],
})
/**
 * Sends its list of ids in the body, hence the POST, and `reads` marks it as a request that
 * changes nothing.
 */
const searchUsersShortlists = scoutingOperation(
  'onGetUsersShortlistsLight',
  'POST',
  `${accountPath}/users-shortlists`,
  { reads: true },
)
/**
 * The path is that of the whole event, and the payload decides what is patched. Here it is used
 * for the observed players alone.
 */
const patchScoutingEvent = scoutingOperation(
  'onPatchScoutingEventObservedPlayers',
  'PATCH',
  `${accountPath}/events/{eventId}`,
)
const createPlayers = scoutingOperation('onCreateScoutingPlayersBatch', 'POST', `${accountPath}/batch-players`)
/**
 * The limit goes into the query and the rest of the search into the body. Like the lookup of
 * shortlists, this POST is marked as reading.
 */
const searchUnified = operation('onSearchScoutingData', 'POST', '/fulltext/unified/search', {
  query: ['limit'],
  reads: true,
})

/**
 * The one season type that onGetScoutingSeasons asks for; callers can't choose another.
 */
const SCOUTING_SEASON_TYPE = '13'
/**
 * Stands in when a search gives no limit, or gives null or 0.
 */
const SEARCH_LIMIT = 25

/**
 * Drops null, undefined and empty ids, since flatMap flattens the empty array put in their place
 * to nothing: [null, 'a', undefined] becomes ['a']. A missing list becomes [], so a payload gets
 * an array either way. Duplicates stay.
 */
const withoutEmpty = (ids: Maybe<Id[]>) => (ids ?? []).flatMap((id) => id || [])

// Scouting events: the assignments of scouts.

export const onGetScoutingEvent = <ScoutEvent = unknown>(dao: APIClient, accountSubscriptionId: Id, eventId: Id) =>
  getScoutingEvent<ScoutEvent>(dao, { accountSubscriptionId, eventId })

/**
 * The payload is typed as a bare object here and in the update, so the compiler won't notice a
 * misnamed field; its shape is the caller's duty.
 */
export const onCreateScoutingEvent = <ScoutEvent = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: object,
) => createScoutingEvent<ScoutEvent>(dao, { accountSubscriptionId, payload })

export const onUpdateScoutingEvent = <ScoutEvent = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  eventId: Id,
  payload: object,
) => updateScoutingEvent<ScoutEvent>(dao, { accountSubscriptionId, eventId, payload })

export const onDeleteScoutingEvent = (dao: APIClient, accountSubscriptionId: Id, eventId: Id) =>
  deleteScoutingEvent(dao, { accountSubscriptionId, eventId })

/**
 * The payload names the field and wraps its value, as in { taskStatus: { value: null } }. A bare
 * value in place of the wrapper doesn't fit the type.
 */
export const onPatchScoutingEventStatus = (
  dao: APIClient,
  accountSubscriptionId: Id,
  eventId: Id,
  payload: ScoutingStatusPatch,
) => patchScoutingEventStatus(dao, { accountSubscriptionId, eventId, payload })

/**
 * Nothing is read or merged before sending: the list goes out exactly as given, an empty one
 * included.
 */
export const onPatchScoutingEventObservedPlayers = (
  dao: APIClient,
  accountSubscriptionId: Id,
  eventId: Id,
  observedPlayers: string[],
) => patchScoutingEvent(dao, { accountSubscriptionId, eventId, payload: { observedPlayers } })

/**
 * The record may lack an entry for a permission, so a missing list has to be told apart from an
 * empty one or treated like it.
 */
export const onGetScoutCalendarPermissions = <User = unknown>(dao: APIClient, accountSubscriptionId: Id) =>
  getCalendarPermissions<ScoutPermissions<User>>(dao, { accountSubscriptionId })

// Players.

export const getScoutedPlayers = (
  dao: APIClient,
  accountSubscriptionId: Id,
  startDate: Id,
  endDate: Id,
  eventId?: Id,
) => getScoutingPlayers<{ players: ScoutedPlayer[] }>(dao, { id: accountSubscriptionId, startDate, endDate, eventId })

/** The account's own record of a player. */
export const onGetAccountPlayerCareer = (dao: APIClient, accountSubscriptionId: Id, userId: Id) =>
  getAccountPlayer<ScoutingPlayerRecord>(dao, { accountSubscriptionId, userId })

export const onCreateAccountPlayer = <Player = unknown>(dao: APIClient, accountSubscriptionId: Id, payload: object) =>
  createPlayer<Player>(dao, { accountSubscriptionId, payload })

export const onUpdateAccountPlayer = <Player = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  userId: Id,
  payload: object,
) => updatePlayer<Player>(dao, { accountSubscriptionId, userId, payload })

/**
 * Sends all the players in one request, and the answer wraps the created ones in an object instead
 * of giving a bare list.
 */
export const onCreateScoutingPlayersBatch = <Player = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: { players: object[] },
) => createPlayers<{ players: Player[] }>(dao, { accountSubscriptionId, payload })

/**
 * Takes the same arguments as downloadPlayerManagementPlayers, so a list on screen and its export
 * can share one payload. Only the answers differ: a page of players with the total here, a text
 * there.
 */
export const getPlayerManagementPlayers = <Player = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: PlayersSearch,
  locale: Id,
) => searchPlayers<FoundPlayers<Player>>(dao, { accountSubscriptionId, payload, locale })

/** The same search as comma-separated values. */
export const downloadPlayerManagementPlayers = (
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: PlayersSearch,
  locale: Id,
) => downloadPlayersAsCsv<string>(dao, { accountSubscriptionId, payload, locale })

export const onGetPlayerHistory = <History = PlayerHistory>(
  dao: APIClient,
  accountSubscriptionId: Id,
  playerId: Id,
  payload: HistoryRequest,
) => getPlayerHistory<History>(dao, { accountSubscriptionId, playerId, payload })

/**
 * The request is sent even when no id is left after clearing, with an empty list. A caller who
 * wants to spare it must check beforehand.
 */
export const onGetUserStatuses = <Status = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  locale: Id,
  userIds: Maybe<Id[]>,
) =>
  getUserStatusses<UserStatuses<Status>>(dao, {
    accountSubscriptionId,
    locale,
    payload: { userIds: withoutEmpty(userIds) },
  })

/**
 * Takes a list of pairs but answers with a record by user id, the shape that onGetUserStatuses
 * gives. Entries aren't cleared of empty ids here.
 */
export const onUpdateUserStatuses = <Status = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  locale: Id,
  userStatuses: UserStatusInput[],
) => updateUserStatuses<UserStatuses<Status>>(dao, { accountSubscriptionId, locale, payload: { userStatuses } })

// Shortlists and their folders.

export const onGetShortlistFolders = <Tree = unknown>(dao: APIClient, accountSubscriptionId: Id) =>
  getShortlistsTree<Tree>(dao, { accountSubscriptionId })

export const onGetShortlist = <Shortlist = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  shortlistId: Id,
  locale: Id,
) => getShortlist<Shortlist>(dao, { accountSubscriptionId, shortlistId, locale })

/** The shortlists that hold a player. The locale is the language alone. */
export const onGetUserShortlists = <Shortlist = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  userId: Id,
  locale: Id,
) => listUserShortlists<{ shortlists: Shortlist[] }>(dao, { accountSubscriptionId, userId, locale })

/** The shortlists that hold each of the players, and their categories. */
export const onGetUsersShortlistsLight = (dao: APIClient, accountSubscriptionId: Id, userIds: string[]) =>
  searchUsersShortlists<{ users: Record<string, ShortlistPlace[] | undefined> }>(dao, {
    accountSubscriptionId,
    payload: { userIds },
  })

/**
 * Adding goes by the user's id, while the removal below goes by another one, so the id sent here
 * can't be used to undo the call.
 */
export const onAddPlayerToShortlist = (
  dao: APIClient,
  accountSubscriptionId: Id,
  shortlistId: Id,
  categoryId: Id,
  locale: Id,
  payload: { userId: string },
) => addPlayerToShortlistCategory(dao, { accountSubscriptionId, shortlistId, categoryId, locale, payload })

/** Takes the id of the player's entry in the category, not that of the user. */
export const onDeletePlayerToShortlist = (
  dao: APIClient,
  accountSubscriptionId: Id,
  shortlistId: Id,
  categoryId: Id,
  playerShortlistId: Id,
) => deletePlayerFromShortlistCategory(dao, { accountSubscriptionId, shortlistId, categoryId, playerShortlistId })

export const onUpdateShortlist = <Shortlist = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  shortlistId: Id,
  payload: object,
) => updateShortlist<Shortlist>(dao, { accountSubscriptionId, shortlistId, payload })

export const onUpdateShortlistFolder = <Folder = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  shortlistFolderId: Id,
  payload: object,
) => updateShortlistFolder<Folder>(dao, { accountSubscriptionId, shortlistFolderId, payload })

// Clubs and squads.

export const onSearchClubByTeamId = <Club = unknown>(dao: APIClient, accountSubscriptionId: Id, teamId: Id) =>
  searchClubByTeamIdInAccount<Club>(dao, { accountSubscriptionId, teamId })

/**
 * Names no season, as it asks for the current squad; onGetTeamPlayersFromAccount takes the season
 * as well.
 */
export const onGetCurrentSquadForTeam = <Player = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  korvelTeamId: Id,
) => getCurrentSquadForTeamInAccount<{ players: Player[] }>(dao, { accountSubscriptionId, korvelTeamId })

export const onGetTeamPlayersFromAccount = <Player = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  korvelTeamId: Id,
  seasonId: Id,
) => getSquadForTeamInAccount<{ players: Player[] }>(dao, { accountSubscriptionId, korvelTeamId, seasonId })

/**
 * Several users join the squad of one team in one season. Unlike the ids for statuses, these
 * aren't cleared of empty ones, so the caller must pass a clean list.
 */
export const onAssignUserToTeam = (
  dao: APIClient,
  accountSubscriptionId: Id,
  teamId: Id,
  seasonId: Id,
  userIds: string[],
) => addPlayersToSquad(dao, { accountSubscriptionId, teamId, seasonId, payload: { userIds } })

// Fixtures and their videos.

export const onGetCalendarFixtureDetails = <Details = FixtureDetails>(dao: APIClient, fixtureId: Id) =>
  getFixture<Details>(dao, { fixtureId })

/**
 * Running and upcoming streams come as two lists, so a caller who wants a single one must join
 * them himself.
 */
export const onGetVideoLives = <Live = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  startDate: Id,
  endDate: Id,
) =>
  listCustomerLiveStreams<{ runnings: Live[]; upcomings: Live[] }>(dao, { accountSubscriptionId, startDate, endDate })

/**
 * Goes by the id of a broadcaster, such as those that onGetFixtureLiveBroadcasters lists, and not
 * by that of the fixture.
 */
export const onGetLiveVideoLink = (dao: APIClient, accountSubscriptionId: Id, broadcasterId: Id) =>
  getCustomertLiveLink<{ videoLink: string }>(dao, { accountSubscriptionId, broadcasterId })

/**
 * Goes by the fixture and gives two addresses, one for downloading and one for streaming, so the
 * caller must pick the one that suits its use.
 */
export const onGetRecordingVideoLink = (dao: APIClient, accountSubscriptionId: Id, fixtureId: Id) =>
  getCustomerFixture<{ downloadUrl: string; streamingUrl: string }>(dao, { accountSubscriptionId, fixtureId })

export const onGetFixtureLiveBroadcasters = (dao: APIClient, fixtureId: Id) =>
  getFixtureLiveVideo<{ broadcasters: Broadcaster[] }>(dao, { fixtureId })

/**
 * The type of video may be null, which a caller has to handle apart from the known types.
 */
export const onCheckVideoStatus = (dao: APIClient, fixtureId: Id) =>
  checkFixtureRecording<{ videoType: EventVideoType | null }>(dao, { fixtureId })

// Reference lists, reports and search.

export const onGetConfederations = (dao: APIClient) =>
  listConfederations<{ confederations: { id: string; name: string }[] }>(dao)

export const onGetCountries = (dao: APIClient, locale: Id) => listCountries<{ countries: Country[] }>(dao, { locale })

/**
 * The id is that of a confederation. The answer holds countries, in the same shape as
 * onGetCountries gives them, and not competitions.
 */
export const onGetConfederationCompetitions = (dao: APIClient, id: Id, locale: Id) =>
  getConfederation<{ countries: Country[] }>(dao, { id, locale })

export const onGetCompetitionRanking = <Stage = unknown>(dao: APIClient, tournamentId: Id) =>
  getTournamentRankings<{ stageRankings: Stage[] }>(dao, { tournamentId })

export const onGetScoutingSeasons = (dao: APIClient) =>
  listSeasons<{ seasons: ScoutingSeason[] }>(dao, { seasonTypeId: SCOUTING_SEASON_TYPE })

export const onGetLegacyReports = <Report = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: LegacyReportsSearch,
) => searchLegacyReports<LegacyReports<Report>>(dao, { accountSubscriptionId, payload })

/**
 * With no ids at all both lists are still sent, empty. For example { userIds: ['a', null] } goes
 * out as userIds ['a'] and teamIds [].
 */
export const onGetFullTextEntityAdditionalData = <Data = AdditionalData>(
  dao: APIClient,
  accountSubscriptionId: Id,
  ids?: Maybe<EntityIds>,
) =>
  getFullTextAdditionalData<Data>(dao, {
    accountSubscriptionId,
    payload: { userIds: withoutEmpty(ids?.userIds), teamIds: withoutEmpty(ids?.teamIds) },
  })

/** A search that the back end can't read finds nothing. */
export const onSearchScoutingData = async <Hit = ScoutingHit>(
  dao: APIClient,
  payload: ScoutingSearch,
  limit?: number | null,
): Promise<ScoutingHits<Hit>> => {
  try {
    // The await matters: returning the bare promise would leave the try block before a rejection
    // could be caught, and a bad request would reach the caller. The limit falls back by `||`, so
    // 0 and null give 25 while 10 stays 10.
    return await searchUnified<ScoutingHits<Hit>>(dao, { limit: limit || SEARCH_LIMIT, payload })
  } catch (failure) {
    // Gives the refused search the shape of one without hits, so callers need no special case, but
    // they can't tell the two apart either.
    if (failure instanceof BadRequestError) return { results: [], total: 0 }
    // Any other failure goes on unchanged, so that an outage isn't taken for a search without
    // hits.
    throw failure
  }
}
