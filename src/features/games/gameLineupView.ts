/*
 * Keeps one preference for whose lineup is shown and reads it back for a given game. The stored
 * word is 'owning' or 'all', so an own side that moves from home to away is still found.
 */
import type { GameV2, LineupViewType } from '#/club/games/gameRecords'
import { GameContext } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'

const VIEW_PREFERENCE = 'mobile.app.game.performance.view_type'

const findOwningSide = ({ owningTeam, teams }: GameV2) => {
  if (!owningTeam?.teamId) return undefined
  return (['away', 'home'] as const).find((side) => teams[side]?.team?.teamId === owningTeam.teamId)
}

/** Only the account's own games remember whose lineup is shown. */
export const getPreferredGameLineupViewType = (game: GameV2): LineupViewType => {
  if (game.context !== GameContext.Performance || userPreferences.get(VIEW_PREFERENCE) === 'all') return 'all'
  return findOwningSide(game) ?? 'all'
}

export const setPreferredGameLineupViewType = (game: GameV2 | null, viewType: LineupViewType) => {
  if (game?.context !== GameContext.Performance) return
  // Choosing the opposing side is stored as 'all' too.
  userPreferences.set(VIEW_PREFERENCE, viewType === findOwningSide(game) ? 'owning' : 'all').catch(noOp)
}
