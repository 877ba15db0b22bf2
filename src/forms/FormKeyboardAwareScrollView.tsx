/*
 * Puts the form's content in a scroll view whose frame is padded at the bottom by as much as the
 * keyboard covers. When that is disabled, the children are returned bare and none of the hooks
 * run.
 */
import { type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { useKeyboardOverlap } from '#/platform/keyboardOverlap'
import { ScrollView, type ScrollViewProps } from '#/ui/components/ScrollView'

export type FormKeyboardAwareScrollViewProps = {
  onRefresh?: () => Promise<unknown>
  /** The owner scrolls. */
  disabledKeyboardAware?: boolean
  extraScrollHeight?: number
  /**
   * While a slide is open, a tap leaves the keyboard up; otherwise a tap that no child handles
   * closes it.
   */
  isSlideOpen?: boolean
  /** Applied last. */
  keyboardAwareProps?: ScrollViewProps
  children?: ReactNode
}

/** Keeps the focused field above the keyboard. */
export const FormKeyboardAwareScrollView = ({ disabledKeyboardAware, ...props }: FormKeyboardAwareScrollViewProps) =>
  disabledKeyboardAware ? props.children : <ScrollingFrame {...props} />

/**
 * As `keyboardAwareProps` come last, a `contentContainerStyle` in them replaces the extra space at
 * the bottom.
 */
const ScrollingFrame = ({
  onRefresh,
  extraScrollHeight = 0,
  isSlideOpen,
  keyboardAwareProps,
  children,
}: FormKeyboardAwareScrollViewProps) => {
  // The hook needs a function even without `onRefresh`; the scroll view gets `refresh` only when
  // there is one.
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
        keyboardShouldPersistTaps={isSlideOpen ? 'always' : 'handled'}
        keyboardDismissMode={isSlideOpen ? 'on-drag' : 'interactive'}
        {...keyboardAwareProps}
      >
        {children}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({ frame: { flexGrow: 1, flexShrink: 1 } })
