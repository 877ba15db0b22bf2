/*
 * Orders a squad by position and last name, splits it into position groups and totals player
 * statistics over competitions. Grouping starts from the sorted list, so each group keeps the name
 * order. The inputs are left unchanged.
 */
import { positionGroupOrderMap } from '#/club/games/compositionRules'
import { compareNames } from '#/model/compareTexts'
import { SportId } from '#/model/enums'
import type { PlayerStatistics, SquadPlayer } from './clubRecords'

const rankOfUnknownPosition = 1000

/** By position, then by last name. */
export const sortAccountTeamPlayers = (
  players: SquadPlayer[] | null | undefined,
  sportId?: string | null,
): SquadPlayer[] => {
  // A null or empty sport falls back to football. A sport that the map lacks leaves the ranks
  // undefined, so all players tie and last names alone decide.
  const ranks = positionGroupOrderMap[sportId || SportId.Football]
  const getRank = ({ position }: SquadPlayer) => ranks?.[position ?? ''] ?? rankOfUnknownPosition
  // The copy matters because sort works in place. Names are compared only when the rank difference
  // is 0.
  return [...(players ?? [])].sort(
    (one, other) => getRank(one) - getRank(other) || compareNames(one.lastName, other.lastName),
  )
}

export const NO_POSITION = 'OTHER'

export const groupAccountTeamPlayersByPosition = (players: SquadPlayer[]): Record<string, SquadPlayer[]> => {
  const groups: Record<string, SquadPlayer[]> = {}
  for (const player of sortAccountTeamPlayers(players)) {
    const position = player.position || NO_POSITION
    groups[position] ??= []
    groups[position].push(player)
  }
  return groups
}

const computePlayerStatisticsForCompetitions = (
  competitionIds: string[],
  statistics: SquadPlayer['statistics'],
): PlayerStatistics => {
  const totals: PlayerStatistics = {}
  for (const id of competitionIds) {
    // A competition without statistics for the player adds nothing, and a missing count is taken
    // as 0.
    for (const [name, count] of Object.entries(statistics?.[id] ?? {}))
      totals[name] = (totals[name] ?? 0) + (count ?? 0)
  }
  return totals
}

/** What each player has done in the chosen competitions, by user id. */
export const computeAccountPlayersMapStatistics = (
  players: SquadPlayer[],
  competitionIds: string[],
): Record<string, PlayerStatistics | undefined> =>
  competitionIds.length === 0
    ? {}
    : Object.fromEntries(
        players.map(({ korvelUserId, statistics }) => [
          korvelUserId,
          computePlayerStatisticsForCompetitions(competitionIds, statistics),
        ]),
      )
