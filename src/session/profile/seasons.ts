import dayjs, { type Dayjs } from 'dayjs'
import type { ProfileClub, ProfileTeam } from './processProfile'

/** A season as the back end gives it: dates in ISO 8601. */
export type RawSeason = {
  id: string
  /** Compared with the `seasonTypeId` of a club. */
  seasonType: string
  name: string
  startDate: string
  endDate: string
  extendedStartDate?: string | null
  extendedEndDate?: string | null
}

export type Season = Omit<RawSeason, 'startDate' | 'endDate' | 'extendedStartDate' | 'extendedEndDate'> & {
  startDate: Dayjs
  endDate: Dayjs
  /** The season can be opened from here on, to prepare it. */
  extendedStartDate: Dayjs
  extendedEndDate: Dayjs
}

/** Season id to the ids of the teams that play in it. */
export type TeamsPerSeason = Record<string, string[]>

const toSeason = ({ startDate, endDate, extendedStartDate, extendedEndDate, ...season }: RawSeason): Season => ({
  ...season,
  startDate: dayjs(startDate),
  endDate: dayjs(endDate),
  extendedStartDate: extendedStartDate ? dayjs(extendedStartDate) : dayjs(startDate).subtract(1, 'month'),
  extendedEndDate: dayjs(extendedEndDate || endDate),
})

/** The seasons of the club's calendar that have begun. */
export const prepareSeasons = (
  seasons: RawSeason[],
  club: Pick<ProfileClub, 'seasonTypeId'> | undefined,
  now: Date,
): Season[] =>
  seasons
    .filter(({ seasonType }) => seasonType === club?.seasonTypeId)
    .map(toSeason)
    .filter(({ extendedStartDate }) => extendedStartDate.isBefore(now))

export const sortNewestFirst = <Item extends { startDate: Dayjs | string }>(seasons: Item[]): Item[] =>
  seasons
    .map((season) => ({ season, start: dayjs(season.startDate).valueOf() }))
    .sort((one, other) => other.start - one.start)
    .map(({ season }) => season)

export const computeTeamIdsPerSeason = (teams: Pick<ProfileTeam, 'teamId' | 'seasons'>[]): TeamsPerSeason => {
  const teamsPerSeason: TeamsPerSeason = {}
  for (const { teamId, seasons } of teams) {
    for (const seasonId of seasons ?? []) {
      teamsPerSeason[seasonId] ??= []
      teamsPerSeason[seasonId].push(teamId)
    }
  }
  return teamsPerSeason
}

const hasTeams = (teamsPerSeason: TeamsPerSeason, seasonId: string | null | undefined) =>
  Boolean(seasonId && teamsPerSeason[seasonId]?.length)

/** The seasons in which a team plays; a scout without teams keeps them all. */
export const filterSeasonsInProfile = <Item extends { id: string }>(
  seasons: Item[],
  teamsPerSeason: TeamsPerSeason,
  isScout = false,
): Item[] => {
  const played = seasons.filter(({ id }) => hasTeams(teamsPerSeason, id))
  return isScout && played.length === 0 ? seasons : played
}

export const getValidSeason = <Item extends { id: string }>(
  seasons: Item[],
  teamsPerSeason: TeamsPerSeason,
  seasonId: string | null | undefined,
  isScout = false,
): Item | undefined => {
  const wanted = seasons.find(({ id }) => id === seasonId)
  if (hasTeams(teamsPerSeason, seasonId)) return wanted
  const played = seasons.find(({ id }) => hasTeams(teamsPerSeason, id))
  return played ?? (isScout ? (wanted ?? seasons[0]) : undefined)
}

/** The season that counts as the current one: the newest of the list. */
export const retrieveLastActiveSeasonId = (
  newestSeasonId: string | null | undefined,
  seasons: { id: string }[],
  teamsPerSeason: TeamsPerSeason,
  isScout = false,
): string | undefined => getValidSeason(seasons, teamsPerSeason, newestSeasonId, isScout)?.id

/** The newest season in which one of the teams plays, begun or not. */
export const getMostRecentSeason = (
  teams: Pick<ProfileTeam, 'teamId' | 'seasons'>[],
  seasons: RawSeason[],
): RawSeason | undefined => sortNewestFirst(filterSeasonsInProfile(seasons, computeTeamIdsPerSeason(teams)))[0]
