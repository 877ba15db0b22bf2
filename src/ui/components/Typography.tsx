/*
 * Draws text in the sizes and colours of the theme. The props are gathered into one computed
 * style, followed by `_dark` or `_light` for the current theme and then by `style`, so the later
 * ones win. What isn't a styling prop goes on to `Text`.
 */
import type { ReactNode } from 'react'
import { PixelRatio, type StyleProp, Text, type TextProps, type TextStyle } from 'react-native'
import { decodeUnicodeEmoji } from '#/ui/richtext/codec'
import { useTheme } from '#/ui/theme/useTheme'
import { getTruncatedLines } from './truncatedLines'

/**
 * Each line height is one and a half times its font size.
 */
const fontSizes = {
  '2xs': { fontSize: 10, lineHeight: 15 },
  xs: { fontSize: 12, lineHeight: 18 },
  sm: { fontSize: 14, lineHeight: 21 },
  md: { fontSize: 16, lineHeight: 24 },
  lg: { fontSize: 18, lineHeight: 27 },
  xl: { fontSize: 20, lineHeight: 30 },
  '2xl': { fontSize: 24, lineHeight: 36 },
} as const

export type FontSize = keyof typeof fontSizes | number

/**
 * Style entries that can be given as plain props. A new one must also be taken out of the props
 * and put into `computedStyle`, or it would reach `Text` as a prop without styling anything.
 */
type CopiedStyle = Pick<
  TextStyle,
  | 'textAlign'
  | 'textTransform'
  | 'height'
  | 'flex'
  | 'alignSelf'
  | 'width'
  | 'maxWidth'
  | 'maxHeight'
  | 'marginTop'
  | 'marginBottom'
  | 'marginLeft'
  | 'marginRight'
  | 'marginHorizontal'
  | 'paddingVertical'
>

export type TypographyProps = Omit<TextProps, 'adjustsFontSizeToFit'> &
  CopiedStyle & {
    /**
     * Ignored with `sub`, which sets `2xs`.
     */
    fontSize?: FontSize
    /** Small secondary text. */
    sub?: boolean
    /** "primary", "secondary", "sub" or a colour. */
    color?: string | null
    bold?: boolean
    italic?: boolean
    underline?: boolean
    strikeThrough?: boolean
    /** One line, or two of large letters, ending in an ellipsis. Where there is room for one alone, set `numberOfLines`. */
    isTruncated?: boolean
    /** The text holds emojis as escape sequences. */
    allowEmojis?: boolean
    /** The text may shrink to this share of its size to fit its box. */
    adjustsFontSizeToFit?: number
    _dark?: StyleProp<TextStyle>
    _light?: StyleProp<TextStyle>
    children?: ReactNode
  }

/**
 * A plain number keeps the line height of `sm`, which is 21, whatever its size; `style` can set
 * another.
 */
const getSize = (fontSize: FontSize) =>
  typeof fontSize === 'string' && fontSize in fontSizes
    ? fontSizes[fontSize]
    : { fontSize: fontSize as number, lineHeight: fontSizes.sm.lineHeight }

/**
 * Underline wins when both are set.
 */
const getDecoration = (underline?: boolean, strikeThrough?: boolean) => {
  if (underline) return 'underline'
  return strikeThrough ? 'line-through' : 'none'
}

export const Typography = ({
  fontSize = 'sm',
  sub,
  color,
  bold,
  italic,
  underline,
  strikeThrough,
  isTruncated,
  numberOfLines = isTruncated ? getTruncatedLines(PixelRatio.getFontScale()) : undefined,
  allowEmojis,
  adjustsFontSizeToFit,
  _dark,
  _light,
  style,
  children,
  textAlign,
  textTransform,
  height,
  flex,
  alignSelf,
  width,
  maxWidth,
  maxHeight,
  marginTop,
  marginBottom,
  marginLeft,
  marginRight,
  marginHorizontal,
  paddingVertical,
  ...textProps
}: TypographyProps) => {
  const theme = useTheme()
  const names: Record<string, string> = {
    ...theme.readable,
    sub: theme.textSecondaryColor,
  }
  // An empty or null `color` counts as none. The result is first looked up as a name and otherwise
  // used as it is: "sub" becomes the secondary text colour, while "#ff0000" isn't a name and
  // stays.
  const chosenColor = color || (sub ? 'sub' : theme.textColor)
  const computedStyle: TextStyle = {
    ...getSize(sub ? '2xs' : fontSize),
    textAlign,
    textTransform,
    height,
    flex,
    alignSelf,
    width,
    maxWidth,
    maxHeight,
    marginTop,
    marginBottom,
    marginLeft,
    marginRight,
    marginHorizontal,
    paddingVertical,
    color: names[chosenColor] ?? chosenColor,
    textDecorationLine: getDecoration(underline, strikeThrough),
    fontWeight: bold ? '700' : undefined,
    fontStyle: italic ? 'italic' : undefined,
  }
  // Escape sequences are decoded only when the child is a single string; mixed children pass
  // unchanged.
  return (
    <Text
      numberOfLines={numberOfLines}
      adjustsFontSizeToFit={adjustsFontSizeToFit !== undefined}
      minimumFontScale={adjustsFontSizeToFit}
      {...textProps}
      style={[computedStyle, theme.isDark ? _dark : _light, style]}
    >
      {allowEmojis && typeof children === 'string' ? decodeUnicodeEmoji(children) : children}
    </Text>
  )
}
