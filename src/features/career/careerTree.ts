/*
 * Builds a career tree three levels deep from the maps of a career, with seasons, teams or
 * competitions at the top. Game ids drive it: a node hands its own ids to the level below, which
 * finds the values those games name and keeps the ids that both sides share. A child therefore
 * counts no game that its parent lacks, and each node computes its totals afresh from its ids
 * instead of adding up its children. Teams and competitions are ordered by their latest game,
 * seasons by their end date.
 */
import { compareTexts } from '#/model/compareTexts'
import {
  type CareerMaps,
  type CareerStatistics,
  computeGameCareerStatistics,
  type GamesMap,
  getPlayerTeamId,
} from './careerMaps'
import { type CareerGame, getCompetitionKey } from './careerRecords'

/**
 * The constant and the type share a name, so callers can use it both as a value and as a type.
 */
export const CareerContext = { Season: 'season', Team: 'team', Competition: 'competition' } as const
export type CareerContext = (typeof CareerContext)[keyof typeof CareerContext]

/** A player's totals in one season, team or competition, and within it in others. */
export type CareerNode = {
  type: CareerContext
  /**
   * For a season this is the id of the first record in its group, not of each record that bears
   * the name.
   */
  id: string
  stats: CareerStatistics
  gameIds: string[]
  /** None below the last level. */
  children?: CareerNode[]
  /**
   * Undefined when none of the games has a date.
   */
  lastGameDate?: string
}

type SeasonGroup = { gameIds: string[]; seasonIds: string[] }

/**
 * Unknown game ids and empty values become an empty array, which flatMap drops. The Set then
 * removes duplicates and keeps the order of first appearance.
 */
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

/**
 * Dates are compared as text, so the last one is the latest only while they share a sortable form
 * such as ISO strings in one zone.
 */
export const getMostRecentGameDate = (gameIds: string[], gamesMap: GamesMap): string | undefined =>
  collect(gameIds, gamesMap, ({ date }) => date)
    .sort()
    .at(-1)

/** A season that several records name alike is one season. */
export const getPlayerCareerSeasonGroupedByName = (
  seasonsMapping: CareerMaps['seasonsMapping'],
  seasonIds?: string[],
): SeasonGroup[] => {
  // Records "s1" with games 1 and 2 and "s2" with game 3, both named "2023/24", become one group
  // with games 1, 2, 3 and seasons s1, s2.
  const groups = new Map<string, SeasonGroup>()
  for (const [id, { season, gameIds }] of seasonsMapping) {
    // Leaving the ids out takes every season, but an empty list takes none, because an empty array
    // is truthy.
    if (seasonIds && !seasonIds.includes(id)) continue
    const group = groups.get(season.seasonName) ?? { gameIds: [], seasonIds: [] }
    groups.set(season.seasonName, group)
    group.gameIds.push(...gameIds)
    group.seasonIds.push(id)
  }
  return [...groups.values()]
}

/**
 * Keeps the order of the first list. With undefined the set is empty and nothing remains.
 */
const keep = (gameIds: string[], others: string[] | undefined) => {
  const wanted = new Set(others)
  return gameIds.filter((id) => wanted.has(id))
}

/**
 * Sorts a copy, with the arguments swapped so that the latest comes first.
 */
const sortByLastGame = (nodes: CareerNode[]) =>
  [...nodes].sort((one, other) => compareTexts(other.lastGameDate, one.lastGameDate))

export const generatePlayerCareerAggregationObject = (
  type: CareerContext,
  id: string,
  gameIds: string[],
  gamesMap: GamesMap,
  children?: CareerNode[],
): CareerNode => ({
  type,
  id,
  stats: computeGameCareerStatistics(gameIds, gamesMap),
  gameIds,
  children,
  lastGameDate: getMostRecentGameDate(gameIds, gamesMap),
})

/** The nodes of one level for some games. */
type ListNodes = (gameIds: string[], maps: CareerMaps) => CareerNode[]

const listCompetitions: ListNodes = (gameIds, { gamesMap, competitionsMapping }) =>
  sortByLastGame(
    extractPlayerCareerCompetitionIds(gameIds, gamesMap).map((id) => {
      const ofCompetition = keep(gameIds, competitionsMapping.get(id)?.gameIds)
      return generatePlayerCareerAggregationObject(CareerContext.Competition, id, ofCompetition, gamesMap)
    }),
  )

const listTeams = (gameIds: string[], maps: CareerMaps, listChildren?: ListNodes) =>
  sortByLastGame(
    extractPlayerCareerTeamIds(gameIds, maps.gamesMap).map((id) => {
      const ofTeam = keep(gameIds, maps.teamsMapping.get(id)?.gameIds)
      const children = listChildren?.(ofTeam, maps)
      return generatePlayerCareerAggregationObject(CareerContext.Team, id, ofTeam, maps.gamesMap, children)
    }),
  )

const listSeasons = (groups: SeasonGroup[], maps: CareerMaps, listChildren: ListNodes, within?: string[]) => {
  // A missing or unreadable end date parses to NaN and counts as 0, which puts the season behind
  // those that ended after 1970.
  const getEnd = ({ id }: CareerNode) => Date.parse(maps.seasonsMapping.get(id)?.season.endDate ?? '') || 0
  // Seasons left without a game by the narrowing to the parent's games are dropped here.
  return groups
    .map(({ gameIds, seasonIds: [firstId] }) => {
      const shown = within ? keep(within, gameIds) : gameIds
      const children = listChildren(shown, maps)
      return generatePlayerCareerAggregationObject(CareerContext.Season, firstId, shown, maps.gamesMap, children)
    })
    .filter(({ gameIds }) => gameIds.length > 0)
    .sort((one, other) => getEnd(other) - getEnd(one))
}

/**
 * The groups carry the full game lists of their seasons, so the ids go along once more to narrow
 * them. For a team with games 1 and 2 in a season with 1, 2 and 5, the node holds 1 and 2.
 */
const listSeasonsWithin = (gameIds: string[], maps: CareerMaps, listChildren: ListNodes) => {
  const seasonIds = extractPlayerCareerSeasonIds(gameIds, maps.gamesMap)
  const groups = getPlayerCareerSeasonGroupedByName(maps.seasonsMapping, seasonIds)
  return listSeasons(groups, maps, listChildren, gameIds)
}

export const getPlayerCareerAggregationBySeason = (maps: CareerMaps): CareerNode[] =>
  listSeasons(getPlayerCareerSeasonGroupedByName(maps.seasonsMapping), maps, (gameIds) =>
    listTeams(gameIds, maps, listCompetitions),
  )

export const getPlayerCareerAggregationByClub = (maps: CareerMaps): CareerNode[] =>
  sortByLastGame(
    [...maps.teamsMapping].map(([id, { gameIds }]) => {
      const seasons = listSeasonsWithin(gameIds, maps, listCompetitions)
      return generatePlayerCareerAggregationObject(CareerContext.Team, id, gameIds, maps.gamesMap, seasons)
    }),
  )

export const getPlayerCareerAggregationByCompetition = (maps: CareerMaps): CareerNode[] =>
  sortByLastGame(
    [...maps.competitionsMapping].map(([id, { gameIds }]) => {
      // No child lister is passed on, so teams are the last level here and have no children.
      const seasons = listSeasonsWithin(gameIds, maps, (ofSeason) => listTeams(ofSeason, maps))
      return generatePlayerCareerAggregationObject(CareerContext.Competition, id, gameIds, maps.gamesMap, seasons)
    }),
  )

/** The career as a tree that begins with seasons, teams or competitions. */
export const getPlayerCareerAggregation = (maps: CareerMaps | null, careerContext: string): CareerNode[] => {
  if (!maps) return []
  switch (careerContext) {
    case CareerContext.Season:
      return getPlayerCareerAggregationBySeason(maps)
    case CareerContext.Team:
      return getPlayerCareerAggregationByClub(maps)
    case CareerContext.Competition:
      return getPlayerCareerAggregationByCompetition(maps)
    // The context arrives as a plain string, so an unknown one gives an empty tree.
    default:
      return []
  }
}
