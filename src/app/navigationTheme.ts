/*
 * Builds the theme for React Navigation out of the app's own colours: the library's dark or light
 * theme is the base, over which the dark flag, the fonts and four colours are laid.
 */
import { DarkTheme, DefaultTheme, type Theme } from '@react-navigation/native'
import { getNavigationFonts } from '#/platform/navigationFonts'
import type { Theme as AppColors } from '#/ui/theme/generateTheme'

type AppTheme = Pick<AppColors, 'isDark' | 'readable' | 'background'>

export const getNavigationTheme = ({ isDark, readable, background }: AppTheme): Theme => {
  const base = isDark ? DarkTheme : DefaultTheme
  return {
    ...base,
    dark: isDark,
    fonts: getNavigationFonts(base.fonts),
    colors: {
      ...base.colors,
      primary: readable.primary,
      card: background.navigation,
      background: background.default,
      text: isDark ? '#ffffff' : base.colors.text,
    },
  }
}
