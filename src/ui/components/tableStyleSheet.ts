/*
 * Gives the look of a table's cells and text for one theme and one set of sizes, and the overrides
 * that drop a border at the table's edge. Missing sizes fall back on the constants of the layout
 * code, so drawing and arithmetic start from the same numbers.
 */
import { StyleSheet } from 'react-native'
import { getContrastColor } from '#/ui/theme/colors'
import { kvColor } from '#/ui/theme/kvColor'
import { DEFAULT_TABLE_CELL_HEIGHT, DEFAULT_TABLE_CELL_WIDTH, MAX_TABLE_CELL_WIDTH } from './tableLayout'

const defaultFontSize = 14

/**
 * A width or height of 0 is kept, while a font size of 0 becomes 14. A `cellWidth` of 260 is still
 * drawn at 200, unless a later style lifts `maxWidth`.
 */
export const tableStyleSheet = (isDark: boolean, cellWidth?: number, cellHeight?: number, fontSize?: number) => {
  const accentColor = isDark ? '#1c2025' : '#eceff1'
  return StyleSheet.create({
    cell: {
      justifyContent: 'center',
      width: cellWidth ?? DEFAULT_TABLE_CELL_WIDTH,
      maxWidth: MAX_TABLE_CELL_WIDTH,
      height: cellHeight ?? DEFAULT_TABLE_CELL_HEIGHT,
      borderWidth: StyleSheet.hairlineWidth,
      borderTopWidth: 0,
      borderColor: isDark ? '#000' : kvColor.grey.darker,
    },
    accentCell: { backgroundColor: accentColor },
    accentTxt: { fontWeight: 'bold', color: getContrastColor(accentColor) },
    txt: { fontSize: fontSize || defaultFontSize },
  })
}

export type TableStyles = ReturnType<typeof tableStyleSheet>

export const computeLastColumnStyle = (isLast: boolean) => (isLast ? styles.lastColumn : null)
export const computeLastRowStyle = (isLast: boolean) => (isLast ? styles.lastRow : null)

const styles = StyleSheet.create({
  lastColumn: { borderRightWidth: 0 },
  lastRow: { borderBottomWidth: 0 },
})
