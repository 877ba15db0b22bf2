/*
 * Draws a document as a full page of a carousel: a background, a dark shade over it, and the title
 * with its type on top. The file's mime type decides whether the background is a picture or a
 * GalleryDownload. The card itself takes the press, whatever is drawn in it.
 */
import { StyleSheet, View } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { GalleryDownload } from '#/club/documents/GalleryDownload'
import { getVisualKind } from '#/club/documents/visualKinds'
import { Card } from '#/ui/components/Card'
import { Typography } from '#/ui/components/Typography'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { THEME_SPACING } from '#/ui/theme/spacing'
import { DocumentTypeChip } from './DocumentTypeChip'
import { MediaPicture } from './MediaPicture'

export const CAROUSEL_HEIGHT = 300

type Props = { document: MediaDocument; width: number; onPressVisual: () => void }

/** One page of the important documents. */
export const CarouselCard = ({ document, width, onPressVisual }: Props) => {
  const { backgroundColor } = useGalleryColor()
  return (
    <Card
      disabledPadding
      hideElevation
      backgroundColor={backgroundColor}
      onPress={onPressVisual}
      style={[styles.card, { width }]}
    >
      <Background document={document} />
      <View style={styles.shade} />
      <View style={styles.texts}>
        <Typography bold numberOfLines={1} color="#ffffff" style={{ width: width * titleShare }}>
          {document.title}
        </Typography>
        <DocumentTypeChip mimeType={document.fileMimeType} style={styles.chip} />
      </View>
    </Card>
  )
}

/**
 * Part of the page's width that the title may take: 117 on a page of 390.
 */
const titleShare = 0.3

/** Nothing for files that the app doesn't show itself. */
const getPicture = ({ fileMimeType, illustration, file }: MediaDocument) => {
  if (fileMimeType?.includes('link')) return { iconName: 'link' }
  // An image without an illustration is shown from its own file. A video below gets no such
  // fallback, since its file is not a picture.
  if (fileMimeType?.includes('image')) return { uri: illustration || file, iconName: 'image' }
  if (getVisualKind(fileMimeType) === 'video') return { uri: illustration, iconName: 'play-circle-outline' }
}

const Background = ({ document }: { document: MediaDocument }) => {
  const { color } = useGalleryColor()
  const picture = getPicture(document)
  // Links, images and videos end here, even without a uri, because an icon name comes with each of
  // them.
  if (picture) return <MediaPicture {...picture} />
  const { title = '', file, fileMimeType } = document
  // A pdf has an icon of its own and no title as label; other files show their title.
  const isPdf = fileMimeType?.includes('pdf')
  return (
    <GalleryDownload
      visual={{ url: file ?? '', mimeType: fileMimeType ?? '', label: isPdf ? '' : title }}
      color={color}
      iconName={isPdf ? 'file-pdf-box' : 'file'}
    />
  )
}

/**
 * Shade and texts lie over the background and ignore pointers, so a press on them reaches what is
 * below instead of being lost.
 */
const styles = StyleSheet.create({
  card: { height: CAROUSEL_HEIGHT, borderRadius: 0 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#000000', opacity: 0.3, pointerEvents: 'none' },
  texts: { position: 'absolute', top: 180, padding: 20, gap: THEME_SPACING, pointerEvents: 'none' },
  chip: { alignSelf: 'flex-start' },
})
