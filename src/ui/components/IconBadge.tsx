/*
 * Puts an icon on a padded tile and picks the icon's colour for contrast with the tile's, so that
 * callers choose just one colour.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { getContrastColor } from '#/ui/theme/colors'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { AnyIcon } from './AnyIcon'
import type { ColoredIcon } from './Button'

type Props = {
  icon?: string | ColoredIcon | null
  /** The tile's colour; the theme's primary one when absent. */
  color?: string | null
  size?: number
  /**
   * The radius becomes `size`, which makes a full circle as long as the padding is at most half
   * the size.
   */
  isRounded?: boolean
  disabled?: boolean
  style?: StyleProp<ViewStyle>
}

/** An icon on a coloured tile. */
export const IconBadge = ({ icon, color, size = 18, isRounded, disabled, style }: Props) => {
  const theme = useTheme()
  // `disabled` beats a given colour, and an empty colour falls back to the primary one as null
  // does.
  const backgroundColor = disabled ? theme.disabled : color || theme.primary
  return (
    <View style={[{ backgroundColor, padding: THEME_SPACING, borderRadius: isRounded ? size : 5 }, style]}>
      <AnyIcon icon={icon} size={size} color={getContrastColor(backgroundColor)} />
    </View>
  )
}
