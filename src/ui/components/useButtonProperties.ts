/*
 * Turns a button's variant, colour and state into the colours, padding and text decoration to draw
 * it with. The wanted colour is resolved against the theme first, then spread over background,
 * border and text by variant. The ripple is derived last, from the result.
 */
import { darken, getContrastColor, getContrastRatio, lighten, withAlpha } from '#/ui/theme/colors'
import type { Theme } from '#/ui/theme/generateTheme'
import { useTheme } from '#/ui/theme/useTheme'

export type ButtonVariant = 'contained' | 'half-contained' | 'outlined' | 'ghost' | 'underline'

export type ButtonColorProps = {
  variant?: ButtonVariant
  /** "primary", "secondary", "text", "sub" or a colour. */
  color?: string | null
  disabled?: boolean
  loading?: boolean
  isSmall?: boolean
  /** Paler: one of several choices, but not the chosen one. */
  notSelected?: boolean
  lightenDarkenRatio?: number
}

type ButtonColors = { backgroundColor?: string; borderColor?: string; textColor?: string }

const darkGlyphContrast = 3

/**
 * A colour with a contrast of at least 3 to white counts as dark and gets a lighter ripple. Black,
 * at 21, is lightened; white, at 1, is darkened.
 */
export const getRippleColor = (color: string) =>
  getContrastRatio(color, '#ffffff') >= darkGlyphContrast ? lighten(color, 0.5) : darken(color, 0.5)

const getTextColor = ({ isDark }: Theme) => (isDark ? '#ffffff' : '#000000')

const getBaseColor = (theme: Theme, { variant, color, notSelected, lightenDarkenRatio = 0.5 }: ButtonColorProps) => {
  // A contained button fills its area with the colour; the other variants draw text or lines in it
  // and take the theme's readable set.
  const { primary, secondary } = variant === 'contained' ? theme : theme.readable
  const names: Record<string, string> = {
    primary,
    secondary,
    text: getTextColor(theme),
    sub: theme.disabled,
  }
  // A string that is none of the four names is taken as a colour itself. Without one the result
  // stays undefined, so that each variant can choose its own default; `notSelected` settles on a
  // paler primary instead.
  const base = color ? (names[color] ?? color) : undefined
  return notSelected ? lighten(base ?? primary, lightenDarkenRatio) : base
}

const getColors = (theme: Theme, props: ButtonColorProps): ButtonColors => {
  const { variant = 'contained', disabled, loading } = props
  // The variant is passed on with its default filled in, since `getBaseColor` would treat
  // undefined as not contained.
  const base = getBaseColor(theme, { ...props, variant })
  const inactive = disabled || loading ? theme.disabled : undefined
  switch (variant) {
    case 'contained': {
      const backgroundColor = inactive ?? base ?? theme.primary
      return { backgroundColor, textColor: getContrastColor(backgroundColor) }
    }
    case 'half-contained':
      return {
        backgroundColor: withAlpha(disabled ? theme.disabled : (base ?? theme.readable.primary), 0.1),
        textColor: base ?? (disabled ? theme.disabled : theme.readable.primary),
      }
    case 'outlined': {
      const textColor = inactive ?? base ?? theme.readable.primary
      return { textColor, borderColor: textColor }
    }
    case 'ghost':
    case 'underline':
      // Without a colour these two look like ordinary text, not like a primary button.
      return { textColor: inactive ?? base ?? getTextColor(theme) }
    default:
      return {}
  }
}

export const useButtonProperties = (props: ButtonColorProps) => {
  const { variant, color, disabled, loading, isSmall, notSelected, lightenDarkenRatio } = props
  const theme = useTheme()
  const colors = getColors(theme, { variant, color, disabled, loading, notSelected, lightenDarkenRatio })
  // Outlined, ghost and underline buttons have no background, so their ripple comes from the text
  // colour.
  const rippleSource = colors.backgroundColor ?? colors.textColor
  return {
    ...colors,
    rippleColor: rippleSource ? getRippleColor(rippleSource) : undefined,
    paddingY: isSmall ? 8 : 10,
    paddingX: 12,
    textDecoration: variant === 'underline' ? ('underline' as const) : undefined,
  }
}
