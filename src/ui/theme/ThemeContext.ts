import { createContext } from 'react'
import type { ProfileTheme, Theme } from './generateTheme'

export type ColorSchemeMode = 'automatic' | 'dark' | 'light'

export type ThemeState = Theme & {
  /** The user's choice; "automatic" follows the system. */
  colorSchemeMode: ColorSchemeMode
  /** The user wants the club's colours. */
  profileThemeEnabled: boolean
}

export type ThemeActions = {
  onInit: () => Promise<unknown>
  onChangeIsDark: (isDark: boolean) => Promise<unknown>
  onChangeApparence: (mode: ColorSchemeMode) => Promise<unknown>
  onRefreshTheme: () => Promise<unknown>
  onSetProfileThemeEnabled: (isEnabled: boolean) => Promise<unknown>
}

export type ThemeValue = ThemeState &
  ThemeActions & {
    /** That many spacing units in layout units; one without an argument. */
    getSpacing: (units?: number | null) => number
    /** The club's colours are refused, since its main colour lacks contrast with the screen. */
    alertConstrastProfileTheme: boolean
    /** The club's colours are on screen. */
    usingProfileTheme: boolean
    profileTheme: ProfileTheme | null
  }

export const ThemeContext = createContext<ThemeValue | null>(null)
