/*
 * Draws a Material Design glyph, turning a size name into points and a missing colour into white
 * or black by theme.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons'
import type { StyleProp, TextProps, TextStyle } from 'react-native'
import { useTheme } from '#/ui/theme/useTheme'

/**
 * Points for each size name; a number given as `size` is used as it is.
 */
const sizes = { xs: 12, sm: 16, md: 20, lg: 24, xl: 28 } as const

export type IconSize = keyof typeof sizes | number

export type IconProps = Omit<TextProps, 'style' | 'children'> & {
  /** A name of the Material Design Icons set. */
  name: string
  size?: IconSize
  /** "sub" or a colour. */
  color?: string | null
  style?: StyleProp<TextStyle>
  title?: string
}

/**
 * `title` is taken out here so that it does not reach the glyph component with the other props.
 */
export const Icon = ({ name, size = 'sm', color, title: _title, ...props }: IconProps) => {
  const { isDark, textSecondaryColor } = useTheme()
  // Without a label the glyph is hidden from screen readers, as it would add nothing to the text
  // around it.
  const label = props['aria-label'] ?? props.accessibilityLabel
  return (
    <MaterialCommunityIcons
      name={name as keyof typeof MaterialCommunityIcons.glyphMap}
      size={typeof size === 'string' ? (sizes[size] ?? size) : size}
      color={color === 'sub' ? textSecondaryColor : color || (isDark ? '#ffffff' : '#000000')}
      aria-hidden={!label}
      {...props}
    />
  )
}
