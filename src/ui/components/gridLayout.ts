import { type Breakpoint, breakpointsFromWidest } from './useBreakpoint'

/** Columns per breakpoint; false hides the item. */
export type GridSizes = Partial<Record<Breakpoint, number | false>>

export const defaultColumns = 12

/** The size given for the breakpoint or for the next smaller one; 0 for a hidden item. */
export const getItemSize = (breakpoint: Breakpoint, sizes?: GridSizes): number => {
  const smallerOnes = breakpointsFromWidest.slice(breakpointsFromWidest.indexOf(breakpoint))
  const given = smallerOnes.map((name) => sizes?.[name]).find((size) => size !== undefined && size !== null)
  return given === undefined ? defaultColumns : given || 0
}

export type GridPosition = { line: number; isFirst: boolean; isLast: boolean }

/** Fills line after line; an item that doesn't fit begins the next one. */
export const getLineAndColItem = (sizes: number[], columns: number): GridPosition[] => {
  let line = 0
  let used = 0
  return sizes.map((size) => {
    if (used + size > columns && used > 0) {
      line += 1
      used = 0
    }
    const isFirst = used === 0
    used += size
    return { line, isFirst, isLast: used >= columns }
  })
}
