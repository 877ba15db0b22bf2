import type { PositionPressInfo } from '#/club/pitch/positionPressInfo'
import type { TickedPlayers } from './lineupCandidates'

/** All players of a status can go at once, where there are any. */
export const gamePSVShouldHideDeleteOpt = (
  selectedPosition: PositionPressInfo | null | undefined,
  isMultiSelect: boolean,
  selectedPosPlayersMap: TickedPlayers,
): boolean => !selectedPosition?.status || !isMultiSelect || !Object.values(selectedPosPlayersMap).some(Boolean)
