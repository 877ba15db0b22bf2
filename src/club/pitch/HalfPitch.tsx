import type { ReactNode } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'
import type { LineupDefinition } from '#/club/account/AccountContext'
import type { GamePlayer } from '#/club/games/gameRecords'
import type { GameSide } from '#/model/enums'
import { getCellRows, getJerseySize, getSpotShift, nameTagRoom, PLAYER_SPOT_MIN_HEIGHT } from './pitchLayout'
import type { PositionLineColMap } from './positionGrids'

export type LineupPosition = LineupDefinition['positions'][number]
export type PlayersByPosition = Record<string, GamePlayer | undefined>

/** Draws what stands on a cell; holes of the grid have no position. */
export type RenderPosition = (
  side: GameSide,
  player: GamePlayer | undefined,
  positionId: string | undefined,
  cellWidth: number,
  isInLineup: boolean,
) => ReactNode

export type HalfPitchProps = {
  side: GameSide
  positions: PositionLineColMap
  lineupByPositionId: Record<string, LineupPosition | undefined>
  playersByPositionId: PlayersByPosition
  renderPosition: RenderPosition
  isHorizontal?: boolean
  /** The room for the cells, which is negative until the pitch is measured. */
  pitchWidth: number
  enabledOffset?: boolean
}

/** One team on its half. Only what is drawn gets a view: free cells are room beside the others. */
export const HalfPitch = ({
  side,
  positions,
  lineupByPositionId,
  playersByPositionId,
  renderPosition,
  isHorizontal = false,
  pitchWidth,
  enabledOffset,
}: HalfPitchProps) => {
  const rows = getCellRows(positions, side, isHorizontal)
  const cellCount = rows[0]?.length ?? 0
  const cellWidth = cellCount ? pitchWidth / cellCount : 0
  // All rows are equally high, so that nobody moves when a player comes or goes.
  const minHeight = Math.max(PLAYER_SPOT_MIN_HEIGHT, getJerseySize(cellWidth) + nameTagRoom)
  return (
    <View style={isHorizontal ? styles.horizontalHalf : styles.half}>
      {rows.map((cells, row) => {
        const spots = cells.flatMap((cell, column) => {
          const positionId = cell?.positionId
          const position = positionId ? lineupByPositionId[positionId] : undefined
          const player = positionId ? playersByPositionId[positionId] : undefined
          const content = renderPosition(side, player, positionId, cellWidth, Boolean(position))
          return content ? [{ column, position, content }] : []
        })
        return (
          <View key={row} style={[styles.row, { minHeight }]}>
            {spots.map(({ column, position, content }, index) => {
              const skipped = column - (spots[index - 1]?.column ?? -1) - 1
              const shift = enabledOffset && position && getSpotShift(position, side, isHorizontal, cellWidth)
              return (
                <View
                  key={column}
                  style={[
                    styles.spot,
                    { width: getShare(1, cellCount), marginLeft: getShare(skipped, cellCount) },
                    shift && { transform: [{ translateX: shift.x }, { translateY: shift.y }] },
                  ]}
                >
                  {content}
                </View>
              )
            })}
          </View>
        )
      })}
    </View>
  )
}

const getShare = (cells: number, cellCount: number): DimensionValue => `${(100 * cells) / cellCount}%`

const styles = StyleSheet.create({
  half: { flexGrow: 1 },
  // Equally wide whatever stands on it.
  horizontalHalf: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  spot: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 1 },
})
