/*
 * Builds the seasons, competitions and squads of a club from the demo data at each request. One
 * route describes the club of a team with the seasons in which its teams appear; the other lists a
 * team's squad for one season with statistics per tournament. Both find the club by account and
 * team, and both count seasons back from the current one, so the order of the season list matters
 * to them.
 */
import { Hono } from 'hono'
import type { ClubSeason, ClubTeam, ScoutingClub, SquadPlayer } from '#/features/scouting-teams/page/clubRecords'
import { Gender, TeamAgeCategory, TeamCompetitionType, TeamType } from '#/model/enums'
import { accountCompetitions, type Club, clubs, getTeamType, type ClubTeam as KnownTeam } from './demo/clubDatabase'
import { choose } from './demo/clubEvents'
import { competitionStages } from './demo/league'
import { type ScoutedPlayer, scoutedPlayers } from './demo/opponents'
import { players } from './demo/players'
import { describeScoutedPlayer } from './demo/scoutingPlayers'
import type { OpenCollection } from './records'
import { refuseStrangers } from './refuseStrangers'
import type { SignedIn } from './session'

const account = '/scouting/account-subscriptions/:account'
const day = 24 * 60 * 60 * 1000

/** The newest first; the next one is known already. */
export const listScoutingSeasons = () => {
  // Going back 181 days moves the turn of the year to about the first of July: 30 June 2025 still
  // gives 2024, 1 July 2025 gives 2025. The list is then 2025/2026 in the middle, with 2026/2027
  // before it and 2024/2025 after it.
  const year = new Date(Date.now() - 181 * day).getFullYear()
  return [year + 1, year, year - 1].map((start) => ({
    id: `season-${start}`,
    name: `${start}/${start + 1}`,
    startDate: `${start}-07-01`,
    endDate: `${start + 1}-06-30`,
  }))
}

const [youthLeagueId, nationsTrophyId] = ['c-2', 'c-7']
const isNational = ({ competitionType }: KnownTeam) => competitionType === TeamCompetitionType.International

/**
 * The order of the cases matters: a national team plays for the nations trophy and nothing else,
 * and the youth league goes by the kind of team. For the rest the teams in the stages decide; a
 * competition without stages has no participants.
 */
const takesPart = (competitionId: string, team: KnownTeam) => {
  if (isNational(team)) return competitionId === nationsTrophyId
  if (competitionId === youthLeagueId) return team.isOfficial && getTeamType(team) === TeamType.Youth
  return competitionStages[competitionId]?.some((stage) => stage.teams.some(({ teamId }) => teamId === team.id))
}

type Candidate = Pick<ScoutedPlayer, 'nationalityCountryCode' | 'birthDate'>

/**
 * The last age that is still allowed, since isCalledUp adds one year: 17 admits men until they are
 * 18, 23 until they are 24.
 */
const ageLimits: Record<string, number | undefined> = { [TeamAgeCategory.U17]: 17, [TeamAgeCategory.U21]: 23 }

/** Whom a country takes of the men whom the club knows. */
const isCalledUp = (
  { nationalityCountryCode, birthDate }: Candidate,
  { countryCode }: Club,
  { gender, ageCategory }: KnownTeam,
) => {
  const years = (Date.now() - Date.parse(birthDate ?? '')) / (365 * day)
  // Without a limit the years are compared with themselves plus one, which lets any age pass. A
  // missing birth date makes the years NaN, so the comparison fails and the player isn't called
  // up, whatever the category.
  const isYoungEnough = years < (ageLimits[ageCategory ?? ''] ?? years) + 1
  return gender === Gender.Male && nationalityCountryCode === countryCode && isYoungEnough
}

/** The competitions of a club's teams, in this season or the last. */
export const listCompetitions = (teams: KnownTeam[], seasonsAgo: number): ClubSeason['competitions'] =>
  accountCompetitions.flatMap(({ id, name, order = 1, tournaments, competitionType, competitionFormat }) => {
    const teamIds = teams.filter((team) => takesPart(id, team)).map((team) => team.id)
    // Tournaments are looked up by the number of seasons ago, 0 being the current one. A negative
    // number finds none, so the coming season has no competitions.
    const tournamentId = tournaments[seasonsAgo]?.links[0]?.id
    if (!tournamentId || teamIds.length === 0) return []
    // The cast to never only quiets the type check; the values go out as they are.
    const [type, format] = [competitionType, competitionFormat] as [never, never]
    return { id, name, tournamentId, teamIds, order, active: seasonsAgo === 0, type, format }
  })

/** What somebody of that position does in a season, more or less. */
const createStatistics = ({ id, shirtNumber, positionGroupId }: ScoutedPlayer, tournamentId: string) => {
  // Name, player and tournament together make the key, so each figure of a player is chosen
  // separately for each tournament.
  const vary = (name: string, limit: number) => choose(name + id + tournamentId, limit)
  // A player without a shirt number counts as 99 and so isn't a regular.
  const isRegular = (shirtNumber ?? 99) <= 11
  const gamesStarted = isRegular ? 8 + vary('started', 5) : vary('started', 3)
  // Games beyond the started ones earn fewer minutes: 10 played with 8 started makes 84 × 8 + 21 ×
  // 2 = 714.
  const gamesPlayed = gamesStarted + vary('played', isRegular ? 2 : 6)
  // Group 1 gives 0, which means no goals or assists. Group 4 gives 3, so the limit for goals is
  // 3² + 1 = 10.
  const attack = Number(positionGroupId) - 1
  return {
    gamesPlayed,
    gamesStarted,
    minutesPlayed: 84 * gamesStarted + 21 * (gamesPlayed - gamesStarted),
    goals: attack > 0 ? vary('goals', attack ** 2 + 1) : 0,
    assists: attack > 0 ? vary('assists', 4) : 0,
    yellowCards: vary('yellow', 4),
    redCards: Number(vary('red', 12) === 0),
  }
}

/** The seasons of a club, and who played for its teams. */
export const teamSeasonRoutes = (open: OpenCollection) => {
  const allClubs = open('clubs', clubs)
  const own = open('players', players)
  const scouted = open('scoutedPlayers', scoutedPlayers)

  // A club without an account of its own takes on the asking one by the default, so every account
  // can find it. A club with an account is found by that account alone.
  const findClub = (accountId: string, teamId: string) =>
    allClubs
      .all()
      .find(
        ({ accountSubscriptionId = accountId, teams }) =>
          accountSubscriptionId === accountId && teams.some(({ id }) => id === teamId),
      )

  /** Whoever was added to the team belongs to the season in which he was; some of the others came this summer. */
  const listSquad = (club: Club, teamId: string, seasonId: string) => {
    const [, current] = listScoutingSeasons()
    const team = club.teams.find(({ id }) => id === teamId)
    // A national team has no fixed members: nationality, gender and age decide. For other teams
    // the player's own team ids do.
    const isMember = (player: Candidate, teamIds: string[]) =>
      team && isNational(team) ? isCalledUp(player, club, team) : teamIds.includes(teamId)
    const ownPlayers = own
      .all()
      .filter((player) =>
        isMember(
          player,
          player.teams.map((entry) => entry.teamId),
        ),
      )
      .map((player): ScoutedPlayer => ({ ...player, id: player.userId, teamId }))
    // Season ids on a player settle the matter. Without them he is in the current squad in any
    // case, and in another season depending on a choice keyed by his id alone.
    return [...ownPlayers, ...scouted.all().filter((player) => isMember(player, [player.teamId]))].filter(
      ({ id, seasonIds }) =>
        seasonIds ? seasonIds.includes(seasonId) : seasonId === current.id || choose(`joined${id}`, 5) > 0,
    )
  }

  // The guard is registered before the routes because Hono runs handlers in that order.
  return new Hono<SignedIn>()
    .use(`${account}/*`, refuseStrangers(open))
    .get(`${account}/search/clubs/:team`, (c) => {
      const club = findClub(c.req.param('account'), c.req.param('team'))
      if (!club) return c.notFound()
      // Dropping the coming season makes the index equal the number of seasons ago: 0 for the
      // current one, 1 for the last.
      const seasons = listScoutingSeasons()
        .slice(1)
        .map((season, seasonsAgo) => ({ ...season, competitions: listCompetitions(club.teams, seasonsAgo) }))
      const clubTeams = club.teams.map((team): ClubTeam => {
        // A season counts for a team through a competition or through a scouted player who names
        // that season.
        const hasPlayed = ({ id, competitions }: ClubSeason) =>
          competitions.some(({ teamIds }) => teamIds.includes(team.id)) ||
          scouted.all().some(({ teamId, seasonIds }) => teamId === team.id && seasonIds?.includes(id))
        return {
          id: team.id,
          name: team.name,
          type: getTeamType(team),
          seasonIds: seasons.filter(hasPlayed).map(({ id }) => id),
          isOfficial: team.isOfficial,
          isNationalTeam: isNational(team),
          logoUrl: club.logo,
        }
      })
      const { id, countryCode } = club
      // Seasons in which none of the club's teams appear are left out of the answer.
      const isKnown = ({ id: seasonId }: ClubSeason) => clubTeams.some((team) => team.seasonIds?.includes(seasonId))
      return c.json({ id, countryCode, seasons: seasons.filter(isKnown), clubTeams } satisfies ScoutingClub)
    })
    .get(`${account}/teams/:team/seasons/:season/squad`, (c) => {
      const { account: accountId, team, season } = c.req.param()
      const club = findClub(accountId, team)
      if (!club) return c.notFound()
      // The coming season is first in the list, so it becomes -1, the current one 0 and the last
      // 1. An unknown season becomes -2 and, like the coming one, has no tournaments.
      const seasonsAgo = listScoutingSeasons().findIndex(({ id }) => id === season) - 1
      const tournaments = listCompetitions(club.teams, seasonsAgo).filter(({ teamIds }) => teamIds.includes(team))
      const squad = listSquad(club, team, season).map((player): SquadPlayer => {
        // The described values stand before the spread player, so his own height, weight or
        // laterality wins where he has one.
        const { height, weight, laterality, contractHistory } = describeScoutedPlayer(player)
        return {
          height,
          weight,
          laterality,
          contractEndDate: contractHistory?.[0]?.endDate,
          ...player,
          korvelUserId: player.id,
          nickname: player.nickName,
          position: player.positionGroupId,
          statistics: player.seasonIds
            ? {}
            : Object.fromEntries(
                tournaments.map(({ tournamentId }) => [tournamentId, createStatistics(player, tournamentId)]),
              ),
        }
      })
      return c.json({ players: squad })
    })
}
