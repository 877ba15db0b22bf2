/*
 * Lays children out in a column or a wrapping row with even gaps. Each child gets a wrapper whose
 * margin makes the gap, except after the last one. A lone child skips the wrapper, and by default
 * the container too.
 */
import { Children, isValidElement, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'

export type StackProps = {
  children?: ReactNode
  /** The gap between two children in theme units. */
  spacing?: number
  horizontal?: boolean
  style?: StyleProp<ViewStyle>
  childrensStyle?: StyleProp<ViewStyle>
  /** In a row: no room below the children. */
  disabledChildrenAutoSpacing?: boolean
  /** A single child gets the container as well. */
  preserveViewSingle?: boolean
}

/**
 * Keeps wrapped lines of a row apart.
 */
const lineSpacing = 2

export const Stack = ({
  children,
  spacing = 1,
  horizontal,
  style,
  childrensStyle,
  disabledChildrenAutoSpacing,
  preserveViewSingle,
}: StackProps) => {
  const { getSpacing } = useTheme()
  if (!children || (Array.isArray(children) && children.length === 0)) return null

  const containerStyle = [horizontal ? styles.row : styles.column, style]
  // A lone child comes back bare, so `style` has no effect unless `preserveViewSingle` is set. A
  // fragment counts as one child, however much it holds.
  if (!Array.isArray(children) || children.length === 1) {
    return preserveViewSingle ? <View style={containerStyle}>{children}</View> : children
  }

  const gap = getSpacing(spacing)
  // Empty entries go first, or they would take a wrapper and a gap. Of `[a, false, b]` two remain,
  // and `b` is the last, without a margin. `[a, false]` passed the test above with length 2, so
  // `a` still gets container and wrapper.
  const shown = Children.toArray(children).filter(Boolean)
  const getChildStyle = (isLast: boolean): ViewStyle =>
    horizontal
      ? { marginRight: isLast ? 0 : gap, marginBottom: isLast || disabledChildrenAutoSpacing ? 0 : lineSpacing }
      : { marginBottom: isLast ? 0 : gap }
  return (
    <View style={containerStyle}>
      {shown.map((child, index) => (
        <View
          key={(isValidElement(child) && child.key) || index}
          style={[
            childrensStyle,
            horizontal ? styles.rowChild : styles.columnChild,
            getChildStyle(index === shown.length - 1),
          ]}
        >
          {child}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  column: { flexDirection: 'column', justifyContent: 'center' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  columnChild: { width: '100%', flexShrink: 1 },
  rowChild: { marginTop: 0, flexShrink: 1 },
})
