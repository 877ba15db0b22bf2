import {
  type CareerMaps,
  type CareerStatistics,
  computeGameCareerStatistics,
  type GamesMap,
  getPlayerTeamId,
} from './careerMaps'
import { type CareerGame, getCompetitionKey } from './careerRecords'

export const CareerContext = { Season: 'season', Team: 'team', Competition: 'competition' } as const
export type CareerContext = (typeof CareerContext)[keyof typeof CareerContext]

/** A player's totals in one season, team or competition, and within it in others. */
export type CareerNode = {
  type: CareerContext
  id: string
  stats: CareerStatistics
  gameIds: string[]
  /** None below the last level. */
  children?: CareerNode[]
  lastGameDate?: string
}

type SeasonGroup = { gameIds: string[]; seasonIds: string[] }

const collect = (gameIds: string[], gamesMap: GamesMap, read: (game: CareerGame) => string | null | undefined) => {
  const values = gameIds.flatMap((id) => {
    const game = gamesMap.get(id)
    return (game && read(game)) || []
  })
  return [...new Set(values)]
}

export const extractPlayerCareerTeamIds = (gameIds: string[], gamesMap: GamesMap) =>
  collect(gameIds, gamesMap, getPlayerTeamId)
export const extractPlayerCareerCompetitionIds = (gameIds: string[], gamesMap: GamesMap) =>
  collect(gameIds, gamesMap, getCompetitionKey)
export const extractPlayerCareerSeasonIds = (gameIds: string[], gamesMap: GamesMap) =>
  collect(gameIds, gamesMap, ({ seasonId }) => seasonId)

export const getMostRecentGameDate = (gameIds: string[], gamesMap: GamesMap): string | undefined =>
  collect(gameIds, gamesMap, ({ date }) => date)
    .sort()
    .at(-1)

/** A season that several records name alike is one season. */
export const getPlayerCareerSeasonGroupedByName = (
  seasonsMapping: CareerMaps['seasonsMapping'],
  seasonIds?: string[],
): SeasonGroup[] => {
  const groups = new Map<string, SeasonGroup>()
  for (const [id, { season, gameIds }] of seasonsMapping) {
    if (seasonIds && !seasonIds.includes(id)) continue
    const group = groups.get(season.seasonName) ?? { gameIds: [], seasonIds: [] }
    groups.set(season.seasonName, group)
    group.gameIds.push(...gameIds)
    group.seasonIds.push(id)
  }
  return [...groups.values()]
}

const keep = (gameIds: string[], others: string[] | undefined) => {
  const wanted = new Set(others)
  return gameIds.filter((id) => wanted.has(id))
}

const sortByLastGame = (nodes: CareerNode[]) =>
  [...nodes].sort((one, other) => {
    const [date, otherDate] = [one.lastGameDate ?? '', other.lastGameDate ?? '']
    return date > otherDate ? -1 : Number(date < otherDate)
  })

const buildTrees = ({ gamesMap, seasonsMapping, teamsMapping, competitionsMapping }: CareerMaps) => {
  const createNode = (type: CareerContext, id: string, gameIds: string[], children?: CareerNode[]): CareerNode => ({
    type,
    id,
    stats: computeGameCareerStatistics(gameIds, gamesMap),
    gameIds,
    children,
    lastGameDate: getMostRecentGameDate(gameIds, gamesMap),
  })

  const listCompetitions = (gameIds: string[]) =>
    sortByLastGame(
      extractPlayerCareerCompetitionIds(gameIds, gamesMap).map((id) =>
        createNode(CareerContext.Competition, id, keep(gameIds, competitionsMapping.get(id)?.gameIds)),
      ),
    )
  const listTeams = (gameIds: string[], listChildren?: (gameIds: string[]) => CareerNode[]) =>
    sortByLastGame(
      extractPlayerCareerTeamIds(gameIds, gamesMap).map((id) => {
        const ofTeam = keep(gameIds, teamsMapping.get(id)?.gameIds)
        return createNode(CareerContext.Team, id, ofTeam, listChildren?.(ofTeam))
      }),
    )

  const getEnd = ({ id }: CareerNode) => Date.parse(seasonsMapping.get(id)?.season.endDate ?? '') || 0
  const listSeasons = (groups: SeasonGroup[], listChildren: (gameIds: string[]) => CareerNode[], within?: string[]) =>
    groups
      .map(({ gameIds, seasonIds: [firstId] }) => {
        const shown = within ? keep(within, gameIds) : gameIds
        return createNode(CareerContext.Season, firstId, shown, listChildren(shown))
      })
      .filter(({ gameIds }) => gameIds.length > 0)
      .sort((one, other) => getEnd(other) - getEnd(one))
  const listSeasonsWithin = (gameIds: string[], listChildren: (gameIds: string[]) => CareerNode[]) => {
    const groups = getPlayerCareerSeasonGroupedByName(seasonsMapping, extractPlayerCareerSeasonIds(gameIds, gamesMap))
    return listSeasons(groups, listChildren, gameIds)
  }

  return {
    [CareerContext.Season]: () =>
      listSeasons(getPlayerCareerSeasonGroupedByName(seasonsMapping), (gameIds) =>
        listTeams(gameIds, listCompetitions),
      ),
    [CareerContext.Team]: () =>
      sortByLastGame(
        [...teamsMapping].map(([id, { gameIds }]) =>
          createNode(CareerContext.Team, id, gameIds, listSeasonsWithin(gameIds, listCompetitions)),
        ),
      ),
    [CareerContext.Competition]: () =>
      sortByLastGame(
        [...competitionsMapping].map(([id, { gameIds }]) =>
          createNode(CareerContext.Competition, id, gameIds, listSeasonsWithin(gameIds, listTeams)),
        ),
      ),
  }
}

/** The career as a tree that begins with seasons, teams or competitions. */
export const getPlayerCareerAggregation = (maps: CareerMaps | null, careerContext: string): CareerNode[] => {
  if (!maps) return []
  const trees = buildTrees(maps)
  return Object.hasOwn(trees, careerContext) ? trees[careerContext as CareerContext]() : []
}
