/*
 * Holds the status bar's colour and the one before it in a closure, and shares functions to change
 * or restore it. Changes go straight to the system and render nothing again.
 */
import { type ReactNode, useState } from 'react'
import { Platform, StatusBar } from 'react-native'
import { getContrastRatio } from '#/ui/theme/colors'
import { StatusBarContext, type StatusBarValue } from './StatusBarContext'

/**
 * White on black has a ratio of 21 and gets light icons; white on white has 1 and gets dark ones.
 */
const lightIconContrast = 3

const createStatusBar = (): StatusBarValue => {
  let current: string | null = null
  let previous: string | null = null
  const set = (color?: string | null) => {
    if (!color || color === current) return null
    previous = current
    current = color
    try {
      if (Platform.OS === 'android') StatusBar.setBackgroundColor(color)
      StatusBar.setBarStyle(getContrastRatio('#ffffff', color) >= lightIconContrast ? 'light-content' : 'dark-content')
      return color
    } catch {
      return null
    }
  }
  return {
    setStatusBarBackgroundColor: set,
    // Remembers one step: after A and then B, a first call gives A and a second one B again. With
    // no earlier colour it does nothing.
    setStatusBarBackgroundToPrevious: () => {
      set(previous)
    },
    // A getter, so that readers see the present value; a copy taken by destructuring would stay
    // behind.
    get currentStatusBarColor() {
      return current
    },
    get previousStatusBarColor() {
      return previous
    },
  }
}

/** The status bar takes the colour of what lies under it, and an overlay can give the old one back. */
export const StatusBarContextProvider = ({ children }: { children?: ReactNode }) => {
  const [statusBar] = useState(createStatusBar)
  return <StatusBarContext.Provider value={statusBar}>{children}</StatusBarContext.Provider>
}
