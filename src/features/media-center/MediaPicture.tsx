/*
 * Draws one picture, or an icon in its place, on a background from useGalleryColor. With
 * contentFit "contain" the picture is scaled without cropping, so that background shows wherever
 * the proportions differ. Frame and picture both take 100% of their parent, which therefore has to
 * have a size of its own.
 */
import { StyleSheet, View } from 'react-native'
import { Image } from '#/ui/components/Image'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { PICTURE_ICON_SIZE } from './mediaCenterSizes'

type Props = {
  uri?: string | null
  /** Where there is no picture. */
  iconName: string
  /** Where the picture can't be loaded. */
  brokenIconName?: string
  iconSize?: number
}

/** Fills its frame with a whole picture. */
export const MediaPicture = ({
  uri,
  iconName,
  brokenIconName = 'image-broken-variant',
  iconSize = PICTURE_ICON_SIZE,
}: Props) => {
  // One call gives both colours, so the icon and the background it lies on come from the same
  // pair.
  const { backgroundColor, color } = useGalleryColor()
  return (
    <View style={[styles.frame, { backgroundColor }]}>
      <Image
        source={{ uri }}
        contentFit="contain"
        emptyIcon={iconName}
        fallbackIcon={brokenIconName}
        iconSize={iconSize}
        iconColor={color}
        style={styles.picture}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { ...FULLY_CENTER, width: '100%', height: '100%' },
  picture: { width: '100%', height: '100%' },
})
