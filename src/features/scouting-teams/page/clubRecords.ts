import type { CompetitionFormat, CompetitionType, TeamType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/** A competition of the club in one season. */
export type SeasonCompetition = {
  id: string
  name: string
  /** The season's edition. */
  tournamentId: string
  /** The club's teams that take part. */
  teamIds: string[]
  /** The smallest is a team's main competition. */
  order: number
  active: boolean
  type: CompetitionType
  format: CompetitionFormat
}

export type ClubSeason = {
  id: string
  name: string
  startDate: string
  endDate: string
  competitions: SeasonCompetition[]
}

export type ClubTeam = {
  id: string
  name: string
  type: TeamType
  seasonIds?: Maybe<string[]>
  /** Of the reference data; the account's own teams aren't. */
  isOfficial: boolean
  isNationalTeam: boolean
  logoUrl?: Maybe<string>
}

/** A club as scouts see it. */
export type ScoutingClub = {
  id: string
  countryCode?: Maybe<string>
  seasons: ClubSeason[]
  clubTeams: ClubTeam[]
}

/** Counters by name, such as `goals`. */
export type PlayerStatistics = Record<string, number | undefined>

export type SquadPlayer = {
  korvelUserId: string
  firstName?: Maybe<string>
  lastName?: Maybe<string>
  nickname?: Maybe<string>
  /** A position group. */
  position?: Maybe<string>
  shirtNumber?: Maybe<number>
  birthDate?: Maybe<string>
  contractEndDate?: Maybe<string>
  nationalityCountryCode?: Maybe<string>
  height?: Maybe<number>
  weight?: Maybe<number>
  laterality?: Maybe<string>
  /** By tournament id. */
  statistics?: Maybe<Record<string, PlayerStatistics | undefined>>
}

/** Stands for the season of the teams that have none. */
export const SCOUTING_NO_SEASON_ID = 'NO_SEASON'

export type SeasonClubEntry = {
  clubTeamIds: string[]
  name: string | null
  competitions?: SeasonCompetition[]
}

/** By season id, in the order in which they are offered. */
export type SeasonClubMap = ReadonlyMap<string, SeasonClubEntry>
export type ClubTeamsMap = Record<string, ClubTeam | undefined>
