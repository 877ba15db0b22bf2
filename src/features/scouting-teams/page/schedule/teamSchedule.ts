/*
 * Holds the rules of the team schedule as pure functions: which competitions can be chosen, which
 * games pass the filters, in what order, and where the list opens. Stored filters are first fitted
 * to the team, then applied to its games, and the scroll position is computed from the filtered
 * and sorted result. The competition of a game is derived in one place, so the choices offered and
 * the filter use the same ids.
 */
import { isValidNumber } from '#/api/helpers/conversions'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import {
  type GenericCompetitionLight,
  transformCompetitionToGenericCompetitionLight,
} from '#/club/games/gameSearchRecords'
import { compareTexts } from '#/model/compareTexts'
import { GameContext, GameSide } from '#/model/enums'

/**
 * Value and type share a name, so the keys can be used like those of an enum while plain strings
 * such as 'played' fit as well.
 */
export const ScoutingFixturePlayedOption = { All: 'all', Played: 'played', Not_played: 'not_played' } as const
export type ScoutingFixturePlayedOption = (typeof ScoutingFixturePlayedOption)[keyof typeof ScoutingFixturePlayedOption]

export const ScoutingFixtureResult = { All: 'all', Win: 'win', Loss: 'loss', Draw: 'draw' } as const
export type ScoutingFixtureResult = (typeof ScoutingFixtureResult)[keyof typeof ScoutingFixtureResult]

export type TeamCalendarFilters = {
  onlyOfficial: boolean
  playedOptions: ScoutingFixturePlayedOption
  side: GameSide | 'all'
  /** Empty for all; a game without competition is found by its competition type. */
  competitionIds: string[]
  result: ScoutingFixtureResult
}

export type SortDirection = 'asc' | 'desc'

/**
 * Also the measure for the filter dot: whatever differs from these values counts as a filter in
 * use.
 */
export const defaultCalendarFilters: TeamCalendarFilters = {
  onlyOfficial: false,
  playedOptions: 'all',
  side: 'all',
  competitionIds: [],
  result: 'all',
}

const getCompetition = ({ competition, competitionType }: GameSearchItem) =>
  transformCompetitionToGenericCompetitionLight(competition, competitionType)

/** The competitions of the games, each once. */
export const reduceAllGamesCompetitions = (games: GameSearchItem[]): GenericCompetitionLight[] => {
  // A map keeps the order of insertion, so the competitions appear in the order of their first
  // game.
  const competitions = new Map<string, GenericCompetitionLight>()
  for (const game of games) {
    const competition = getCompetition(game)
    if (competition && !competitions.has(competition.id)) competitions.set(competition.id, competition)
  }
  return [...competitions.values()]
}

/** The user's filters serve every team, so some may not fit this one. */
export const validateInitialFilters = (
  stored: Partial<TeamCalendarFilters> | null | undefined,
  competitions: GenericCompetitionLight[],
  isOfficialTeam: boolean,
): TeamCalendarFilters => {
  // Stored values win over the defaults, and a missing or partial set is filled up from them.
  const filters = { ...defaultCalendarFilters, ...stored }
  // Ids without a game here are dropped: league and elsewhere become league alone. If none is
  // left, the empty list means all competitions, so the schedule isn't emptied by a choice made
  // for another team.
  return {
    ...filters,
    onlyOfficial: isOfficialTeam && filters.onlyOfficial,
    competitionIds: filters.competitionIds.filter((id) => competitions.some((competition) => competition.id === id)),
  }
}

const computeGameResult = ({ score }: GameSearchItem, side: GameSide): ScoutingFixtureResult | null => {
  // Without both scores there is no result, so the game shows only while the result filter is
  // 'all'.
  if (!isValidNumber(score?.home) || !isValidNumber(score?.away)) return null
  // Turns the score to the team's own view: 3:0 for the home side gives an away team 3 * -1 = -3,
  // a loss.
  const lead = (Number(score.home) - Number(score.away)) * (side === GameSide.Home ? 1 : -1)
  if (lead === 0) return 'draw'
  return lead > 0 ? 'win' : 'loss'
}

/** What the schedule of a team lists. */
export const filterCalendarGames = (
  teamId: string,
  games: GameSearchItem[],
  { onlyOfficial, playedOptions, side, competitionIds, result }: TeamCalendarFilters,
  sortDirection: SortDirection,
): GameSearchItem[] => {
  const isShown = (game: GameSearchItem) => {
    // Whenever the home team is another one, the game counts as away.
    const ownSide = game.home?.teamId === teamId ? GameSide.Home : GameSide.Away
    return (
      (!onlyOfficial || game.context === GameContext.Official) &&
      (playedOptions === 'all' || Boolean(game.played) === (playedOptions === 'played')) &&
      (competitionIds.length === 0 || competitionIds.includes(getCompetition(game)?.id ?? '')) &&
      (side === 'all' || side === ownSide) &&
      (result === 'all' || result === computeGameResult(game, ownSide))
    )
  }
  const direction = sortDirection === 'asc' ? 1 : -1
  // `filter` returns a new array, so sorting in place leaves the caller's games as they were.
  return games
    .filter(isShown)
    .sort((one, other) => direction * compareTexts(one.genericEvent.startDate, other.genericEvent.startDate))
}

/**
 * The order of the chosen competitions doesn't matter. Equal length plus inclusion is enough as
 * long as no id occurs twice.
 */
const areFiltersEqual = (one: TeamCalendarFilters, other: TeamCalendarFilters): boolean =>
  one.competitionIds.length === other.competitionIds.length &&
  one.competitionIds.every((id) => other.competitionIds.includes(id)) &&
  one.playedOptions === other.playedOptions &&
  one.result === other.result &&
  one.side === other.side &&
  one.onlyOfficial === other.onlyOfficial

export const shouldShowFilterDot = (filters: TeamCalendarFilters): boolean =>
  !areFiltersEqual(filters, defaultCalendarFilters)

/** Where past and future meet in the list. */
export const computeInitialScrollIndex = (games: GameSearchItem[], now = new Date()): number => {
  // Depends on the order of the list: in descending order this is the latest played game, in
  // ascending order the earliest.
  const firstPlayed = games.findIndex(({ played }) => played)
  if (firstPlayed >= 0) return firstPlayed
  // With nothing played, the first game after `now` is taken. A missing date parses to NaN, which
  // is never greater, and the -1 of no match becomes 0.
  return Math.max(
    games.findIndex(({ genericEvent }) => Date.parse(genericEvent.startDate ?? '') > now.getTime()),
    0,
  )
}
