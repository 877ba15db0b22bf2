/*
 * Gives typed access to an account's clubs, teams and competitions, and to reference competitions
 * and national teams. The functions gather their arguments into the named parameters of a caller
 * and return its promise; the answer types are claims that nothing checks at run time. Clubs carry
 * their teams, which can also be added or edited one by one, and competitions carry their
 * tournaments. Only the competition search alters its payload on the way.
 */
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
import type {
  CompetitionFormat,
  CompetitionType,
  Confederation,
  ParticipantType,
  SportId,
  TeamType,
} from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/**
 * Shared by what is sent and what comes back, since ClubTeam extends it: a field added here
 * appears in both.
 */
export type ClubTeamInput = {
  name: string
  competitionType?: string | null
  ageCategory?: string | null
  gender?: string | null
  sportId?: SportId | null
}
export type ClubTeam = ClubTeamInput & { id: string; isOfficial?: boolean }
/**
 * The logo is left open on the way in, whereas a Club that comes back has a string, null or
 * nothing there. Teams are required, so a club without them needs an empty list.
 */
export type ClubInput = {
  name: string
  logo?: unknown
  countryCode?: string | null
  /** A team keeps its id when the club is replaced. */
  teams: (ClubTeamInput & { id?: string })[]
}
/**
 * Here each team has an id, unlike in ClubInput, where a new one may lack it.
 */
export type Club = {
  id: string
  name: string
  logo?: string | null
  countryCode?: string | null
  isOfficial?: boolean
  teams: ClubTeam[]
}
/**
 * Paging is the one required part. onSearchCompetitions can overrule `sportIds`.
 */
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
/**
 * The id may be missing, so a link can name a source without pointing to an entry in it.
 */
type OfficialLink = { source: string; id?: Maybe<string> }

/** An edition of a competition. */
export type Tournament = {
  id: string
  name?: Maybe<string>
  startDate?: Maybe<string>
  endDate?: Maybe<string>
  /** The same edition in outside sources. */
  links?: Maybe<OfficialLink[]>
}

/** One that an account has entered, or an official one. */
export type AccountCompetition = {
  id: string
  name: string
  logoUrl?: Maybe<string>
  /** The code by which profiles name a country. */
  countryId?: Maybe<string>
  participantType: ParticipantType
  competitionType: CompetitionType
  competitionFormat: CompetitionFormat
  isFriendly: boolean
  confederation?: Maybe<Confederation>
  sportId?: Maybe<SportId>
  /** Official ones have some. */
  officialLinks?: Maybe<OfficialLink[]>
  tournaments?: Maybe<Tournament[]>
  /** Its place among those of its country. */
  order?: Maybe<number>
}
/**
 * Both parts may be absent or null, so default the list and the total separately.
 */
export type FoundCompetitions = { competitions?: Maybe<AccountCompetition[]>; pagination?: Maybe<{ total: number }> }
/**
 * The lighter shape that onGetCompetitions assumes unless told otherwise; unlike in
 * AccountCompetition, the name may be missing.
 */
export type SportCompetition = { id: string; name?: string; sportId?: SportId }
export type NationalTeam = { id: string; name: string; type?: TeamType; logoUrl?: string | null }

/**
 * `limit` comes before `offset`, and as both are numbers a swap goes unnoticed by the compiler.
 * The total arrives beside the clubs, under `pagination`.
 */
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

/**
 * The payload is a whole ClubInput, so its teams go along with every edit of the club. To change
 * just one team, use onEditAccountTeam.
 */
export const onEditAccountClub = (dao: APIClient, accountSubscriptionId: Id, clubId: Id, payload: ClubInput) =>
  updateMyDatabaseClub<Club>(dao, { accountSubscriptionId, clubId, payload })

/**
 * Resolves to the new team, not to its club, so a club already held in memory has to be updated by
 * the caller.
 */
export const onCreateAccountTeam = (dao: APIClient, accountSubscriptionId: Id, clubId: Id, payload: ClubTeamInput) =>
  addTeamToMyDatabaseClub<ClubTeam>(dao, { accountSubscriptionId, clubId, payload })

/**
 * Account, club and team ids share one type, so only their order keeps them apart.
 */
export const onEditAccountTeam = (
  dao: APIClient,
  accountSubscriptionId: Id,
  clubId: Id,
  teamId: Id,
  payload: ClubTeamInput,
) => updateMyDatabaseTeam<ClubTeam>(dao, { accountSubscriptionId, clubId, teamId, payload })

/**
 * A given sportId replaces the filter's own list: a filter for football with sportId "surf"
 * searches ['surf']. Without one the filter goes out untouched, its sportIds included. The spread
 * makes a copy, so the caller's filter isn't changed.
 */
export const onSearchCompetitions = (
  dao: APIClient,
  accountSubscriptionId: Id,
  filter: CompetitionFilter,
  sportId?: Maybe<SportId>,
) =>
  listCompetitionV2<FoundCompetitions>(dao, {
    accountSubscriptionId,
    payload: sportId ? { ...filter, sportIds: [sportId] } : filter,
  })

export const onGetCompetition = (dao: APIClient, accountSubscriptionId: Id, competitionId: Id) =>
  getCompetitionV2<AccountCompetition>(dao, { accountSubscriptionId, competitionId })

/**
 * The payload may be any object, so the compiler won't notice a misspelt or missing field; the
 * same holds for onUpdateCompetition.
 */
export const onCreateCompetition = (dao: APIClient, accountSubscriptionId: Id, payload: object) =>
  createCompetitionV2<AccountCompetition>(dao, { accountSubscriptionId, payload })

export const onUpdateCompetition = (dao: APIClient, accountSubscriptionId: Id, competitionId: Id, payload: object) =>
  updateCompetitionV2<AccountCompetition>(dao, { accountSubscriptionId, competitionId, payload })

/**
 * No answer type is given, so don't count on getting the deleted competition back.
 */
export const onDeleteCompetition = (dao: APIClient, accountSubscriptionId: Id, competitionId: Id) =>
  deleteCompetitionV2(dao, { accountSubscriptionId, competitionId })

/** The reference competitions of a sport. */
export const onGetCompetitions = <Competition = SportCompetition>(
  dao: APIClient,
  sportId: Maybe<SportId>,
  locale: Id,
) => getCompetitions<Competition[]>(dao, { sportId, locale })

/**
 * The teams come wrapped in `teams`, and `type` and `logoUrl` may be missing from each.
 */
export const onGetCountryNationalTeams = (dao: APIClient, accountSubscriptionId: Id, countryCode: Id) =>
  listNationalTeams<{ teams: NationalTeam[] }>(dao, { accountSubscriptionId, countryCode })

/** The national handball federation's competitions of the teams. */
export const getXrhbCompetitions = <Competition = unknown>(dao: APIClient, teamIds: string[]) =>
  getXRHBCompetitions<{ competitions: Record<string, Competition | undefined> }>(dao, { payload: { teamIds } })
