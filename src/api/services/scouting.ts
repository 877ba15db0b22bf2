import type { APIClient } from '#/api/APIClient'
import { BadRequestError } from '#/api/errors'
import { type Id, type Maybe, operation, scoutingOperation } from '#/api/operation'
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

export type Page = { offset: number; limit: number }
/** One status field by its name, such as "taskStatus". */
export type ScoutingStatusPatch = Record<string, { value: string }>
export type ScoutedPlayer = {
  userId: string
  firstname?: string
  lastname?: string
  nickname?: string | null
  dateOfBirth?: string | null
  profilePictureUrl?: string | null
}
export type PlayersSearch = { filters?: object; sort?: object; pagination: Page }
export type FoundPlayers<Player> = { players: Player[]; pagination: { total: number } }
export type UserStatuses<Status> = { userStatuses: Record<string, Status | undefined> }
export type UserStatusInput = { userId: string; statusId: string | null }
export type LegacyReportsSearch = { pagination: Page; filters: { userId?: string | null; fixtureId?: string | null } }
export type LegacyReports<Report> = { pagination: Page & { total: number }; report: Report[] }
export type EntityIds = { userIds?: Maybe<Id[]>; teamIds?: Maybe<Id[]> }
export type AdditionalData<UserData, TeamData> = {
  userData: Record<string, UserData | undefined>
  teamData: Record<string, TeamData | undefined>
}
export type Broadcaster = { id: string; name: string; countryName?: string | null }
export type FixtureDetails<Fixture, Competition> = {
  fixture: Fixture & { videoType?: EventVideoType | null }
  competition?: Competition
}
export type ScoutingSeason = { id: string; name: string; startDate: string; endDate: string }
export type Country = { code: string; name: string; kvCountryCode: string; emoji?: string | null; logoUrl?: string | null }
export type ScoutPermissions<User> = { permissions: Record<string, User[] | undefined> }
export type HistoryRequest = { limit: number; page: number; filters?: object }
export type PlayerHistory<Fixture, Competition, Team> = {
  history: { fixtures?: Fixture[]; competitions?: Competition[]; teams?: Team[] }
  totalElements: number
  totalPages: number
  page: number
}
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
