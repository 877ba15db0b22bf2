import type { APIClient } from '#/api/APIClient'
import type { Id } from '#/api/operation'
import {
  addTeamToMyDatabaseClub,
  createCompetitionV2,
  createMyDatabaseClub,
  deleteCompetitionV2,
  getCompetitions,
  getCompetitionV2,
  getMyDatabaseClub,
  getXRHBCompetitions,
  listCompetitionV2,
  listMyDatabaseClubs,
  listNationalTeams,
  updateCompetitionV2,
  updateMyDatabaseClub,
  updateMyDatabaseTeam,
} from '#/api/operations'
import type { CompetitionFormat, CompetitionType, SportId, TeamType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

export type ClubTeamInput = {
  name: string
  competitionType?: string | null
  ageCategory?: string | null
  gender?: string | null
  sportId?: SportId | null
}
export type ClubTeam = ClubTeamInput & { id: string; isOfficial?: boolean }
export type ClubInput = {
  name: string
  logo?: unknown
  countryCode?: string | null
  /** A team keeps its id when the club is replaced. */
  teams: (ClubTeamInput & { id?: string })[]
}
export type Club = {
  id: string
  name: string
  logo?: string | null
  countryCode?: string | null
  isOfficial?: boolean
  teams: ClubTeam[]
}
export type CompetitionFilter = {
  pagination: { offset: number; limit: number }
  name?: string | null
  competitionType?: CompetitionType | null
  competitionFormats?: CompetitionFormat[] | null
  confederations?: string[] | null
  countryIds?: string[] | null
  userIds?: string[] | null
  sources?: string[]
  sportIds?: SportId[]
}
export type SportCompetition = { id: string; name?: string; sportId?: SportId }
export type NationalTeam = { id: string; name: string; type?: TeamType; logoUrl?: string | null }

export const onGetAccountClubs = (
  dao: APIClient,
  accountSubscriptionId: Id,
  limit: number,
  offset: number,
  countryCode?: Id,
  sportId?: Maybe<SportId>,
) =>
  listMyDatabaseClubs<{ clubs: Club[]; pagination: { total: number } }>(dao, {
    accountSubscriptionId,
    limit,
    offset,
    countryCode,
    sportId,
  })

export const onGetAccountClub = (dao: APIClient, accountSubscriptionId: Id, clubId: Id) =>
  getMyDatabaseClub<Club>(dao, { accountSubscriptionId, clubId })

export const onCreateAccountClub = (dao: APIClient, accountSubscriptionId: Id, payload: ClubInput) =>
  createMyDatabaseClub<Club>(dao, { accountSubscriptionId, payload })

export const onEditAccountClub = (dao: APIClient, accountSubscriptionId: Id, clubId: Id, payload: ClubInput) =>
  updateMyDatabaseClub<Club>(dao, { accountSubscriptionId, clubId, payload })

export const onCreateAccountTeam = (dao: APIClient, accountSubscriptionId: Id, clubId: Id, payload: ClubTeamInput) =>
  addTeamToMyDatabaseClub<ClubTeam>(dao, { accountSubscriptionId, clubId, payload })

export const onEditAccountTeam = (
  dao: APIClient,
  accountSubscriptionId: Id,
  clubId: Id,
  teamId: Id,
  payload: ClubTeamInput,
) => updateMyDatabaseTeam<ClubTeam>(dao, { accountSubscriptionId, clubId, teamId, payload })

export const onSearchCompetitions = <Competition = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  filter: CompetitionFilter,
  sportId?: Maybe<SportId>,
) =>
  listCompetitionV2<{ competitions: Competition[]; pagination: { total: number } }>(dao, {
    accountSubscriptionId,
    payload: sportId ? { ...filter, sportIds: [sportId] } : filter,
  })

export const onGetCompetition = <Competition = unknown>(dao: APIClient, accountSubscriptionId: Id, competitionId: Id) =>
  getCompetitionV2<Competition>(dao, { accountSubscriptionId, competitionId })

export const onCreateCompetition = <Competition = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  payload: object,
) => createCompetitionV2<Competition>(dao, { accountSubscriptionId, payload })

export const onUpdateCompetition = <Competition = unknown>(
  dao: APIClient,
  accountSubscriptionId: Id,
  competitionId: Id,
  payload: object,
) => updateCompetitionV2<Competition>(dao, { accountSubscriptionId, competitionId, payload })

export const onDeleteCompetition = (dao: APIClient, accountSubscriptionId: Id, competitionId: Id) =>
  deleteCompetitionV2(dao, { accountSubscriptionId, competitionId })

/** The reference competitions of a sport. */
export const onGetCompetitions = <Competition = SportCompetition>(
  dao: APIClient,
  sportId: Maybe<SportId>,
  locale: Id,
) => getCompetitions<Competition[]>(dao, { sportId, locale })

export const onGetCountryNationalTeams = (dao: APIClient, accountSubscriptionId: Id, countryCode: Id) =>
  listNationalTeams<{ teams: NationalTeam[] }>(dao, { accountSubscriptionId, countryCode })

/** The national handball federation's competitions of the teams. */
export const getXrhbCompetitions = <Competition = unknown>(dao: APIClient, teamIds: string[]) =>
  getXRHBCompetitions<{ competitions: Record<string, Competition | undefined> }>(dao, { payload: { teamIds } })
