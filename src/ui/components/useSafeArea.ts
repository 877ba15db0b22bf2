import { createContext, useContext } from 'react'
import { Platform } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useOrientation } from '#/platform/orientation'

export type SafeAreaOptions = {
  isFullScreen?: boolean
  safeAreaTop?: boolean
  safeAreaBottom?: boolean
  /** For a window over the screen, whatever the screen below keeps clear of. */
  isWindow?: boolean
}
export type SafeAreaInsets = { top: number; right: number; bottom: number; left: number }

/** The sides that what lies around keeps clear of already. */
export const ClearSidesContext = createContext<Partial<Record<keyof SafeAreaInsets, boolean>>>({})

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 }
const landscapeLeft = 3
const landscapeRight = 4

/** The sides of the device that content must keep clear of. */
export const useSafeArea = (options: SafeAreaOptions = {}): SafeAreaInsets => {
  const { isFullScreen, safeAreaTop, safeAreaBottom, isWindow } = options
  const insets = useContext(SafeAreaInsetsContext) ?? noInsets
  const around = useContext(ClearSidesContext)
  const clearSides = isWindow ? {} : around
  const orientation = useOrientation()
  const isLandscape = orientation === landscapeLeft || orientation === landscapeRight
  // In landscape the camera is on one side only, yet iPhones report both. Android's own buttons may be on the other.
  const isSideTrue = Platform.OS === 'android'
  const keepsLeft = isLandscape ? isSideTrue || orientation === landscapeRight : isFullScreen
  const keepsRight = isLandscape ? isSideTrue || orientation === landscapeLeft : isFullScreen
  return {
    top: !clearSides.top && (isFullScreen || safeAreaTop) ? insets.top : 0,
    bottom: !clearSides.bottom && (isFullScreen || safeAreaBottom) ? insets.bottom : 0,
    left: !clearSides.left && keepsLeft ? insets.left : 0,
    right: !clearSides.right && keepsRight ? insets.right : 0,
  }
}
