/*
 * Shows a card over a dimmed backdrop, with a header, a body that scrolls unless told otherwise,
 * and an optional footer. `Modal` mounts `ModalWindow` only while open, so the content's state is
 * lost on closing. The cross, the system's close request and, if allowed, a tap on the backdrop
 * all run the same `close`, which does nothing but hide the keyboard while loading. The dialog
 * never closes itself: `onClose` has to make the caller set `isOpen` to false.
 */
import type { ReactNode } from 'react'
import { Keyboard, KeyboardAvoidingView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { Backdrop } from './Backdrop'
import { CARD_BORDER_RADIUS } from './Card'
import { IconButton } from './IconButton'
import { ModalNative, type ModalNativeProps } from './ModalNative'
import { ModalScrollView } from './ModalScrollView'
import { SafeArea } from './SafeArea'
import { SecondTapGuard } from './SecondTapGuard'
import { Typography, type TypographyProps } from './Typography'

export type ModalProps = {
  isOpen?: boolean
  onClose: () => void
  /** Nothing can be pressed or closed. */
  isLoading?: boolean
  /**
   * Also names the window for screen readers; null or an empty string draws no title.
   */
  title?: string | null
  titleProps?: TypographyProps
  /**
   * Drawn before the title, not in its place: with both given, both show.
   */
  renderHeader?: ReactNode
  headerButtons?: ReactNode
  headerStyle?: StyleProp<ViewStyle>
  isFullWidth?: boolean
  children?: ReactNode
  viewStyle?: StyleProp<ViewStyle>
  disabledScrollView?: boolean
  flexGrowScrollView?: boolean
  /**
   * Called on each render of the window; its result goes into a guard, in a row below the
   * scrolling body.
   */
  renderFooter?: () => ReactNode
  footerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** A tap outside closes the dialog. */
  allowClickAwayDismiss?: boolean
  /**
   * Runs on a backdrop tap even when `allowClickAwayDismiss` is off.
   */
  onPressBackdrop?: () => void
  /** The dialog moves above the keyboard. */
  avoidKeyboard?: boolean
  /**
   * Spread last on the native window, so it can override the settings above it, including
   * `onRequestClose`.
   */
  modalProps?: ModalNativeProps
}

const backdropOpacity = 0.5

/** A dialog card centred over the dimmed screen. */
export const Modal = ({ isOpen = false, ...props }: ModalProps) => isOpen && <ModalWindow {...props} />

const ModalWindow = (props: Omit<ModalProps, 'isOpen'>) => {
  const { onClose, isLoading = false, title, allowClickAwayDismiss, onPressBackdrop, avoidKeyboard, modalProps } = props
  const { background } = useTheme()
  // The loading check is needed although touches are already blocked then, because the system's
  // back button reaches this through `onRequestClose` without a touch on the dialog.
  const close = () => {
    Keyboard.dismiss()
    if (!isLoading) onClose()
  }
  // `onPressBackdrop` runs before `onClose`, so a caller using both sees the tap first.
  const onBackdropPress = () => {
    Keyboard.dismiss()
    onPressBackdrop?.()
    if (allowClickAwayDismiss) close()
  }
  // While loading, the container takes no pointer events, which covers the backdrop, header, body
  // and footer at once. The backdrop comes before the card, whose `zIndex` keeps it on top.
  return (
    <ModalNative
      animationType="fade"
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
        enabled={avoidKeyboard ?? false}
        style={[styles.container, isLoading && styles.untouchable]}
      >
        <Backdrop opacity={backdropOpacity} onPress={onBackdropPress} />
        <SafeArea
          isFullScreen
          useMargin
          disabledFlex
          style={[styles.card, { backgroundColor: background.paper }, props.style]}
        >
          <ModalHeader {...props} close={close} />
          <ModalScrollView disabledScrollView={props.disabledScrollView} flexGrowScrollView={props.flexGrowScrollView}>
            <View style={[styles.body, props.viewStyle]}>{props.children}</View>
          </ModalScrollView>
          {props.renderFooter && (
            <SecondTapGuard style={[styles.footer, props.footerStyle]}>{props.renderFooter()}</SecondTapGuard>
          )}
        </SafeArea>
      </KeyboardAvoidingView>
    </ModalNative>
  )
}

/**
 * Lays out the custom header, title, extra buttons and cross in one row. With neither title nor
 * custom header, an empty stretching view pushes the buttons to the far end; a custom header alone
 * gets no such view and must fill the width itself. The title's left margin balances the cross on
 * the right, and `titleProps` can replace it.
 */
const ModalHeader = ({
  renderHeader,
  title,
  titleProps,
  headerButtons,
  headerStyle,
  isFullWidth,
  isLoading,
  close,
}: ModalProps & { close: () => void }) => (
  <View style={[styles.header, isFullWidth && styles.fullWidth, headerStyle]}>
    {renderHeader}
    {title ? (
      <Typography
        fontSize="lg"
        textAlign="center"
        numberOfLines={2}
        flex={1}
        marginLeft={closeButtonWidth}
        role="heading"
        {...titleProps}
      >
        {title}
      </Typography>
    ) : (
      !renderHeader && <View style={styles.spacer} />
    )}
    {headerButtons}
    <IconButton
      iconName="close"
      variant="ghost"
      disabled={isLoading}
      onPress={close}
      accessibilityLabel={translate('close')}
    />
  </View>
)

/** Keeps the title in the middle. */
const closeButtonWidth = 48

/**
 * The percentages keep a margin to the screen's edges; hidden overflow makes the content follow
 * the card's rounded corners.
 */
const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 12 },
  untouchable: { pointerEvents: 'none' },
  card: {
    zIndex: 1,
    minWidth: 300,
    maxWidth: '98%',
    maxHeight: '95%',
    overflow: 'hidden',
    borderRadius: CARD_BORDER_RADIUS,
  },
  header: { flexDirection: 'row', alignItems: 'center', paddingTop: 4 },
  fullWidth: { width: '100%' },
  spacer: { flex: 1 },
  body: { padding: CARD_PADDING },
  footer: { flexDirection: 'row', alignItems: 'center', marginVertical: VIEW_SPACING, paddingHorizontal: CARD_PADDING },
})
