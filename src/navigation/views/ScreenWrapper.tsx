/*
 * Frames a screen: sets the colours of the system's bars and puts the offline strip below the
 * content. Both colours come from `chooseBarColors`, and the effects pass them on while the screen
 * is focused. Screens further down the stack stay mounted, and without that condition they could
 * overwrite the colours of the one in front.
 */
import { useIsFocused } from '@react-navigation/native'
import { setBackgroundColorAsync } from 'expo-system-ui'
import { type ReactNode, useContext, useEffect, useRef } from 'react'
import { AppState } from 'react-native'
import { useAppContext } from '#/session/AppContext'
import { AboveSystemButtons } from '#/ui/components/AboveSystemButtons'
import { StatusBarContext } from '#/ui/components/StatusBarContext'
import { useTheme } from '#/ui/theme/useTheme'
import { NetworkStatusBar } from './NetworkStatusBar'
import { chooseBarColors } from './screenBarColors'

type Props = {
  children?: ReactNode
  /** The screen has no navigation header. */
  haveNoHeader?: boolean
  statusColor?: string
  havePaperTop?: boolean
  /** The screen ends with a tab bar or the like. */
  haveNavigationBottom?: boolean
  havePaperBottom?: boolean
  navigationColor?: string
}

/** The outer frame of a screen: colours the system bars around it and tells when the device is offline. */
export const ScreenWrapper = ({ children, ...colors }: Props) => {
  const { isNetworkConnected } = useAppContext()
  const statusBar = useContext(StatusBarContext)
  const { top, bottom } = chooseBarColors(useTheme().background, colors)
  const isFocused = useIsFocused()
  // A ref, since the effect below just reads it when it runs and no drawing depends on it.
  const isActive = useRef(AppState.currentState === 'active')

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      isActive.current = state === 'active'
    })
    return () => subscription.remove()
  }, [])

  useEffect(() => {
    // Skipped while the app isn't active. A failure is swallowed, because the screen works without
    // the colour and the rejection would otherwise go unhandled.
    if (isFocused && isActive.current) setBackgroundColorAsync(bottom).catch(() => undefined)
  }, [isFocused, bottom])

  // Without a provider there is no setter and nothing happens. The setter itself is the
  // dependency, so other changes in the context don't run this again.
  useEffect(() => {
    if (isFocused) statusBar?.setStatusBarBackgroundColor(top)
  }, [isFocused, top, statusBar?.setStatusBarBackgroundColor])

  const content = (
    <>
      {children}
      <NetworkStatusBar disconnected={!isNetworkConnected} isAtEnd={!colors.haveNavigationBottom} />
    </>
  )
  // The two cases have different roots, so a change of `haveNavigationBottom` on a mounted screen
  // would mount its content anew.
  return colors.haveNavigationBottom ? content : <AboveSystemButtons color={bottom}>{content}</AboveSystemButtons>
}
