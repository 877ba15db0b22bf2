/*
 * Draws the parts of a table: header row, body rows and the cells of the fixed column. The two row
 * components cut the window `shown` out of the columns and pad the row by `startOffset`, so what
 * they draw stands where it would with all columns present. A cell first takes what its column
 * draws by itself and falls back to a `Typography`. Nothing here keeps state; widths arrive
 * through the `style` of a column.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { Typography } from './Typography'
import type { TableColumn } from './tableLayout'
import { computeLastRowStyle, type TableStyles } from './tableStyleSheet'

type CellProps<Row> = {
  column: TableColumn<Row>
  styles: TableStyles
  /** What all cells of the column share. */
  style?: StyleProp<ViewStyle>
}

type HeaderCellProps<Row> = CellProps<Row> & { isCentred?: boolean }

export const TableHeaderCell = <Row,>({ column, styles, style, isCentred }: HeaderCellProps<Row>) => (
  <View style={[styles.cell, styles.accentCell, style]}>
    {column.header ?? (
      <Typography
        numberOfLines={2}
        textAlign={isCentred ? 'center' : undefined}
        style={[cellStyles.text, styles.accentTxt, styles.txt]}
      >
        {column.headerTitle}
      </Typography>
    )}
  </View>
)

type RowCellProps<Row> = CellProps<Row> & { row: Row; index: number; isLastRow: boolean }

/**
 * The fallbacks use `??`, so only null or undefined moves on: a value of 0 is shown as 0, and a
 * missing one as "-". `rowStyleFunc` comes last in the list and wins over the column's style.
 */
const TableCell = <Row,>({ column, row, index, isLastRow, styles, style }: RowCellProps<Row>) => (
  <View style={[styles.cell, computeLastRowStyle(isLastRow), style, column.rowStyleFunc?.(row, index)]}>
    {column.cell?.(row, index) ?? (
      <Typography textAlign="center" style={[cellStyles.text, styles.txt]}>
        {column.getValue?.(row) ?? '-'}
      </Typography>
    )}
  </View>
)

/**
 * Falls back like `TableCell`, but in the accent colours and with at most two lines.
 */
export const TableStickyCell = <Row,>({ column, row, index, isLastRow, styles, style }: RowCellProps<Row>) => (
  <View
    style={[styles.cell, styles.accentCell, computeLastRowStyle(isLastRow), style, column.rowStyleFunc?.(row, index)]}
  >
    {column.cell?.(row, index) ?? (
      <Typography numberOfLines={2} textAlign="left" style={[cellStyles.text, styles.accentTxt, styles.txt]}>
        {column.getValue?.(row) ?? '-'}
      </Typography>
    )}
  </View>
)

type HeaderRowProps<Row> = {
  columns: TableColumn<Row>[]
  columnStyles: StyleProp<ViewStyle>[]
  /** The columns to draw; the others are out of sight. */
  shown: { first: number; end: number }
  /** Where the first of them begins. */
  startOffset: number
  styles: TableStyles
}

export const TableHeaderRow = <Row,>({ columns, columnStyles, shown, startOffset, styles }: HeaderRowProps<Row>) => (
  <View style={[cellStyles.row, { paddingLeft: startOffset }]}>
    {columns.slice(shown.first, shown.end).map((column, index) => {
      // Styles are kept by place among all columns, not among those drawn: with `first` 3, the
      // cell at index 0 takes style 3. The same number as key keeps a cell mounted while the
      // window moves.
      const position = shown.first + index
      return <TableHeaderCell key={position} column={column} styles={styles} style={columnStyles[position]} isCentred />
    })}
  </View>
)

type RowProps<Row> = HeaderRowProps<Row> & { row: Row; index: number; isLastRow: boolean }

export const TableRow = <Row,>({
  columns,
  columnStyles,
  shown,
  startOffset,
  styles,
  row,
  index,
  isLastRow,
}: RowProps<Row>) => (
  <View style={[cellStyles.row, { paddingLeft: startOffset }]}>
    {columns.slice(shown.first, shown.end).map((column, offset) => {
      const position = shown.first + offset
      return (
        <TableCell
          key={position}
          column={column}
          row={row}
          index={index}
          isLastRow={isLastRow}
          styles={styles}
          style={columnStyles[position]}
        />
      )
    })}
  </View>
)

const cellStyles = StyleSheet.create({
  row: { flexDirection: 'row' },
  text: { marginHorizontal: THEME_SPACING },
})
