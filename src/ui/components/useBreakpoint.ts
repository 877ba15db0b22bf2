import { useState } from 'react'
import { Dimensions, useWindowDimensions } from 'react-native'

/** The window widths from which each breakpoint holds. */
export const SCREEN_BREAKPOINTS = { xs: 0, sm: 320, md: 380, lg: 800, xl: 1050 } as const

export type Breakpoint = keyof typeof SCREEN_BREAKPOINTS

export const breakpointsFromWidest: Breakpoint[] = ['xl', 'lg', 'md', 'sm', 'xs']

export const getBreakpointFromWidth = (width: number): Breakpoint =>
  breakpointsFromWidest.find((breakpoint) => width >= SCREEN_BREAKPOINTS[breakpoint]) ?? 'xs'

/** Large letters leave room for as little as a narrower window does. */
export const useBreakpoint = () => {
  const { width, fontScale } = useWindowDimensions()
  return getBreakpointFromWidth(width / Math.max(fontScale, 1))
}

/** The window is a tablet's; measured once, so that turning the device keeps the layout. */
export const useTabletBreakpoint = () => {
  const [isTablet] = useState(() => {
    const { width, height } = Dimensions.get('window')
    return Math.min(width, height) >= SCREEN_BREAKPOINTS.lg
  })
  return isTablet
}

/** There is room for little: on a small phone, or with large letters. */
export const useIsNarrow = () => ['xs', 'sm'].includes(useBreakpoint())
