import { GameSide } from '#/model/enums'
import type { PitchCell, PositionLineColMap } from './positionGrids'

/** The least height of a spot, and what the vertical part of an offset is a share of. */
export const PLAYER_SPOT_MIN_HEIGHT = 50

const jerseyShare = 0.6
/** Under each picture. */
export const nameTagRoom = 20

/** Nothing is drawn at 0, which holds until the pitch is measured. */
export const getJerseySize = (cellWidth: number) => Math.max(Math.floor(cellWidth * jerseyShare), 0)

const countTo = (highest: number) => (Number.isFinite(highest) ? highest + 1 : 0)
const highestKey = (record: object) => Math.max(...Object.keys(record).map(Number))

const countUp = (count: number) => Array.from({ length: count }, (_, index) => index)
const countDown = (count: number) => countUp(count).reverse()

/** The cells as they stand on the screen, row by row; holes are undefined. The away half is the home half turned round. */
export const getCellRows = (
  positions: PositionLineColMap,
  side: GameSide,
  isHorizontal = false,
): (PitchCell | undefined)[][] => {
  const isHome = side === GameSide.Home
  const lineCount = countTo(highestKey(positions))
  const columnCount = countTo(Math.max(...Object.values(positions).map((line) => highestKey(line ?? {}))))
  const lines = isHome ? countDown(lineCount) : countUp(lineCount)
  const columns = isHome === isHorizontal ? countUp(columnCount) : countDown(columnCount)
  return isHorizontal
    ? columns.map((column) => lines.map((line) => positions[line]?.[column]))
    : lines.map((line) => columns.map((column) => positions[line]?.[column]))
}

type Offset = { offsetX?: number | null; offsetY?: number | null }

/** Offsets are percentages for a team that attacks up the screen. */
export const getSpotShift = (
  { offsetX, offsetY }: Offset,
  side: GameSide,
  isHorizontal: boolean,
  cellWidth: number,
): { x: number; y: number } => {
  const right = (offsetX || 0) / 100
  const back = (offsetY || 0) / 100
  const direction = side === GameSide.Home ? -1 : 1
  const across = Math.max(cellWidth, 0) * direction
  const down = PLAYER_SPOT_MIN_HEIGHT * direction
  return isHorizontal ? { x: back * across, y: -right * down } : { x: right * across, y: back * down }
}
