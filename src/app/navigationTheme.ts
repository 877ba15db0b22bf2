import { DarkTheme, DefaultTheme, type Theme } from '@react-navigation/native'
import { getNavigationFonts } from '#/platform/navigationFonts'

type AppTheme = { isDark: boolean; primary: string; background: { navigation: string; default: string } }

export const getNavigationTheme = ({ isDark, primary, background }: AppTheme): Theme => {
  const base = isDark ? DarkTheme : DefaultTheme
  return {
    ...base,
    dark: isDark,
    fonts: getNavigationFonts(base.fonts),
    colors: {
      ...base.colors,
      primary,
      card: background.navigation,
      background: background.default,
      text: isDark ? '#ffffff' : base.colors.text,
    },
  }
}
