import { useWindowDimensions } from 'react-native'
import { EmptyComponent } from './EmptyComponent'
import { TableView } from './TableView'
import {
  computeCellWidth,
  computeTableWidth,
  DEFAULT_TABLE_CELL_HEIGHT,
  DEFAULT_TABLE_CELL_WIDTH,
  type TableColumn,
} from './tableLayout'

export type TableProps<Row> = {
  data?: Row[] | null
  /** The first one stays in place while the others scroll sideways. */
  columns: TableColumn<Row>[]
  disableStickyCol?: boolean
  /** Narrow windows make the cells narrower. */
  defaultCellWidth?: number
  defaultCellHeight?: number
  defaultFontSize?: number
  initialNumberToRender?: number
  /** Leaves room under the last row. */
  haveGutterBottom?: boolean
  /** Called with true when a finger touches the part that scrolls. */
  onTableTouchStart?: (isTouched: boolean) => void
}

export const Table = <Row,>({
  data,
  columns,
  disableStickyCol,
  defaultCellWidth = DEFAULT_TABLE_CELL_WIDTH,
  defaultCellHeight = DEFAULT_TABLE_CELL_HEIGHT,
  defaultFontSize,
  initialNumberToRender = 15,
  haveGutterBottom,
  onTableTouchStart,
}: TableProps<Row>) => {
  const { width, fontScale } = useWindowDimensions()
  const cellWidth = computeCellWidth(width, defaultCellWidth)
  if (!columns.length || !data?.length) return <EmptyComponent />
  return (
    <TableView
      stickyColumn={disableStickyCol ? null : columns[0]}
      columns={disableStickyCol ? columns : columns.slice(1)}
      data={data}
      cellWidth={cellWidth}
      // Large letters would run into the rows beside.
      cellHeight={defaultCellHeight * Math.max(fontScale, 1)}
      tableWidth={computeTableWidth(columns, cellWidth)}
      fontSize={defaultFontSize}
      initialNumberToRender={initialNumberToRender}
      haveGutterBottom={haveGutterBottom}
      onTableTouchStart={onTableTouchStart}
    />
  )
}
