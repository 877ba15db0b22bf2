/*
 * Draws an event type's own SVG, or nothing when the type carries none.
 */
import { SvgIcon } from '#/ui/components/SvgIcon'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  /** A whole SVG document, as the type carries it. */
  svg?: string | null
  size?: number
  /**
   * Null or an empty text gives the colour that contrasts with the theme's paper background.
   */
  color?: string | null
}

export const EventTypesSvg = ({ svg, size = 18, color }: Props) => {
  const { background } = useTheme()
  return svg ? <SvgIcon xml={svg} size={size} color={color || getContrastColor(background.paper)} /> : null
}
