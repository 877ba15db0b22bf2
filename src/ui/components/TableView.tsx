import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'
import { Card } from './Card'
import { ScrollView, type ScrollViewRef } from './ScrollView'
import { TableCell, TableHeaderCell, TableStickyCell } from './TableCells'
import {
  DEFAULT_TABLE_CELL_WIDTH,
  findColumnsBetween,
  getColumnOffsets,
  getColumnWidth,
  type TableColumn,
} from './tableLayout'
import { computeLastColumnStyle, tableStyleSheet } from './tableStyleSheet'
import { VirtualList, type VirtualListProps, type VirtualListRef } from './VirtualList'

export type TableViewProps<Row> = {
  stickyColumn?: TableColumn<Row> | null
  /** Those that scroll. */
  columns: TableColumn<Row>[]
  data: Row[]
  cellWidth: number
  cellHeight: number
  tableWidth: number
  fontSize?: number
  onTableTouchStart?: (isTouched: boolean) => void
  initialNumberToRender: number
  haveGutterBottom?: boolean
}

const scrollInterval = 16

const fixWidth = (width: number) => ({ width, minWidth: width, maxWidth: width })

export const TableView = <Row,>({
  stickyColumn,
  columns,
  data,
  cellWidth,
  cellHeight,
  tableWidth,
  fontSize,
  onTableTouchStart,
  initialNumberToRender,
  haveGutterBottom,
}: TableViewProps<Row>) => {
  const { isDark } = useTheme()
  const stickyList = useRef<VirtualListRef<Row>>(null)
  const rowsList = useRef<VirtualListRef<Row>>(null)
  const sideways = useRef<ScrollViewRef>(null)

  useEffect(() => {
    if (columns.length > 0) sideways.current?.scrollTo({ x: 0, animated: false })
  }, [columns.length])
  useEffect(() => {
    if (data.length > 0) rowsList.current?.scrollToOffset({ offset: 0, animated: false })
  }, [data.length])

  const tableStyles = tableStyleSheet(isDark, cellWidth, cellHeight, fontSize)
  const widths = columns.map((column) => getColumnWidth(column, cellWidth))
  const offsets = getColumnOffsets(widths)
  const columnStyles = columns.map(({ style }, position) => [
    computeLastColumnStyle(position === columns.length - 1),
    style,
    fixWidth(widths[position]),
  ])
  const { shown, showColumnsAt } = useShownColumns(offsets)

  const renderCells = (drawCell: (column: TableColumn<Row>, position: number) => ReactNode) => (
    <View style={[styles.row, { paddingLeft: offsets[shown.first] }]}>
      {columns.slice(shown.first, shown.end).map((column, position) => drawCell(column, shown.first + position))}
    </View>
  )

  const listProps = {
    data,
    bounces: false,
    stickyHeaderIndices: [0],
    initialNumToRender: initialNumberToRender,
    windowSize: 5,
    getItemLayout: (_: unknown, index: number) => ({ length: cellHeight, offset: cellHeight * index, index }),
    contentContainerStyle: haveGutterBottom && styles.gutter,
  } satisfies Partial<VirtualListProps<Row>>

  const stickyWidth = fixWidth(stickyColumn?.width ?? DEFAULT_TABLE_CELL_WIDTH)
  const stickyStyle = [styles.stickyCell, stickyWidth]

  return (
    <Card disabledPadding style={[styles.table, { maxWidth: tableWidth || undefined }]}>
      {stickyColumn && (
        <VirtualList
          {...listProps}
          ref={stickyList}
          scrollEnabled={false}
          showsVerticalScrollIndicator={false}
          style={[styles.stickyColumn, stickyWidth]}
          keyExtractor={(_, index) => `sticky-col-${index}`}
          ListHeaderComponent={<TableHeaderCell column={stickyColumn} styles={tableStyles} style={stickyStyle} />}
          renderItem={({ item, index }) => (
            <TableStickyCell
              column={stickyColumn}
              row={item}
              index={index}
              isLastRow={index === data.length - 1}
              styles={tableStyles}
              style={stickyStyle}
            />
          )}
        />
      )}
      {columns.length > 0 && (
        <ScrollView
          ref={sideways}
          horizontal
          bounces={false}
          scrollEventThrottle={scrollInterval}
          onScroll={({ nativeEvent }) => showColumnsAt(nativeEvent.contentOffset.x)}
          onTouchStart={() => onTableTouchStart?.(true)}
        >
          <VirtualList
            {...listProps}
            ref={rowsList}
            style={{ width: offsets[columns.length] }}
            scrollEventThrottle={scrollInterval}
            onScroll={({ nativeEvent }) =>
              stickyList.current?.scrollToOffset({ offset: nativeEvent.contentOffset.y, animated: false })
            }
            keyExtractor={(_, index) => `col-${index}`}
            ListHeaderComponent={renderCells((column, position) => (
              <TableHeaderCell
                key={position}
                column={column}
                styles={tableStyles}
                style={columnStyles[position]}
                isCentred
              />
            ))}
            renderItem={({ item, index }) =>
              renderCells((column, position) => (
                <TableCell
                  key={position}
                  column={column}
                  row={item}
                  index={index}
                  isLastRow={index === data.length - 1}
                  styles={tableStyles}
                  style={columnStyles[position]}
                />
              ))
            }
          />
        </ScrollView>
      )}
    </Card>
  )
}

/** Rows of many columns draw only those within a window's width of what is on screen. */
const useShownColumns = (offsets: number[]) => {
  const { width } = useWindowDimensions()
  const [offset, setOffset] = useState(0)
  const shown = findColumnsBetween(offsets, offset - width, offset + 2 * width)
  return {
    shown,
    showColumnsAt: (newOffset: number) => {
      const next = findColumnsBetween(offsets, newOffset - width, newOffset + 2 * width)
      if (next.first !== shown.first || next.end !== shown.end) setOffset(newOffset)
    },
  }
}

const styles = StyleSheet.create({
  // A table higher than its place scrolls inside it.
  table: { flexDirection: 'row', flexShrink: 1, margin: 5 },
  stickyColumn: { flexGrow: 0, flexShrink: 0 },
  stickyCell: { borderLeftWidth: 0 },
  row: { flexDirection: 'row' },
  gutter: { paddingBottom: 40 },
})
