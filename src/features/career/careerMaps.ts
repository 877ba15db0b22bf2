/*
 * Filters the games of a career, files them by competition, season and team, and sums up their
 * statistics. The mappings hold game ids, and the games themselves are kept once in gamesMap,
 * through which computeGameCareerStatistics resolves any list of ids. Filtering comes before
 * filing, so a game that is filtered out appears in none of the maps.
 */
import { GameContext, GameSide, PlayerCareerAppearance } from '#/model/enums'
import {
  type CareerCompetition,
  type CareerGame,
  type CareerSeason,
  type CareerTeam,
  getCompetitionKey,
} from './careerRecords'

/** What the account has entered itself. */
export const OWN_DATA = 'my_data'
/** A source that the account may not use, or a kind of competition that nobody has named. */
export const OTHER = 'other'

/** What a career shows. An empty list lets no game through. */
export type CareerFilters = { sources?: string[]; competitions?: string[] }

/**
 * Entry<'season', CareerSeason>, for example, is an object with gameIds and season.
 */
type Entry<Name extends string, Item> = { gameIds: string[] } & Record<Name, Item>
export type GamesMap = Map<string, CareerGame>

/** The games of a career by what they belong to, in the order in which they were found. */
export type CareerMaps = {
  competitionsMapping: Map<string, Entry<'competition', CareerCompetition>>
  seasonsMapping: Map<string, Entry<'season', CareerSeason>>
  teamsMapping: Map<string, Entry<'team', CareerTeam>>
  gamesMap: GamesMap
}

/**
 * Plain numbers throughout, since values missing in a game are summed as 0.
 */
export type CareerStatistics = Record<
  | 'goals'
  | 'assists'
  | 'yellowCards'
  | 'redCards'
  | 'shots'
  | 'twoMinutes'
  | 'gamesPlayed'
  | 'gamesStarted'
  | 'minutesPlayed'
  | 'gamesFull'
  | 'minutesTotal',
  number
>

/** The team that the player played for. */
export const getPlayerTeamId = ({ side, homeTeamId, awayTeamId }: CareerGame) =>
  (side === GameSide.Home ? homeTeamId : awayTeamId) || null

/**
 * A game has to pass both filters. One that is undefined passes each game, which differs from an
 * empty list.
 */
export const getPlayerCareerGameFiltered = (
  games: CareerGame[],
  competitions: CareerCompetition[],
  availableOfficialSources: readonly string[],
  filters: CareerFilters,
) => {
  const kinds = new Map(competitions.map(({ competitionId, type }) => [competitionId, type]))
  // Looks at the competition id alone. A friendly that has just a type id counts as other, even if
  // its record says club.
  const getKind = ({ competitionId }: CareerGame) => (competitionId && kinds.get(competitionId)) || OTHER
  // A game without official links is the account's own data. With several links one matching
  // source is enough, and a source outside the available ones, such as XRF with an empty list,
  // counts as other.
  const getSources = ({ officialLinks }: CareerGame) =>
    officialLinks?.length
      ? officialLinks.map(({ source }) => (availableOfficialSources.includes(source) ? source : OTHER))
      : [OWN_DATA]
  return games.filter(
    (game) =>
      (!filters.competitions || filters.competitions.includes(getKind(game))) &&
      (!filters.sources || getSources(game).some((source) => filters.sources?.includes(source))),
  )
}

/**
 * Game ids should be unique: a repeated id would be filed twice and so counted twice in the sums.
 */
export const computePlayerCareerMaps = (
  games: CareerGame[],
  seasons: CareerSeason[],
  competitions: CareerCompetition[],
  teams: CareerTeam[],
): CareerMaps => {
  // Indexed up front so that filing a game needs no search through the lists. If a key occurs
  // twice, the later record wins.
  const competitionsByKey = new Map(competitions.map((competition) => [getCompetitionKey(competition), competition]))
  const seasonsById = new Map(seasons.map((season) => [season.seasonId, season]))
  const teamsById = new Map(teams.map((team) => [team.teamId, team]))
  const maps: CareerMaps = {
    competitionsMapping: new Map(),
    seasonsMapping: new Map(),
    teamsMapping: new Map(),
    gamesMap: new Map(),
  }
  // Adds the game to the entry of its key and creates the entry on first use. Without a key, or
  // without a record for it, the game is left out of that one mapping. Setting an existing key
  // again doesn't move it in a Map, so entries stay in the order of their first game.
  const file = <Value extends { gameIds: string[] }>(
    mapping: Map<string, Value>,
    key: string | null | undefined,
    gameId: string,
    create: (key: string) => Value | undefined,
  ) => {
    const entry = key ? (mapping.get(key) ?? create(key)) : undefined
    if (!key || !entry) return
    mapping.set(key, entry)
    entry.gameIds.push(gameId)
  }
  for (const game of games) {
    file(maps.competitionsMapping, getCompetitionKey(game), game.id, (key) => {
      const competition = competitionsByKey.get(key)
      return competition && { competition, gameIds: [] }
    })
    file(maps.seasonsMapping, game.seasonId, game.id, (key) => {
      const season = seasonsById.get(key)
      return season && { season, gameIds: [] }
    })
    file(maps.teamsMapping, getPlayerTeamId(game), game.id, (key) => {
      const team = teamsById.get(key)
      return team && { team, gameIds: [] }
    })
    // Done for each game, even one that found no season, team or competition.
    maps.gamesMap.set(game.id, game)
  }
  return maps
}

export const computePlayerCareerMapsWithFilters = (
  games: CareerGame[],
  seasons: CareerSeason[],
  competitions: CareerCompetition[],
  teams: CareerTeam[],
  availableOfficialSources: readonly string[],
  filters: CareerFilters,
) =>
  computePlayerCareerMaps(
    getPlayerCareerGameFiltered(games, competitions, availableOfficialSources, filters),
    seasons,
    competitions,
    teams,
  )

/**
 * The tuple also supplies the key type for the sums, so a new name here must exist in the game's
 * statistics and in CareerStatistics.
 */
const statistics = ['goals', 'assists', 'yellowCards', 'redCards', 'shots', 'twoMinutes'] as const
/** Extra time of an official game doesn't count as time that the player could have played. */
const officialLength = 90

/**
 * Works for any node of the tree, as it needs nothing but ids. An empty list gives 0 for each
 * figure. An official game of 105 minutes adds 90 to minutesTotal but 105 to minutesPlayed, while
 * other games add their full length to both.
 */
export const computeGameCareerStatistics = (gameIds: string[], gamesMap: GamesMap): CareerStatistics => {
  // The empty array makes flatMap drop an id that isn't in the map.
  const games = gameIds.flatMap((id) => gamesMap.get(id) ?? [])
  // Null and undefined count as 0, so one incomplete game can't turn a sum into NaN.
  const sum = (read: (game: CareerGame) => number | null | undefined) =>
    games.reduce((total, game) => total + (read(game) ?? 0), 0)
  const sums = Object.fromEntries(statistics.map((name) => [name, sum((game) => game.statistics?.[name])]))
  return {
    ...(sums as Record<(typeof statistics)[number], number>),
    gamesPlayed: sum(({ played }) => Number(played === true)),
    gamesStarted: sum(({ started }) => Number(started === true)),
    gamesFull: sum(({ appearance }) => Number(appearance === PlayerCareerAppearance.FullGame)),
    minutesPlayed: sum(({ minutesPlayed }) => minutesPlayed),
    minutesTotal: sum(({ context, minutesTotal }) =>
      context === GameContext.Official ? Math.min(minutesTotal ?? 0, officialLength) : minutesTotal,
    ),
  }
}
