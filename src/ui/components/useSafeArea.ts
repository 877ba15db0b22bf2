import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useOrientation } from '#/platform/orientation'

export type SafeAreaOptions = { isFullScreen?: boolean; safeAreaTop?: boolean; safeAreaBottom?: boolean }
export type SafeAreaInsets = { top: number; right: number; bottom: number; left: number }

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 }
const landscapeLeft = 3
const landscapeRight = 4

/** The sides of the device that content must keep clear of. */
export const useSafeArea = ({ isFullScreen, safeAreaTop, safeAreaBottom }: SafeAreaOptions = {}): SafeAreaInsets => {
  const insets = useContext(SafeAreaInsetsContext) ?? noInsets
  const orientation = useOrientation()
  const isLandscape = orientation === landscapeLeft || orientation === landscapeRight
  // In landscape the camera is on one side only, yet the device reports both.
  const keepsLeft = isLandscape ? orientation === landscapeRight : isFullScreen
  const keepsRight = isLandscape ? orientation === landscapeLeft : isFullScreen
  return {
    top: isFullScreen || safeAreaTop ? insets.top : 0,
    bottom: isFullScreen || safeAreaBottom ? insets.bottom : 0,
    left: keepsLeft ? insets.left : 0,
    right: keepsRight ? insets.right : 0,
  }
}
