import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react'
import { Keyboard, type KeyboardEvent, Platform, StyleSheet, View } from 'react-native'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { ScrollView, type ScrollViewProps } from '#/ui/components/ScrollView'

export type FormKeyboardAwareScrollViewProps = {
  onRefresh?: () => Promise<unknown>
  /** The owner scrolls. */
  disabledKeyboardAware?: boolean
  extraScrollHeight?: number
  isSlideOpen?: boolean
  /** Applied last. */
  keyboardAwareProps?: ScrollViewProps
  children?: ReactNode
}

/** Keeps the focused field above the keyboard. */
export const FormKeyboardAwareScrollView = ({ disabledKeyboardAware, ...props }: FormKeyboardAwareScrollViewProps) =>
  disabledKeyboardAware ? props.children : <ScrollingFrame {...props} />

const ScrollingFrame = ({
  onRefresh,
  extraScrollHeight = 0,
  isSlideOpen,
  keyboardAwareProps,
  children,
}: FormKeyboardAwareScrollViewProps) => {
  const [refreshing, refresh] = useRefreshControl(async () => onRefresh?.())
  const frame = useRef<View>(null)
  const overlap = useKeyboardOverlap(frame)
  return (
    <View ref={frame} style={[styles.frame, { paddingBottom: overlap }]}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        refreshing={refreshing}
        onRefresh={onRefresh && refresh}
        contentContainerStyle={{ paddingBottom: extraScrollHeight }}
        keyboardShouldPersistTaps={isSlideOpen ? 'always' : undefined}
        keyboardDismissMode={isSlideOpen ? 'on-drag' : 'interactive'}
        {...keyboardAwareProps}
      >
        {children}
      </ScrollView>
    </View>
  )
}

/** Android draws the keyboard over the window, and moves the focused field into a scroll view that gets smaller. */
const useKeyboardOverlap = (frame: RefObject<View | null>) => {
  const [overlap, setOverlap] = useState(0)
  useEffect(() => {
    if (Platform.OS !== 'android') return
    const measure = ({ endCoordinates }: KeyboardEvent) =>
      frame.current?.measureInWindow((_x, y, _width, height) =>
        setOverlap(Math.max(0, y + height - endCoordinates.screenY)),
      )
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', measure),
      Keyboard.addListener('keyboardDidHide', () => setOverlap(0)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [frame])
  return overlap
}

const styles = StyleSheet.create({ frame: { flexGrow: 1, flexShrink: 1 } })
