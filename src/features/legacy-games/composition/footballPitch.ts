import { PITCH_FOOTBALL_POSITIONS } from '#/club/pitch/positionGrids'
import { SportId } from '#/model/enums'

type Percent = `${number}%`
export type PitchPlace = { positionId: string; left: Percent; top: Percent }

/** Shares of the pitch: what stays free along its edges, and within that the size of a spot. */
export const FootballDimensions = {
  margins: { top: '4.5%', right: '5.7%', bottom: '4.5%', left: '5.7%' },
  offsetRange: { width: '20%', height: '15%' },
} as const

/** From the attack to the own goal, which is at the bottom. */
const lineTops = [5, 20, 35, 50, 65, 83]
const columnWidth = 20

export const FOOTBALL_POSITIONS: PitchPlace[] = PITCH_FOOTBALL_POSITIONS.map(({ positionId, line, column }) => ({
  positionId,
  left: `${column * columnWidth}%`,
  top: `${lineTops[line]}%`,
}))

export const getPlayerPositionsBySport = (sportId: string | null): PitchPlace[] =>
  sportId === SportId.Football ? FOOTBALL_POSITIONS : []
