/*
 * Draws a round picture with an optional ring and a badge over its lower right corner. The size
 * gives an outer box, the ring is taken off inside it, and the picture and its fallback share the
 * disc that remains. One disc colour, picked from the props, the loading state and the theme,
 * fills the ring, the fallback and the badge, and the glyphs and letters take their contrast from
 * it. Loading isn't stored as a flag but follows from comparing the current uri with the last one
 * that ended.
 */
import { type ReactNode, useState } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { getContrastColor } from '#/ui/theme/colors'
import { useTheme } from '#/ui/theme/useTheme'
import { type AvatarSize, getAvatarSize } from './getAvatarSize'
import { Icon } from './Icon'
import { Image, type ImageProps } from './Image'

export type AvatarProps = Omit<ImageProps, 'style' | 'children' | 'borderRadius'> & {
  size?: AvatarSize
  /** Shown without a picture; anything but a text gives the glyph of a person. */
  children?: ReactNode
  /**
   * When this is null or empty, borderColor fills the disc, and after that a theme colour.
   */
  bgColor?: string | null
  borderColor?: string | null
  /**
   * The ring grows inwards, so a wider one shrinks the picture and leaves the avatar's outer size
   * alone.
   */
  borderWidth?: number
  /**
   * Wins over badgeIconName when both are given.
   */
  badge?: ReactNode
  badgeIconName?: string
  /**
   * Also positions a custom badge, though only the glyph's box takes its width and height from it.
   * The default is a fifth of the inner disc.
   */
  badgeSize?: number
  badgeStyle?: StyleProp<ViewStyle>
  disabledBackgroundBadge?: boolean
  style?: StyleProp<ViewStyle>
  /**
   * Goes to the picture and to the fallback disc alike, so both keep the same shape.
   */
  imageStyle?: StyleProp<ViewStyle>
}

/** A person as a disc: the picture or, without one, a letter, a number or the glyph of a person. */
export const Avatar = ({
  size,
  source,
  children,
  bgColor,
  borderColor,
  borderWidth = 0,
  badge,
  badgeIconName,
  badgeSize,
  badgeStyle,
  disabledBackgroundBadge,
  style,
  imageStyle,
  onLoadEnd,
  ...imageProps
}: AvatarProps) => {
  const { primary, background } = useTheme()
  // An empty uri counts as no picture, so it never puts the avatar into the loading state.
  const uri = source?.uri || null
  const [endedUri, setEndedUri] = useState<string | null>(null)
  // Since the uris are compared, a changed source counts as loading in the same render, with no
  // flag to reset.
  const isLoading = uri !== null && endedUri !== uri

  const outerSize = getAvatarSize(size)
  // With an outer size of 40 and a ring of 2 on both sides, 36 is left for the picture.
  const innerSize = outerSize - 2 * borderWidth
  const discColor = bgColor || borderColor || (isLoading ? background.paperHighlight : primary)
  const readableColor = getContrastColor(discColor)
  // A radius in the caller's style, even 0, replaces the circle. It is read out here because the
  // ring and the disc need it as well as the frame.
  const borderRadius = StyleSheet.flatten(style)?.borderRadius ?? outerSize / 2
  const disc = { width: innerSize, height: innerSize, borderRadius }
  return (
    <View style={[{ width: outerSize, height: outerSize }, styles.frame, style]}>
      <View
        style={[
          styles.clipped,
          {
            width: outerSize,
            height: outerSize,
            borderRadius,
            borderWidth,
            borderColor: borderColor || discColor,
            backgroundColor: borderWidth ? discColor : undefined,
          },
        ]}
      >
        <Image
          {...imageProps}
          source={source}
          style={[disc, isLoading && { backgroundColor: discColor }, imageStyle as StyleProp<ImageStyle>]}
          onLoadEnd={() => {
            // Records the uri of the render that made this handler, so an ending reported for an
            // earlier picture doesn't mark a newer one as done.
            setEndedUri(uri)
            onLoadEnd?.()
          }}
          fallbackImage={
            <View style={[disc, styles.centered, { backgroundColor: discColor }, imageStyle]}>
              {typeof children === 'string' && children ? (
                <Text
                  allowFontScaling={false}
                  numberOfLines={1}
                  style={{ fontSize: innerSize / 2, lineHeight: innerSize, color: readableColor }}
                >
                  {children.toUpperCase()}
                </Text>
              ) : (
                <Icon name="account" size={innerSize / 2} color={readableColor} />
              )}
            </View>
          }
        />
      </View>
      <AvatarBadge
        badge={badge}
        glyph={badgeIconName}
        size={badgeSize ?? innerSize / 5}
        discSize={innerSize}
        color={readableColor}
        backgroundColor={disabledBackgroundBadge ? undefined : discColor}
        style={badgeStyle}
      />
    </View>
  )
}

type BadgeProps = {
  badge: ReactNode
  glyph?: string
  size: number
  discSize: number
  color: string
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
}

const AvatarBadge = ({ badge, glyph, size, discSize, color, backgroundColor, style }: BadgeProps) => {
  if (!badge && !glyph) return null
  // Puts the badge's centre an eighth of the disc in from the right and bottom edges. A disc of 40
  // with a badge of 8 gives 5 - 4 = 1; a badge of 20 gives -5 and hangs over the edge.
  const distance = discSize / 8 - size / 2
  return (
    <View
      style={[
        styles.badge,
        { right: distance, bottom: distance },
        !badge && { width: size, height: size },
        backgroundColor ? { backgroundColor, borderRadius: size / 2 } : null,
        style,
      ]}
    >
      {badge || <Icon name={glyph as string} size={size} color={color} />}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { position: 'relative' },
  // Some screens draw a ring thinner than it is, and leave the picture more room than it takes.
  clipped: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  centered: { alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', zIndex: 1, alignItems: 'center', justifyContent: 'center' },
})
