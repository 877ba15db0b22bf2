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

export const TableCell = <Row,>({ column, row, index, isLastRow, styles, style }: RowCellProps<Row>) => (
  <View style={[styles.cell, computeLastRowStyle(isLastRow), style, column.rowStyleFunc?.(row, index)]}>
    {column.cell?.(row, index) ?? (
      <Typography textAlign="center" style={[cellStyles.text, styles.txt]}>
        {column.getValue?.(row) ?? '-'}
      </Typography>
    )}
  </View>
)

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

const cellStyles = StyleSheet.create({ text: { marginHorizontal: THEME_SPACING } })
