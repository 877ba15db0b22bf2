/*
 * Shows a modal window with a backdrop and a sheet at its bottom edge: handle, title, body and
 * footer from top to bottom. `useSlideMotion` supplies the backdrop's opacity, the sheet's offset
 * and the drag handlers of the handle area. The ways out, which are backdrop, handle, drag, system
 * request and accessibility escape, share one `close`. It merely asks the owner, and the sheet
 * stays until `isOpen` turns false.
 */
import type { ReactNode } from 'react'
import {
  Animated,
  type GestureResponderEvent,
  Keyboard,
  KeyboardAvoidingView,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { translate } from '#/i18n/toolkit'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { Backdrop } from './Backdrop'
import { CARD_BORDER_RADIUS } from './Card'
import { getSlideMaxHeight } from './getSlideMaxHeight'
import { ModalNative, type ModalNativeProps } from './ModalNative'
import { ScrollView } from './ScrollView'
import { SecondTapGuard } from './SecondTapGuard'
import { Spinner } from './Spinner'
import { Typography } from './Typography'
import { useKeyboardHeight } from './useKeyboardHeight'
import { useSafeArea } from './useSafeArea'
import { slideDuration, useSlideMotion } from './useSlideMotion'

export type SlideProps = {
  isOpen: boolean
  /**
   * Without it, closing only puts the keyboard away.
   */
  onClose?: () => void
  /** Nothing can be pressed or closed. */
  isLoading?: boolean
  title?: string | null
  children?: ReactNode
  /**
   * Styles the view around the children, after the side insets, so its own paddings win. It has no
   * effect with `renderScrollItem`.
   */
  viewStyle?: StyleProp<ViewStyle>
  /** A body that scrolls itself, in place of the children. */
  renderScrollItem?: (keyboardHeight: number) => ReactNode
  renderFooter?: ReactNode
  style?: StyleProp<ViewStyle>
  /**
   * Spread after the sheet's own window props. An `onRequestClose` given here replaces `close`,
   * and with it the check of `isLoading`.
   */
  modalProps?: ModalNativeProps
  /**
   * False keeps the window registered while the sheet is closed. The system drops the content of a closed window all the
   * same, so what has to outlast it belongs to the owner.
   */
  isLazy?: boolean
  disabledKeyboardListener?: boolean
}

/** A sheet that slides up from the bottom edge. */
export const Slide = ({
  isOpen,
  onClose,
  isLoading = false,
  title,
  children,
  viewStyle,
  renderScrollItem,
  renderFooter,
  style,
  modalProps,
  isLazy = true,
}: SlideProps) => {
  const { background, border } = useTheme()
  // Whole pixels, shared by the height limit, the slide motion and the filler.
  const windowHeight = Math.floor(useWindowDimensions().height)
  // The keyboard's height already enters this limit, and `renderScrollItem` is called with 0.
  const maxHeight = getSlideMaxHeight(windowHeight, useKeyboardHeight())
  // The side insets pad the children and the footer. A body from `renderScrollItem` is drawn
  // without them and has to keep its own distance.
  const { bottom, left, right } = useSafeArea({ isFullScreen: true, isWindow: true })
  // The check is needed although a loading sheet takes no touches: the system's request and the
  // accessibility escape don't come through touches. The keyboard goes away in either case.
  const close = () => {
    Keyboard.dismiss()
    if (!isLoading) onClose?.()
  }
  const { opacity, offset, dragHandlers } = useSlideMotion(isOpen, windowHeight, close)
  // Has to stay below the hooks, which must run in the same order whether the sheet is open or
  // not. A lazy sheet is gone in the very render in which `isOpen` turns false.
  if (!isOpen && isLazy) return null

  const paper = { backgroundColor: background.paper }
  // Sheet and filler share this transform, so they move as one surface.
  const move = { transform: [{ translateY: offset }] }
  // Switches the footer's own spacing on or off, while the insets stay. With a bottom inset of 34,
  // the padding below is 38 with a footer and 34 without one, so the last content keeps clear of
  // the screen's edge either way.
  const footerSpacing = renderFooter ? 1 : 0
  return (
    <ModalNative
      visible={isOpen}
      animationType="none"
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['landscape', 'portrait']}
      onRequestClose={close}
      aria-label={title ?? undefined}
      {...modalProps}
    >
      <KeyboardAvoidingView
        collapsable={false}
        behavior="padding"
        onAccessibilityEscape={close}
        style={[styles.container, isLoading && styles.untouchable]}
      >
        <Backdrop opacity={opacity} onPress={close} />
        <Animated.View style={[styles.filler, paper, { height: windowHeight }, move]} />
        <Animated.View style={[styles.sheet, paper, move, style]}>
          {/* Who knows what comes chooses as soon as the sheet stands. */}
          <SecondTapGuard ms={slideDuration} style={[styles.column, paper, { maxHeight }]}>
            <View {...dragHandlers} style={styles.fullWidth}>
              <SheetHandle color={border} close={close} />
            </View>
            {title ? (
              <View style={styles.title}>
                {isLoading && <Spinner style={styles.titleSpinner} />}
                <Typography fontSize="lg" textAlign="center" isTruncated role="heading" style={styles.shrink}>
                  {title}
                </Typography>
              </View>
            ) : null}
            {renderScrollItem ? (
              renderScrollItem(0)
            ) : (
              <ScrollView
                style={styles.body}
                contentContainerStyle={styles.bodyContent}
                alwaysBounceVertical={false}
                bounces={false}
              >
                <View style={[styles.fullWidth, { paddingLeft: left, paddingRight: right }, viewStyle]}>
                  {children}
                </View>
              </ScrollView>
            )}
            <View
              style={[
                styles.fullWidth,
                paper,
                {
                  paddingTop: 4 * footerSpacing,
                  paddingBottom: 4 * footerSpacing + bottom,
                  paddingLeft: 8 * footerSpacing + left,
                  paddingRight: 8 * footerSpacing + right,
                },
              ]}
            >
              {renderFooter}
            </View>
          </SecondTapGuard>
        </Animated.View>
      </KeyboardAvoidingView>
    </ModalNative>
  )
}

/**
 * The line is just 4 high; its margin of 12 makes the pressable area 28 high across the full
 * width.
 */
const SheetHandle = ({ color, close }: { color: string; close: () => void }) => {
  // A finger only drags the handle. Keyboards and screen readers, whose presses count no clicks, close the sheet.
  const onPress = ({ nativeEvent }: GestureResponderEvent) => {
    // A mouse click has a count of 1 and leaves the sheet open. A count of 0 closes it, and so
    // does an event without any count.
    if (!(nativeEvent as unknown as { detail?: number }).detail) close()
  }
  return (
    <Pressable
      role="button"
      aria-label={translate('close')}
      onPress={onPress}
      // With VoiceOver, the drag area around the handle would take the touch.
      onAccessibilityTap={close}
      style={styles.dragArea}
    >
      <View style={[styles.handle, { backgroundColor: color }]} />
    </Pressable>
  )
}

/**
 * `body` sets `flexGrow: 0` because a scroll view grows by default, and a short body would then
 * stretch the sheet. `shrink` lets a long title be cut off beside its spinner in place of pushing
 * it out. `overflow: 'hidden'` on the sheet cuts the content to the rounded corners.
 */
const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  untouchable: { pointerEvents: 'none' },
  sheet: {
    zIndex: 1,
    width: '100%',
    overflow: 'hidden',
    borderTopLeftRadius: CARD_BORDER_RADIUS,
    borderTopRightRadius: CARD_BORDER_RADIUS,
  },
  /** Hangs below the sheet, so that no gap opens when it is dragged upwards. */
  filler: { position: 'absolute', top: '100%', width: '100%' },
  column: { width: '100%' },
  dragArea: { alignItems: 'center' },
  handle: { width: 100, height: 4, margin: 12, borderRadius: 2 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  titleSpinner: { marginRight: THEME_SPACING },
  shrink: { flexShrink: 1 },
  body: { flexGrow: 0, width: '100%' },
  bodyContent: { padding: 8 },
  fullWidth: { width: '100%' },
})
