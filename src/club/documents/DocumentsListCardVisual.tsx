/*
 * Fills a fixed-height box with a preview that is chosen by the document's MIME type. The record
 * is first turned into a gallery visual, which replaces a missing type or address by an empty
 * string. Pictures and videos become a touchable area that calls onPress. PDFs and the remaining
 * files are handed to GalleryDownload, which brings its own button and never receives onPress.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '#/ui/components/Icon'
import { StoredImage } from '#/ui/components/StoredImage'
import { Touchable } from '#/ui/components/Touchable'
import { Typography } from '#/ui/components/Typography'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { getDocumentVisual } from './documentHelpers'
import type { DocumentRecord } from './documentRecords'
import { GalleryDownload } from './GalleryDownload'

type Props = { document: DocumentRecord; onPress: () => void }

/** What a card shows of its document. Pictures and videos open in the gallery, other files outside the app. */
export const DocumentsListCardVisual = (props: Props) => {
  const { backgroundColor } = useGalleryColor()
  return (
    <View style={[styles.box, { backgroundColor }]}>
      <Preview {...props} />
    </View>
  )
}

const Preview = ({ document, onPress }: Props) => {
  const { color } = useGalleryColor()
  const { title } = document
  const visual = getDocumentVisual(document)
  const { mimeType } = visual
  const isVideo = mimeType.includes('video')
  // The tests look for a part of the MIME type, so 'application/pdf' matches 'pdf'. The PDF branch
  // differs from the next one just by its icon.
  if (mimeType.includes('pdf')) return <GalleryDownload visual={visual} color={color} iconName="file-pdf-box" />
  // A document without a MIME type ends here too: its type is '', which contains neither 'video'
  // nor 'image', so it gets the default icon.
  if (!isVideo && !mimeType.includes('image')) return <GalleryDownload visual={visual} color={color} />
  return (
    <Touchable aria-label={title} onPress={onPress} style={styles.fill}>
      {isVideo ? (
        <>
          <Icon name="play-circle-outline" size={50} color={color} />
          <Typography fontSize="2xs" isTruncated marginTop={4} color={color}>
            {title}
          </Typography>
        </>
      ) : (
        <StoredImage
          source={{ uri: visual.url }}
          contentFit="contain"
          fallbackIcon="image-broken-variant"
          iconSize={50}
          iconColor={color}
          style={styles.picture}
        />
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  box: { width: '100%', height: 150, borderRadius: 10, overflow: 'hidden' },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
})
