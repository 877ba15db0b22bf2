import { type ImageErrorEventData, Image as PlatformImage, type ImageProps as PlatformProps } from 'expo-image'
import { type ReactNode, useContext, useEffect, useEffectEvent, useState } from 'react'
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { useTheme } from '#/ui/theme/useTheme'
import { convertUrlToVisualGallery } from './convertUrlToVisualGallery'
import { GalleryContext } from './GalleryContext'
import { Icon } from './Icon'
import { ImageLoading } from './ImageLoading'
import { PressArea } from './PressArea'

export type PictureSource = { uri?: string | null; cache?: 'force-cache' }

export type ImageProps = Omit<PlatformProps, 'source' | 'style' | 'onError' | 'onLoadEnd'> & {
  source?: PictureSource | null
  style?: StyleProp<ImageStyle>
  /** A spinner over the picture while it loads. */
  enabledLoading?: boolean
  /** Drawn when there is no picture, in place of the glyph. */
  fallbackImage?: ReactNode
  fallbackIcon?: string
  /** The glyph where there is no address; `fallbackIcon` when absent. */
  emptyIcon?: string
  iconSize?: number
  iconColor?: string
  hideImageOnError?: boolean
  /** A tap opens the picture in the gallery. */
  allowGalleryClick?: boolean
  onError?: (event: ImageErrorEventData) => void
  /** Also called when there is nothing to load. */
  onLoadEnd?: () => void
}

/** A remote picture. */
export const Image = (props: ImageProps) => {
  const uri = props.source?.uri
  // The key remounts `Picture` when the address changes, so a failure or spinner of the former
  // picture does not carry over to the next. An empty address counts as none.
  return uri ? <Picture key={uri} {...props} uri={uri} /> : <NoPicture {...props} />
}

const NoPicture = ({ onLoadEnd, emptyIcon, ...props }: ImageProps) => {
  const reportEnd = useEffectEvent(() => onLoadEnd?.())
  // Reports once on mount, so that a caller waiting for the end of loading is not left waiting.
  // The effect event reads the current `onLoadEnd` without making it a dependency.
  useEffect(() => reportEnd(), [])
  return <Fallback {...props} glyph={emptyIcon ?? props.fallbackIcon} />
}

const Fallback = ({
  glyph = 'image-broken-variant',
  hideImageOnError,
  fallbackImage,
  iconSize = 25,
  iconColor,
  style,
  testID,
}: ImageProps & { glyph?: string }) => {
  const { disabled } = useTheme()
  // The order matters: hiding comes first, then the caller's own image, and the glyph last.
  if (hideImageOnError) return null
  if (fallbackImage) return fallbackImage
  return (
    <View style={[style as StyleProp<ViewStyle>, styles.centered]} testID={testID}>
      <Icon name={glyph} size={iconSize} color={iconColor || disabled} />
    </View>
  )
}

const Picture = ({ uri, ...props }: ImageProps & { uri: string }) => {
  // The underscored props are taken out so that they do not reach the platform image; `Fallback`
  // still gets them through `props`.
  const {
    source: _source,
    style,
    enabledLoading = false,
    fallbackImage: _fallbackImage,
    fallbackIcon,
    emptyIcon: _emptyIcon,
    iconSize: _iconSize,
    iconColor: _iconColor,
    hideImageOnError: _hideImageOnError,
    allowGalleryClick,
    onError,
    onLoadEnd,
    ...imageProps
  } = props
  const { textColor } = useTheme()
  const gallery = useContext(GalleryContext)
  const [hasFailed, setHasFailed] = useState(false)
  // `enabledLoading` counts only at mount here: switching it on later adds the frame but no
  // spinner.
  const [isLoading, setIsLoading] = useState(enabledLoading)
  // Must stay below the hooks, because React needs the same hooks in the same order on each
  // render.
  if (hasFailed) return <Fallback {...props} glyph={fallbackIcon} />

  const canOpen = Boolean(gallery && allowGalleryClick)
  // A framed picture gives its `style` to the frame and fills it, so that the spinner and the
  // press area cover exactly the same box.
  const isFramed = canOpen || enabledLoading
  const picture = (
    <PlatformImage
      {...imageProps}
      // Without any, a browser's screen reader reads the address.
      accessibilityLabel={imageProps.accessibilityLabel ?? imageProps.alt ?? ''}
      source={{ uri }}
      style={isFramed ? StyleSheet.absoluteFill : style}
      onError={(event) => {
        // An event without an error is ignored: the caller hears nothing and the picture stays.
        if (!event.error) return
        onError?.(event)
        // Final for this address: nothing sets it back, so another try needs a remount.
        setHasFailed(true)
      }}
      onLoadEnd={() => {
        onLoadEnd?.()
        setIsLoading(false)
      }}
    />
  )
  if (!isFramed) return picture
  const frameStyle = [style as StyleProp<ViewStyle>, styles.frame]
  const spinner = isLoading && (
    <View style={[StyleSheet.absoluteFill, styles.centered]}>
      <ImageLoading color={textColor} />
    </View>
  )
  if (!canOpen) {
    return (
      <View style={frameStyle}>
        {picture}
        {spinner}
      </View>
    )
  }
  // Presses are held off while the spinner shows. The label falls back to a translated word, so
  // the area has a name even without a caller's label.
  return (
    <PressArea
      style={frameStyle}
      disabled={isLoading}
      aria-label={props.accessibilityLabel ?? translate('see')}
      onPress={() => gallery?.onOpenGallery([convertUrlToVisualGallery(uri)])}
    >
      {picture}
      {spinner}
    </PressArea>
  )
}

const styles = StyleSheet.create({
  centered: { alignItems: 'center', justifyContent: 'center' },
  frame: { overflow: 'hidden' },
})
