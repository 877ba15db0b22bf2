import { PITCH_FOOTBALL_POSITIONS } from '#/club/pitch/positionGrids'
import { SportId } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

type Percent = `${number}%`
type Size = { width: Percent; height: Percent }
export type PitchPlace = {
  positionId: string
  left: Percent
  top: Percent
  /** Where it differs from that of the pitch. */
  offsetRange?: Size
}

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

export const getPitchDimensionBySport = (sportId: string | null) =>
  sportId === SportId.Football ? FootballDimensions : null

export const getPlayerPositionsBySport = (sportId: string | null): PitchPlace[] =>
  sportId === SportId.Football ? FOOTBALL_POSITIONS : []

/** The places of a formation, whose positions are given by their ids. */
export const getLineupPlayerPosition = (positionsById: Maybe<object>, sportId: string | null): PitchPlace[] =>
  getPlayerPositionsBySport(sportId).filter(({ positionId }) => positionsById && positionId in positionsById)

export const getStylePitchPosition = ({ left, top, offsetRange }: PitchPlace, dimensions: { offsetRange: Size }) => ({
  left,
  top,
  ...(offsetRange ?? dimensions.offsetRange),
})
