/*
 * Draws a visual as a small tile that fills its parent: a cropped picture for images, an icon for
 * the other kinds. The colors behind and of the icon come from `useGalleryColor`.
 */
import { StyleSheet, View } from 'react-native'
import { getVisualKind } from '#/club/documents/visualKinds'
import type { GalleryVisual as Visual } from '#/ui/components/GalleryContext'
import { Icon } from '#/ui/components/Icon'
import { StoredImage } from '#/ui/components/StoredImage'
import { useGalleryColor } from '#/ui/components/useGalleryColor'

const iconSize = 42
/**
 * Images have no entry, since they take the other branch. A link shares the icon of a plain file
 * here, while the full page gives it one of its own.
 */
const icons = { video: 'movie', pdf: 'file-pdf-box', link: 'file', file: 'file' }

export const GalleryVisualSmall = ({ visual: { url, mimeType } }: { visual: Visual }) => {
  const { backgroundColor, color } = useGalleryColor()
  const kind = getVisualKind(mimeType)
  return (
    <View style={[styles.box, { backgroundColor }]}>
      {kind === 'image' ? (
        <StoredImage
          source={{ uri: url }}
          contentFit="cover"
          iconSize={iconSize}
          iconColor={color}
          style={styles.picture}
        />
      ) : (
        <Icon name={icons[kind]} size={iconSize} color={color} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
})
