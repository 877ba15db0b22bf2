/*
 * Shows the top of an exercise card: the picture, or an icon for the type of the first visual, or
 * nothing when there is no visual at all. A picture that fails to load gives way to a broken-image
 * icon.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { StoredImage } from '#/ui/components/StoredImage'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { cardRows } from './exerciseCardLayout'

type Props = {
  image: string | null
  /** Of the first visual, null without one. */
  fallbackType: string | null
}

const iconSize = 50

const getIconName = (mimeType: string) => {
  // The streaming type is compared on its own, as it doesn't contain "video".
  if (mimeType.includes('video') || mimeType === 'application/x-mpegURL') return 'movie'
  return mimeType.includes('pdf') ? 'file-pdf-box' : 'file'
}

export const ExerciseCardVisual = ({ image, fallbackType }: Props) => {
  const { backgroundColor, color } = useGalleryColor()
  const [isBroken, setIsBroken] = useState(false)
  // Compares with null, because an empty type still stands for a visual and gets the file icon.
  if (!image && fallbackType === null) return null
  // A broken picture keeps its 150 points, because the card's height was computed for a picture
  // and doesn't learn of the failure.
  const height = image || isBroken ? cardRows.image : cardRows.otherVisual
  const icon = isBroken ? 'image-broken-variant' : getIconName(fallbackType ?? '')
  return (
    <View style={[styles.frame, { backgroundColor, height }]}>
      {image && !isBroken ? (
        <StoredImage
          source={{ uri: image }}
          contentFit="contain"
          style={styles.image}
          onError={() => setIsBroken(true)}
        />
      ) : (
        <Icon name={icon} size={iconSize} color={color} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: '100%', borderRadius: 10, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  image: { width: '100%', height: '100%' },
})
