/*
 * Turns the table size chosen in the filters into cell widths and a font size, looked up in one
 * table.
 */
import type { TableSize } from './answersFilters'

const sizes = {
  sm: { cellWidth: 100, userCellWidth: 100, fontSize: 10 },
  md: { cellWidth: 150, userCellWidth: 120, fontSize: 12 },
  lg: { cellWidth: 200, userCellWidth: 140, fontSize: 14 },
}

/** A stored size may be one of a later version. */
const getSizes = (size: TableSize) => sizes[size] ?? sizes.lg

/**
 * For example, 'md' gives 150, while a name not in the table gives 200.
 */
export const computeCellWidth = (size: TableSize) => getSizes(size).cellWidth
export const computeUserCellWidth = (size: TableSize) => getSizes(size).userCellWidth
export const computeFontSize = (size: TableSize) => getSizes(size).fontSize
