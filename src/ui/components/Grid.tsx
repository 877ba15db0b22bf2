/*
 * Lays out items in wrapping lines of columns whose widths depend on the breakpoint.
 * `GridContainer` picks the usable children, has `getLineAndColItem` assign them to lines, and
 * clones each with its `place`. Each `Grid` item turns that place into width and margins through
 * `getItemStyle`. Widths are percentages until the container has been measured, then whole units.
 */
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { defaultColumns, type GridPosition, type GridSizes, getItemSize, getLineAndColItem } from './gridLayout'
import { useBreakpoint } from './useBreakpoint'

type Place = GridPosition & { size: number; columns: number; spacing: number; containerWidth: number }

export type GridProps = GridSizes & {
  container?: boolean
  item?: boolean
  cols?: number
  /** The gap between items in layout units. */
  spacing?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** Set by the container that holds the item. */
  place?: Place
}

/** Twelve columns that wrap: a `container` lays out its `item` children, and one element may be both. */
export const Grid = ({ container, item, cols, spacing, place, style, children }: GridProps) => {
  // An element that is neither item nor container adds no view and just returns its children.
  if (!item) return container ? <GridContainer {...{ cols, spacing, style }}>{children}</GridContainer> : children
  if (!children) return null
  return (
    <View style={[getItemStyle(place), style]}>
      {container ? (
        <GridContainer cols={cols ?? place?.columns} spacing={spacing ?? place?.spacing}>
          {children}
        </GridContainer>
      ) : (
        children
      )}
    </View>
  )
}

const getItemStyle = (place?: Place): ViewStyle => {
  if (!place) return { width: '100%' }
  const { line, isFirst, isLast, size, columns, spacing, containerWidth } = place
  // Neighbours each give half of the gap. With a width of 360, 12 columns, spacing 16 and two
  // items of size 6, each has 180 less its one inner margin of 8: 172 + 8 + 8 + 172 = 360.
  const margin = containerWidth ? spacing / 2 : 0
  const marginLeft = isFirst ? 0 : margin
  const marginRight = isLast ? 0 : margin
  return {
    marginLeft,
    marginRight,
    marginTop: line === 0 ? 0 : spacing,
    width: containerWidth
      ? Math.floor((containerWidth / columns) * size) - marginLeft - marginRight
      : `${(size * 100) / columns}%`,
  }
}

/**
 * Anything else inside a container, such as a text or a plain view, is not drawn, nor is a grid
 * element without children.
 */
const isGridElement = (child: ReactNode): child is ReactElement<GridProps> =>
  isValidElement<GridProps>(child) &&
  Boolean(child.props.item || child.props.container) &&
  Boolean(child.props.children)

const GridContainer = ({ cols = defaultColumns, spacing = 0, style, children }: GridProps) => {
  const breakpoint = useBreakpoint()
  const [containerWidth, setContainerWidth] = useState(0)
  // Hidden sizes are dropped before positions are computed, so they leave no gap and the indexes
  // of `shown` and `positions` agree.
  const shown = Children.toArray(children)
    .filter(isGridElement)
    .map((child) => ({ child, size: getItemSize(breakpoint, child.props) }))
    .filter(({ size }) => size > 0)
  const positions = getLineAndColItem(
    shown.map(({ size }) => size),
    cols,
  )
  return (
    <View
      style={[styles.container, style]}
      onLayout={({ nativeEvent }) => setContainerWidth(Math.floor(nativeEvent.layout.width) || 0)}
    >
      {shown.map(({ child, size }, index) =>
        cloneElement(child, { place: { ...positions[index], size, columns: cols, spacing, containerWidth } }),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', flexWrap: 'wrap', width: '100%' },
})
