/*
 * Insets its children by what `useSafeArea` returns and tells the frames inside, through
 * `ClearSidesContext`, which sides are already clear.
 */
import { type ReactNode, useContext } from 'react'
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { ClearSidesContext, type SafeAreaOptions, useSafeArea } from './useSafeArea'

export type SafeAreaProps = SafeAreaOptions & {
  /** Keeps clear by margins in place of inner spacing. */
  useMargin?: boolean
  disabledFlex?: boolean
  style?: StyleProp<ViewStyle>
  viewProps?: ViewProps
  children?: ReactNode
}

export const SafeArea = ({ useMargin, disabledFlex, style, viewProps, children, ...options }: SafeAreaProps) => {
  const { top, right, bottom, left } = useSafeArea(options)
  // A side stays clear once an outer frame has cleared it: with `around.top` true and an own top
  // of 0, the children still get true.
  const around = useContext(ClearSidesContext)
  // Frames lie within frames, as a tab's in that of its screen.
  const clearSides = {
    top: around.top || top > 0,
    right: around.right || right > 0,
    bottom: around.bottom || bottom > 0,
    left: around.left || left > 0,
  }
  // Comes last in the style list and writes zeros too, so it replaces a `paddingTop` given in
  // `style`.
  const insetStyle: ViewStyle = useMargin
    ? { marginTop: top, marginRight: right, marginBottom: bottom, marginLeft: left }
    : { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left }
  return (
    <View {...viewProps} style={[style, disabledFlex ? null : { flex: 1 }, insetStyle]}>
      <ClearSidesContext value={clearSides}>{children}</ClearSidesContext>
    </View>
  )
}
