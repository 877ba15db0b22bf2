import { SvgXml } from 'react-native-svg'
import { getContrastColor } from '#/ui/theme/colors'
import { getReadableColor } from '#/ui/theme/getReadableColor'
import { useTheme } from '#/ui/theme/useTheme'

type Props = {
  /** A whole SVG document, as the back end sends it. */
  svg?: string | null
  color?: string | null
  size?: number
  /** Marks a detail of an event. */
  isSub?: boolean
}

/** The drawing has colours of its own. */
export const didSvgHaveFill = (svg: string): boolean =>
  [...svg.matchAll(/\sfill="([^"]*)"/g)].some(([, value]) => value !== 'none')

/** Draws shapes only, never markup; a document that can't be read draws nothing. */
export const EventSvgIcon = ({ svg, color, size = 18, isSub }: Props) => {
  const theme = useTheme()
  const { background, isDark, textSecondaryColor } = theme
  if (!svg) return null
  const wanted = color || (isSub ? textSecondaryColor : getContrastColor(background.paper))
  // Dark colours are lost in the dark; a light one still shows on a light screen, and a yellow card has to be yellow.
  const fill = isDark ? getReadableColor(wanted, theme) : wanted
  return (
    <SvgXml xml={svg} width={size} height={size} {...(!didSvgHaveFill(svg) && { fill })} onError={() => undefined} />
  )
}
