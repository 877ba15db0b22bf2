import { withAlpha } from '#/ui/theme/colors'

const white = '#ffffff'
const black = '#000000'

/** What stands on the ground is black on light, or white on dark. */
export const getPitchColors = (isDark: boolean) => ({
  text: isDark ? white : black,
  edge: isDark ? black : white,
  /** Lets the ground shine through. */
  surface: withAlpha(isDark ? black : white, 0.75),
})
