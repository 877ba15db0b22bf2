/*
 * Derives play times from the lineup and the actions: each starter is credited with the whole
 * game, then red cards and substitutions move the remaining time.
 */
import { getUserId, listPlayers } from '#/club/games/teamSheets'
import { GamePeriodType, PlayerCompositionStatus } from '#/model/enums'
import type { GameCopy } from './demo/games'

/** How long each player was on the pitch of a game that is over, by user id, in seconds. */
export const computePlayTimes = ({ game, actions }: GameCopy, now: Date): Record<string, number> => {
  // Until the game has ended there are no times at all, not even zeros.
  if ((game.event.endDate ?? '') > now.toISOString()) return {}
  const length = game.info.periods?.find(({ type }) => type === GamePeriodType.Full)?.generic.duration ?? 0
  const times = Object.fromEntries(
    listPlayers(game.teams)
      .filter(({ status }) => status === PlayerCompositionStatus.Starter)
      .map((player) => [getUserId(player), length]),
  )
  for (const { type, timeInSec, userId, children } of actions) {
    // A substitution at 3600 of 5400 seconds leaves 1800: the player going off, named by the first
    // child, drops to 3600 and the one coming on gets 1800. The floor of zero covers actions later
    // than the regular length.
    const left = Math.max(0, length - (timeInSec ?? 0))
    const leaving = type === 'red_card' ? userId : type === 'substitution' && children?.[0]?.userId
    if (leaving && leaving in times) times[leaving] -= left
    if (type === 'substitution' && userId) times[userId] = (times[userId] ?? 0) + left
  }
  return times
}
