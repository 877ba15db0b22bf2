/*
 * Decides when attendance may be asked for and where players stand on the pitch. The functions
 * keep no state: each works on the player and position lists it is given and links the two by user
 * id.
 */
import dayjs, { type ConfigType } from 'dayjs'
import type { GamePlayer, GamePlayerPosition, GameV2 } from '#/club/games/gameRecords'
import { GameContext, GameSide, PlayerCompositionStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/** From the start of the hour, players can be asked whether they come until an hour after the game. */
export const canShowAttendanceBtn = (
  game: Maybe<GameV2>,
  owningSide: Maybe<GameSide>,
  homePlayers: GamePlayer[],
  awayPlayers: GamePlayer[],
  now: ConfigType = new Date(),
): boolean => {
  if (!game || !owningSide || game.context !== GameContext.Performance || !game.event.endDate) return false
  const ownPlayers = owningSide === GameSide.Home ? homePlayers : awayPlayers
  // With an end at 16:00 the limit is 17:00. At 17:59 the hour began at 17:00, which is not after
  // the limit, so the answer is true; at 18:00 it is false.
  return ownPlayers.length > 0 && !dayjs(now).startOf('hour').isAfter(dayjs(game.event.endDate).add(1, 'hour'))
}

/** Only starters stand on the pitch. */
export const filterPitchPositions = (players: GamePlayer[], positions: GamePlayerPosition[]): GamePlayerPosition[] => {
  const starters = players.filter(({ status }) => status === PlayerCompositionStatus.Starter)
  const starterIds = new Set(starters.map(({ participant }) => participant.userInfo.id))
  return positions.filter(({ userId }) => starterIds.has(userId))
}

export const findPlayerPositionOnPitch = (
  player: Maybe<GamePlayer>,
  homePositions: GamePlayerPosition[],
  awayPositions: GamePlayerPosition[],
): string | null => {
  const userId = player?.participant.userInfo.id
  // Home positions are searched first, so they win if a user stands in both lists. No match gives
  // null.
  return [...homePositions, ...awayPositions].find((position) => position.userId === userId)?.positionId ?? null
}
