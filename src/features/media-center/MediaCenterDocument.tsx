/*
 * Draws a document as a small picture in a clipped box: the MIME type picks the icon, and the
 * illustration or the file itself gives the picture.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { MediaPicture } from './MediaPicture'

type Props = { document: MediaDocument; width?: number; height?: number; style?: StyleProp<ViewStyle> }

const icons = { pdf: 'file-pdf-box', video: 'play-circle-outline', image: 'image', link: 'link' }

const getPicture = ({ fileMimeType, illustration, file }: MediaDocument) => {
  // The first key found inside the MIME type wins: application/pdf gives file-pdf-box. A missing
  // or unmatched type leaves both names undefined.
  const [kind, iconName] = Object.entries(icons).find(([word]) => fileMimeType?.includes(word)) ?? []
  if (!iconName) return { iconName: 'file' }
  // Only an image can stand in for its own illustration: an image/png without one uses its file, a
  // video without one gets a null uri and its icon name.
  return { uri: illustration || (kind === 'image' ? file : null), iconName }
}

/** The small picture of a document. */
export const MediaCenterDocument = ({ document, width = 180, height = 150, style }: Props) => (
  <View style={[styles.box, { width, height }, style]}>
    <MediaPicture {...getPicture(document)} />
  </View>
)

const styles = StyleSheet.create({ box: { overflow: 'hidden' } })
