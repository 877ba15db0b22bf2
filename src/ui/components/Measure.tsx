/*
 * Passes its own laid-out size to a render function and renders it again with the new numbers
 * whenever the layout changes.
 */
import { type ReactNode, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

/** Null before the first layout. */
type Size = { width: number | null; height: number | null }

type Props = {
  style?: StyleProp<ViewStyle>
  /**
   * Draws nothing until the size is known; otherwise `children` is first called with null for
   * width and height and must cope with that.
   */
  hideBeforeLayout?: boolean
  children: (size: Size) => ReactNode
}

/** Tells its content how much room it has. */
export const Measure = ({ style, hideBeforeLayout, children }: Props) => {
  const [size, setSize] = useState<Size>({ width: null, height: null })
  return (
    <View
      style={style}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {hideBeforeLayout && size.width === null ? null : children(size)}
    </View>
  )
}
