/*
 * Groups a club's teams and competitions by season and answers lookups on that grouping: which
 * season to open, which competitions a team plays there and which team to show.
 * computeSeasonClubMap builds a Map keyed by season id, and the find functions combine it with the
 * ids they are given, returning null when nothing fits. Insertion order matters, since a search
 * that does not sort takes the first entry that matches.
 */
import { compareBy, compareNames } from '#/model/compareTexts'
import { CompetitionFormat, CompetitionType, TeamType } from '#/model/enums'
import {
  type ClubTeam,
  type ClubTeamsMap,
  SCOUTING_NO_SEASON_ID,
  type ScoutingClub,
  type SeasonClubEntry,
  type SeasonClubMap,
  type SeasonCompetition,
} from './clubRecords'

type Id = string | null | undefined
type Test = (competition: SeasonCompetition) => boolean

export const computeSeasonClubMap = (
  club: ScoutingClub | null | undefined,
  includesTeamsWithoutSeason: boolean,
): SeasonClubMap => {
  const seasons = new Map<string, SeasonClubEntry>()
  if (!club) return seasons
  const listTeamIds = (isListed: (team: ClubTeam) => boolean) => club.clubTeams.filter(isListed).map(({ id }) => id)
  // This entry goes in first and has no competitions, so the competition tests skip it. Only a
  // lookup through clubTeamIds or its own key can reach it.
  if (includesTeamsWithoutSeason) {
    seasons.set(SCOUTING_NO_SEASON_ID, { clubTeamIds: listTeamIds((team) => !team.seasonIds?.length), name: null })
  }
  for (const { id, name, competitions } of club.seasons) {
    const clubTeamIds = listTeamIds((team) => Boolean(team.seasonIds?.includes(id)))
    seasons.set(id, { clubTeamIds, name, competitions })
  }
  return seasons
}

const isPlayedBy =
  (teamId: string): Test =>
  ({ teamIds }) =>
    teamIds.includes(teamId)

const hasCompetition =
  (test: Test) =>
  ([, { competitions }]: [string, SeasonClubEntry]) =>
    Boolean(competitions?.some(test))

/** The season in which the team played the tournament. */
export const findDefaultSeasonMatchingTeamAndTournament = (
  teamId: Id,
  seasonClubMap: SeasonClubMap,
  tournamentId: Id,
): string | null => {
  if (!teamId || !tournamentId) return null
  const isPlayed = isPlayedBy(teamId)
  const holdsTournament = hasCompetition((played) => played.tournamentId === tournamentId && isPlayed(played))
  return [...seasonClubMap].find(holdsTournament)?.[0] ?? null
}

const isActiveClubLeague: Test = ({ active, type, format }) =>
  active && type === CompetitionType.Club && format === CompetitionFormat.League

/** The newest season in which the team plays. One with a running league comes first, then one with anything running. */
export const findFirstSeasonIdMatchingTeamId = (seasonClubMap: SeasonClubMap, teamId: Id): string | null => {
  if (!teamId) return null
  const entries = [...seasonClubMap]
  // The swapped arguments reverse compareNames, so a season named "2023" comes before "2022". The
  // filter has already made a new array, which leaves entries in map order for the last fallback.
  const played = entries
    .filter(hasCompetition(isPlayedBy(teamId)))
    .sort(([, one], [, other]) => compareNames(other.name, one.name))
  // The last choice catches a team that is listed in a season but plays in none of its
  // competitions.
  const season =
    played.find(hasCompetition(isActiveClubLeague)) ??
    played.find(hasCompetition(({ active }) => active)) ??
    played[0] ??
    entries.find(([, { clubTeamIds }]) => clubTeamIds.includes(teamId))
  return season?.[0] ?? null
}

/** The team's main competition comes first. Null for an unknown season. */
export const findCompetitionsForTeamForSeason = (
  seasonClubMap: SeasonClubMap,
  seasonKey: string,
  teamId: Id,
): SeasonCompetition[] | null => {
  const season = seasonClubMap.get(seasonKey)
  if (!season || !teamId) return null
  // The sort works on the filtered copy, so the season's own list keeps its order.
  return (season.competitions ?? []).filter(isPlayedBy(teamId)).sort((one, other) => one.order - other.order)
}

/** The team to show when a season is chosen. */
export const findDefaultTeamForSeason = (
  seasonClubMap: SeasonClubMap,
  clubTeamsMap: ClubTeamsMap,
  seasonKey: string,
): ClubTeam | null => {
  // An id without a team in clubTeamsMap becomes an empty array and drops out.
  const teams = (seasonClubMap.get(seasonKey)?.clubTeamIds ?? []).flatMap((id) => clubTeamsMap[id] ?? [])
  const [firstDefault] = teams.filter(({ type }) => type === TeamType.Default).sort(compareBy(({ name }) => name))
  return firstDefault ?? teams[0] ?? null
}
