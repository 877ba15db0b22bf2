/*
 * Hands a component the theme from the nearest ThemeContext, or a default theme with callbacks
 * that change nothing when the context holds none.
 */
import { useContext } from 'react'
import { getDefaultTheme } from './generateTheme'
import { ThemeContext, type ThemeValue } from './ThemeContext'

const nothing = async () => undefined

const getStandAloneTheme = (): ThemeValue => {
  const theme = getDefaultTheme()
  return {
    ...theme,
    colorSchemeMode: 'automatic',
    profileThemeEnabled: false,
    usingProfileTheme: false,
    profileTheme: null,
    alertConstrastProfileTheme: false,
    // Absent units count as one step: with a spacing of 4, 3 gives 12, none gives 4, and 0 stays
    // 0.
    getSpacing: (units) => theme.spacing * (units ?? 1),
    onInit: async () => [null, false],
    onChangeIsDark: nothing,
    onChangeApparence: nothing,
    onRefreshTheme: nothing,
    onSetProfileThemeEnabled: nothing,
  }
}

export const useTheme = (): ThemeValue => useContext(ThemeContext) ?? getStandAloneTheme()
