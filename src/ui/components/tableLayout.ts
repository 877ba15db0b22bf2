import type { ReactElement, ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

export const DEFAULT_TABLE_CELL_WIDTH = 200
export const MAX_TABLE_CELL_WIDTH = 200
export const DEFAULT_TABLE_CELL_HEIGHT = 45

/** `index` is the row's position in the table's data. */
export type TableColumn<Row> = {
  /** Wins over `headerTitle`. */
  header?: ReactElement | null
  headerTitle?: string | null
  /** Nothing for a cell with the text of `getValue`. */
  cell?: (row: Row, index: number) => ReactNode
  getValue?: (row: Row) => string | number | null | undefined
  width?: number
  /** For the header and the cells of a column that scrolls. Lifts the greatest width with `maxWidth`. */
  style?: StyleProp<ViewStyle>
  rowStyleFunc?: (row: Row, index: number) => StyleProp<ViewStyle>
}

type Sized = Pick<TableColumn<never>, 'width' | 'style'>

const leastHalfWindow = 100

/** Two columns share a narrow window. */
export const computeCellWidth = (windowWidth?: number | null, preferredWidth = DEFAULT_TABLE_CELL_WIDTH) => {
  const half = Math.round((windowWidth || 0) / 2)
  return half > leastHalfWindow && half < preferredWidth ? half : preferredWidth
}

export const computeTableWidth = (columns: Sized[], cellWidth: number) =>
  columns.reduce((total, { width }) => total + (width ?? cellWidth), 0)

const toNumber = (length: unknown, otherwise: number) => (typeof length === 'number' ? length : otherwise)

/** The width at which a scrolling column is drawn. */
export const getColumnWidth = ({ width, style }: Sized, cellWidth: number) => {
  const given = StyleSheet.flatten([{ width: width ?? cellWidth, maxWidth: MAX_TABLE_CELL_WIDTH }, style])
  const capped = Math.min(toNumber(given.width, cellWidth), toNumber(given.maxWidth, Number.POSITIVE_INFINITY))
  return Math.max(capped, toNumber(given.minWidth, 0))
}

/** Where each column starts, and last where the row ends. */
export const getColumnOffsets = (widths: number[]) => {
  const offsets = [0]
  for (const width of widths) offsets.push(offsets[offsets.length - 1] + width)
  return offsets
}

/** The columns that show between two horizontal positions: from `first` up to, not including, `end`. */
export const findColumnsBetween = (offsets: number[], from: number, to: number) => {
  const lastColumn = offsets.length - 2
  const first = Math.min(
    offsets.findLastIndex((offset) => offset <= Math.max(from, 0)),
    lastColumn,
  )
  const end = offsets.findIndex((offset) => offset >= to)
  return { first, end: end > first ? end : lastColumn + 1 }
}
