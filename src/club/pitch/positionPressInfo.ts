import type { GamePlayer } from '#/club/games/gameRecords'
import type { GameSide, PlayerCompositionStatus } from '#/model/enums'

/** A press on a spot of the pitch, which has a position, or on a status in a list. */
export type PositionPressInfo = {
  /** Who already holds the spot. */
  player?: GamePlayer | null
  positionId?: string | null
  positionGroupId?: string | null
  side: GameSide
  status?: PlayerCompositionStatus | null
}
