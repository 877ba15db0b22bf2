import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { type SafeAreaOptions, useSafeArea } from './useSafeArea'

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
  const insetStyle: ViewStyle = useMargin
    ? { marginTop: top, marginRight: right, marginBottom: bottom, marginLeft: left }
    : { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left }
  return (
    <View {...viewProps} style={[style, disabledFlex ? null : { flex: 1 }, insetStyle]}>
      {children}
    </View>
  )
}
