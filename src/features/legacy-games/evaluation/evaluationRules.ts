/*
 * Formats the cells of an evaluation table, divides its width and orders its players. A value that
 * isValidNumber rejects is shown as a dash. The fixed column widths also feed the calculation of
 * the comment column, which takes what they leave.
 */
import { isValidNumber } from '#/api/helpers/conversions'
import type { PlayedTimes } from '#/api/services/games'
import { positionGroupOrderMap } from '#/club/games/compositionRules'
import { translate } from '#/i18n/toolkit'
import { getPositionGroupOfPosition } from '#/model/positions'
import type { LegacyLineupPlayer } from '../legacyComposition'

type Value = number | null | undefined

export const cellWidth = 100
export const playerColumnWidth = 150
const leastCommentWidth = 200

export const formatMinutes = (minutes: Value) =>
  isValidNumber(minutes) ? translate('x_minutes_short', { count: Number(minutes) }) : '-'
export const formatNumber = (value: Value) => (isValidNumber(value) ? String(value) : '-')

/** What the other columns leave of the window. */
export const computeCommentWidth = (windowWidth: number, showSequence: boolean) => {
  const usedWidth = (showSequence ? 5 : 4) * cellWidth + playerColumnWidth
  // With a window of 1000 and the sequence shown, 5 * 100 + 150 = 650 is used and 350 remains; at
  // 800 the remaining 150 is raised to 200.
  return windowWidth > 0 ? Math.max(windowWidth - usedWidth, leastCommentWidth) : leastCommentWidth
}

/** Who played longest comes first, who didn't play last; among equals the goalkeeper leads and the attack ends. */
export const sortLineupPlayersForEvaluationTable = (
  players: LegacyLineupPlayer[] | null | undefined,
  playTimes: PlayedTimes | null | undefined,
  sportId: string | null,
): LegacyLineupPlayer[] => {
  const rankOf = ({ positionId }: LegacyLineupPlayer) =>
    positionGroupOrderMap[sportId ?? '']?.[getPositionGroupOfPosition(positionId) ?? ''] ?? 1000
  // A player without an entry counts as -1 and so comes after one with 0 minutes.
  const playTimeOf = ({ playerId }: LegacyLineupPlayer) => playTimes?.[playerId] ?? -1
  // Sorting works in place, so a copy keeps the caller's array in its order.
  return [...(players ?? [])].sort((one, other) => playTimeOf(other) - playTimeOf(one) || rankOf(one) - rankOf(other))
}
