/*
 * Shows one document in large, choosing the view from its MIME type: a cover with a link button
 * for a PDF or a link, a player for a video, the file itself for an image, and a download for the
 * rest. The outer box sets the size and clips what is inside; its background and the parts drawn
 * on it share the colors of useGalleryColor.
 */
import { useState } from 'react'
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { GalleryDownload } from '#/club/documents/GalleryDownload'
import { ExternalLinkButton } from '#/ui/components/ExternalLinkButton'
import { Icon } from '#/ui/components/Icon'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { VideoPlayer } from '#/ui/video/VideoPlayer'
import { MediaPicture } from './MediaPicture'
import { PICTURE_ICON_SIZE } from './mediaCenterSizes'

type Props = { document: MediaDocument; width?: DimensionValue; height?: DimensionValue; style?: StyleProp<ViewStyle> }

/** The large picture, player or file card of a document. */
export const MediaCenterDocumentVisual = ({ document, width = 120, height = 300, style }: Props) => {
  const { backgroundColor } = useGalleryColor()
  return (
    <View style={[styles.box, { width, height, backgroundColor }, style]}>
      <Visual document={document} />
    </View>
  )
}

const Visual = ({ document }: { document: MediaDocument }) => {
  const { color } = useGalleryColor()
  const { file, fileMimeType } = document
  // A substring test: video/mp4 counts as video. Without a MIME type it gives undefined for each
  // kind, which leads to the download at the end.
  const is = (kind: string) => fileMimeType?.includes(kind)
  if (is('pdf')) return <Cover document={document} iconName="file-pdf-box" />
  if (is('video')) return <Video document={document} />
  if (is('image')) return <MediaPicture uri={file} iconName="image" />
  if (is('link')) return <Cover document={document} iconName="link" />
  return <GalleryDownload visual={{ url: file ?? '', mimeType: fileMimeType ?? '', label: '' }} color={color} />
}

/** Stands for what the browser opens. */
const Cover = ({ document: { illustration, file }, iconName }: { document: MediaDocument; iconName: string }) => {
  // The button lies over the picture, so it is filled when there is an illustration and only
  // outlined when there is none.
  const { color } = useGalleryColor()
  return (
    <>
      <MediaPicture uri={illustration} iconName={iconName} />
      <ExternalLinkButton
        url={file}
        variant={illustration ? 'contained' : 'outlined'}
        color={color}
        borderRadius="full"
        endIconName="open-in-new"
        style={styles.button}
      />
    </>
  )
}

const Video = ({ document: { title, file } }: { document: MediaDocument }) => {
  const { color } = useGalleryColor()
  // Nothing sets this back to false, so a failed player stays replaced by the icon until the
  // component is mounted anew. MediaCenterDocumentsDetails does that with a key for each document
  // id.
  const [hasFailed, setHasFailed] = useState(false)
  if (hasFailed) {
    return (
      <View style={styles.centered}>
        <Icon name="image-broken-variant" size={PICTURE_ICON_SIZE} color={color} />
      </View>
    )
  }
  return (
    <VideoPlayer
      sourceUri={file ?? undefined}
      videoLabel={title}
      enabledAutoPlay
      allowsPictureInPicture
      onError={() => setHasFailed(true)}
    />
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  centered: { ...FULLY_CENTER, flex: 1 },
  button: { position: 'absolute', bottom: THEME_SPACING_2, alignSelf: 'center' },
})
