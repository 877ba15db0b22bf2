import { darken, getContrastColor, lighten } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'

/** The frame behind pictures and document thumbnails, and what is drawn on it. */
export const useGalleryColor = () => {
  const { isDark, background } = useTheme()
  const backgroundColor = isDark ? lighten(background.paper, 0.1) : darken(background.paper, 0.1)
  return { backgroundColor, color: getContrastColor(backgroundColor) }
}
