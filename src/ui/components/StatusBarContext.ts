import { createContext } from 'react'

export type StatusBarValue = {
  /** Colours the status bar; null when it already has that colour or refuses it. */
  setStatusBarBackgroundColor: (color?: string | null) => string | null
  /** Gives back the colour before the current one. */
  setStatusBarBackgroundToPrevious: () => void
  currentStatusBarColor: string | null
  previousStatusBarColor: string | null
}

export const StatusBarContext = createContext<StatusBarValue | null>(null)
