import { getContrastColor } from '#/ui/theme/colors'
import type { ThemeValue } from '#/ui/theme/ThemeContext'

type Colors = Pick<ThemeValue, 'usingProfileTheme' | 'isDark' | 'primary' | 'secondary' | 'background'>

/** The colours behind the user's card. */
export const getProfileBackgroundColors = ({ usingProfileTheme, isDark, primary, secondary, background }: Colors) => {
  if (usingProfileTheme) return { backgroundColor: secondary, textColor: getContrastColor(secondary) }
  if (isDark) return { backgroundColor: background.default, textColor: primary }
  return { backgroundColor: primary, textColor: getContrastColor(primary) }
}
