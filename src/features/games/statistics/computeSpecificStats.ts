/*
 * Fits a player's statistics to his position: goalkeepers get their own ones first, players
 * elsewhere lose those, and without a position the list is returned as it came.
 */
import { SportGroup } from '#/model/positionTables'
import type { PlayerStat } from './gameStats'
import { GOALKEEPER_STAT_IDS, GOALKEEPER_STATS_ORDER, LAST_RANK } from './statisticsOrder'

const rankOf = ({ id }: PlayerStat) => GOALKEEPER_STATS_ORDER[id] ?? LAST_RANK

/** What matters for the player's position. */
export const computeSpecificStats = (stats: PlayerStat[], positionGroupId?: string | null): PlayerStat[] => {
  if (!positionGroupId) return stats
  if (positionGroupId !== SportGroup.FOOTBALL_GOALKEEPER) return stats.filter(({ id }) => !GOALKEEPER_STAT_IDS.has(id))
  // The sort is stable and works on a copy: statistics without a goalkeeper's rank tie at
  // LAST_RANK and keep their order.
  return [...stats].sort((one, other) => rankOf(one) - rankOf(other))
}
