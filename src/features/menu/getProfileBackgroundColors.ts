/*
 * Pairs a background with a text colour, so that the two change together.
 */
import { getContrastColor } from '#/ui/theme/colors'
import type { ThemeValue } from '#/ui/theme/ThemeContext'

type Colors = Pick<ThemeValue, 'usingProfileTheme' | 'isDark' | 'primary' | 'secondary' | 'readable' | 'background'>

/** The colours behind the user's card. */
export const getProfileBackgroundColors = (theme: Colors) => {
  const { usingProfileTheme, isDark, primary, secondary, readable, background } = theme
  // Comes before the dark check, so a profile theme keeps its secondary colour in dark mode too.
  // Dark mode in turn wins over the plain primary background.
  if (usingProfileTheme) return { backgroundColor: secondary, textColor: getContrastColor(secondary) }
  if (isDark) return { backgroundColor: background.default, textColor: readable.primary }
  return { backgroundColor: primary, textColor: getContrastColor(primary) }
}
