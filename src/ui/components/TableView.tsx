/*
 * Shows a table as two vertical lists side by side: one for the fixed column and one for the rows,
 * which lies in a sideways `ScrollView`. The rows lead: each of their scroll events moves the
 * fixed list to the same height. On the web the fixed list can also scroll by itself, and then the
 * rows follow it. Sideways scrolling goes to `useShownColumns`, which picks the columns to draw.
 * Both lists take the same `listProps`, since their rows must keep equal heights to stay level.
 */
import { useEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
  useWindowDimensions,
} from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'
import { Card } from './Card'
import { ScrollView, type ScrollViewRef } from './ScrollView'
import { TableHeaderCell, TableHeaderRow, TableRow, TableStickyCell } from './TableCells'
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
  /**
   * Without it the fixed list is left out.
   */
  stickyColumn?: TableColumn<Row> | null
  /** Those that scroll. */
  columns: TableColumn<Row>[]
  data: Row[]
  cellWidth: number
  /**
   * Rows are not measured, so each must be exactly this high.
   */
  cellHeight: number
  /**
   * An upper limit; 0 sets none.
   */
  tableWidth: number
  fontSize?: number
  /**
   * Called with true when a touch begins on the scrolling columns.
   */
  onTableTouchStart?: (isTouched: boolean) => void
  initialNumberToRender: number
  haveGutterBottom?: boolean
}

/** Every frame of 16 ms, also one that comes a little early: the fixed column must not lag behind. */
const scrollInterval = 8
/** Rows are built up to two heights of the table above and below what is on screen. */
const builtHeights = 5

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>

/**
 * All three are set so that neither the content nor the flex layout can change the width; the
 * offsets are computed from these numbers.
 */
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
  // The height last asked of the fixed list. It is a ref, as a change needs no new drawing.
  const stickyOffset = useRef(0)
  // The height is noted before the list moves, so that `followFocus` can tell the scroll event
  // this causes from one the browser made.
  const moveStickyTo = (offset: number) => {
    stickyOffset.current = offset
    stickyList.current?.scrollToOffset({ offset, animated: false })
  }
  // A browser brings what has the focus into view, also in a list that no finger can scroll.
  const followFocus = ({ nativeEvent }: ScrollEvent) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const offset = contentOffset.y
    // The rows may go on for as long as their scroll bar is high.
    const followed = Math.min(stickyOffset.current, contentSize.height - layoutMeasurement.height)
    // The fixed list stops at its own end. With content of 1000 in a box of 400 that is 600, so
    // when the rows stand at 615 the expected place is 600 and nothing moves. Without the limit
    // the rows would be pulled back from their end. A difference of up to 1 counts as rounding.
    if (Math.abs(offset - followed) > 1) rowsList.current?.scrollToOffset({ offset, animated: false })
  }

  // Another number of columns starts again at the left edge. New columns in the same number leave
  // the position alone.
  useEffect(() => {
    if (columns.length > 0) sideways.current?.scrollTo({ x: 0, animated: false })
  }, [columns.length])
  // Rows go back to the top when their number changes; the fixed list follows through their scroll
  // event.
  useEffect(() => {
    if (data.length > 0) rowsList.current?.scrollToOffset({ offset: 0, animated: false })
  }, [data.length])

  const tableStyles = tableStyleSheet(isDark, cellWidth, cellHeight, fontSize)
  const widths = columns.map((column) => getColumnWidth(column, cellWidth))
  // Needs one entry more than there are columns: the one at `columns.length` serves as the width
  // of the whole list.
  const offsets = getColumnOffsets(widths)
  // The fixed width comes last, so a column's own `style` can't pull its cells away from the
  // offsets.
  const columnStyles = columns.map(({ style }, position) => [
    computeLastColumnStyle(position === columns.length - 1),
    style,
    fixWidth(widths[position]),
  ])
  const { shown, showColumnsAt } = useShownColumns(offsets)
  // Header and rows share these props, so they draw the same columns behind the same padding.
  const rowProps = { columns, columnStyles, shown, startOffset: offsets[shown.first], styles: tableStyles }

  // The fixed column doesn't use `cellWidth`. The list and its cells both get this width.
  const stickyWidth = fixWidth(stickyColumn?.width ?? DEFAULT_TABLE_CELL_WIDTH)
  const stickyStyle = [styles.stickyCell, stickyWidth]

  const listProps = {
    data,
    bounces: false,
    stickyHeaderIndices: [0],
    initialNumToRender: initialNumberToRender,
    windowSize: builtHeights,
    getItemLayout: (_: unknown, index: number) => ({ length: cellHeight, offset: cellHeight * index, index }),
    contentContainerStyle: haveGutterBottom && styles.gutter,
  } satisfies Partial<VirtualListProps<Row>>

  return (
    <Card disabledPadding style={[styles.table, { maxWidth: tableWidth || undefined }]}>
      {stickyColumn && (
        <VirtualList
          {...listProps}
          ref={stickyList}
          scrollEnabled={false}
          scrollEventThrottle={scrollInterval}
          onScroll={Platform.OS === 'web' ? followFocus : undefined}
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
            onScroll={({ nativeEvent }) => moveStickyTo(nativeEvent.contentOffset.y)}
            keyExtractor={(_, index) => `col-${index}`}
            ListHeaderComponent={<TableHeaderRow {...rowProps} />}
            renderItem={({ item, index }) => (
              <TableRow {...rowProps} row={item} index={index} isLastRow={index === data.length - 1} />
            )}
          />
        </ScrollView>
      )}
    </Card>
  )
}

/** A row draws only the columns on screen and those within half a window beside them. */
const useShownColumns = (offsets: number[]) => {
  // With a window 400 wide and scrolled to 300, the columns between 100 and 900 are drawn.
  const { width } = useWindowDimensions()
  // The offset is stored rather than the columns found, so a resized window or new columns give a
  // fresh range at the next drawing.
  const [offset, setOffset] = useState(0)
  const findShownAt = (start: number) => findColumnsBetween(offsets, start - width / 2, start + width * 1.5)
  const shown = findShownAt(offset)
  return {
    shown,
    // Runs at each sideways scroll event but sets the state only when the range differs from the
    // one drawn. Scrolling within the same columns therefore draws nothing again.
    showColumnsAt: (start: number) => {
      const next = findShownAt(start)
      if (next.first !== shown.first || next.end !== shown.end) setOffset(start)
    },
  }
}

const styles = StyleSheet.create({
  // A table higher than its place scrolls inside it.
  table: { flexDirection: 'row', flexShrink: 1, margin: 5 },
  stickyColumn: { flexGrow: 0, flexShrink: 0 },
  stickyCell: { borderLeftWidth: 0 },
  gutter: { paddingBottom: 40 },
})
