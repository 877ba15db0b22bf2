import { SvgXml } from 'react-native-svg'
import { useTheme } from '#/ui/theme/useTheme'

export type SvgIconProps = {
  /** A whole SVG document, whose drawing takes one colour. */
  xml: string
  size?: number
  width?: number
  height?: number
  color?: string
}

/** What the app's own drawings take. */
export type DrawingProps = Pick<SvgIconProps, 'size' | 'color'>
export type SportIconProps = DrawingProps & { sportId?: string | null }

/** Documents also come with records: one that can't be read draws nothing. */
export const SvgIcon = ({ xml, size = 16, width = size, height = size, color }: SvgIconProps) => {
  const { isDark } = useTheme()
  return (
    <SvgXml
      xml={xml}
      width={width}
      height={height}
      fill={color || (isDark ? '#ffffff' : '#000000')}
      onError={() => {}}
    />
  )
}
