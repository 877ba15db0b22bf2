/*
 * Draws a sheet at the bottom of its parent, with a drag handle, content that may shrink and a
 * footer. A tap in the space above, a long enough drag and the back button all end in `onClose`;
 * the sheet keeps no open state of its own, so the owner must answer by changing `isOpen`.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { interceptBackButton } from '#/platform/backButton'
import { CARD_BORDER_RADIUS, computeElevation } from '#/ui/components/Card'
import { useKeyboardHeight } from '#/ui/components/useKeyboardHeight'
import { useSlideMotion } from '#/ui/components/useSlideMotion'
import { useTheme } from '#/ui/theme/useTheme'

type Props = { isOpen: boolean; onClose: () => void; children: ReactNode; renderFooter: ReactNode }

/** How much of its height may be dragged away before it closes. */
const closingPart = 0.3

/** A sheet within its parent, so that what lies above the parent can still be used. */
export const BasicSlide = ({ isOpen, onClose, children, renderFooter }: Props) => {
  const { background, border, isDark } = useTheme()
  // Measured at layout and kept in a ref, because it is needed only when a drag is judged and must
  // not cause a render.
  const height = useRef(0)
  // The distance is weighed against the sheet, not the window: a sheet 400 high closes once it is
  // dragged more than 120 down.
  const { offset, dragHandlers } = useSlideMotion(
    isOpen,
    useWindowDimensions().height,
    onClose,
    ({ from, to }) => to - from > height.current * closingPart,
  )
  const paddingBottom = useKeyboardHeight()
  // Lets the back button reach the latest `onClose` without registering again whenever the owner
  // passes a new function.
  const close = useEffectEvent(onClose)
  useEffect(() => {
    if (!isOpen) return
    return interceptBackButton(() => {
      close()
      return true
    })
  }, [isOpen])
  // Must stay below the hooks, which have to run in the same order whether the sheet is open or
  // not.
  if (!isOpen) return null
  return (
    <View style={[styles.overlay, { paddingBottom }]}>
      <Pressable style={styles.space} tabIndex={-1} onPress={onClose} />
      <Animated.View
        onLayout={({ nativeEvent }) => {
          height.current = nativeEvent.layout.height
        }}
        style={[
          styles.sheet,
          computeElevation(isDark),
          { backgroundColor: background.paper, transform: [{ translateY: offset }] },
        ]}
      >
        <View {...dragHandlers} style={styles.dragArea}>
          <View style={[styles.handle, { backgroundColor: border }]} />
        </View>
        <View style={styles.content}>{children}</View>
        <View style={styles.footer}>{renderFooter}</View>
      </Animated.View>
    </View>
  )
}

/**
 * `content` shrinks inside the sheet's maximum height, so a long list leaves the handle and the
 * footer in view. The overlay clips what is dragged below its edge.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  space: { flex: 1 },
  sheet: { maxHeight: '100%', borderTopLeftRadius: CARD_BORDER_RADIUS, borderTopRightRadius: CARD_BORDER_RADIUS },
  dragArea: { alignItems: 'center' },
  handle: { width: 100, height: 4, margin: 12, borderRadius: 2 },
  content: { flexShrink: 1 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 4, paddingHorizontal: 8 },
})
