/*
 * Slides a window over the whole screen and colours the status bar to match while it is open. The
 * owner holds `isOpen`; the window only asks to be closed through `onClose`. `useStatusBarColor`
 * sets the colour from an effect and returns a function that restores it, which `close` calls
 * before it tells the owner. Closing by the owner and unmounting restore the colour too.
 */
import Constants from 'expo-constants'
import { type ReactNode, useContext, useEffect, useEffectEvent, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'
import { AboveSystemButtons } from './AboveSystemButtons'
import { ModalNative, type ModalNativeProps } from './ModalNative'
import { StatusBarContext } from './StatusBarContext'
import { ClearSidesContext } from './useSafeArea'

export type FullScreenModalProps = {
  isOpen?: boolean
  onClose: () => void
  /** Nothing can be pressed; the system's back action still closes it. */
  isLoading?: boolean
  /** The content begins with a header in the colour of paper. */
  isCardHeader?: boolean
  /** The content begins below the status bar. */
  avoidAndroidStatusBar?: boolean
  viewStyle?: StyleProp<ViewStyle>
  /**
   * Spread last, so an `onRequestClose` or `onDismiss` given here replaces the built-in one, along
   * with its restoring of the status bar.
   */
  modalProps?: ModalNativeProps
  children?: ReactNode
}

export const FullScreenModal = ({
  isOpen = false,
  onClose,
  isLoading = false,
  isCardHeader,
  avoidAndroidStatusBar,
  viewStyle,
  modalProps,
  children,
}: FullScreenModalProps) => {
  const { background } = useTheme()
  const giveColorBack = useStatusBarColor(isOpen, isCardHeader ? background.paper : background.default)
  const close = () => {
    giveColorBack()
    onClose()
  }
  return (
    <ModalNative
      transparent
      hardwareAccelerated
      statusBarTranslucent
      navigationBarTranslucent
      visible={isOpen}
      animationType="slide"
      presentationStyle="overFullScreen"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={close}
      // Reported as well after the owner itself has closed the window.
      onDismiss={() => isOpen && close()}
      {...modalProps}
    >
      <View
        collapsable={false}
        style={[
          styles.content,
          { top: avoidAndroidStatusBar ? (Constants.statusBarHeight ?? 0) : 0, backgroundColor: background.default },
          isLoading && styles.untouchable,
          viewStyle,
        ]}
      >
        <ClearSidesContext value={{ top: avoidAndroidStatusBar }}>
          <AboveSystemButtons color={background.default}>{children}</AboveSystemButtons>
        </ClearSidesContext>
      </View>
    </ModalNative>
  )
}

/** Colours the status bar while open. Returns what gives the old colour back, once. */
const useStatusBarColor = (isOpen: boolean, color: string) => {
  const statusBar = useContext(StatusBarContext)
  // Whether this window has a colour to give back. It keeps the several ways of closing from
  // restoring twice, which might undo a colour set by somebody else.
  const isColored = useRef(false)
  const giveBack = () => {
    if (isColored.current) statusBar?.setStatusBarBackgroundToPrevious()
    isColored.current = false
  }
  // An effect event sees the latest context and props, so the effect below need not run again when
  // the context changes.
  const onChange = useEffectEvent(() => {
    // Remembers the result of the call, so nothing is given back later if there is no context or
    // it returned something falsy.
    if (isOpen) isColored.current = Boolean(statusBar?.setStatusBarBackgroundColor(color))
    else giveBack()
  })
  const onUnmount = useEffectEvent(giveBack)
  useEffect(() => onChange(), [isOpen, color])
  // Covers a window that is removed while still open, when `isOpen` never turns false.
  useEffect(() => () => onUnmount(), [])
  return giveBack
}

const styles = StyleSheet.create({
  content: { position: 'absolute', right: 0, bottom: 0, left: 0, zIndex: 1, opacity: 1 },
  untouchable: { pointerEvents: 'none' },
})
