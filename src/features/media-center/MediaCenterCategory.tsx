/*
 * Draws the picture of a category in a box of a given size, with the same folder icon for both
 * icon props of MediaPicture.
 */
import { StyleSheet, View } from 'react-native'
import type { MediaCategory } from '#/api/services/notes'
import { MediaPicture } from './MediaPicture'

type Props = { category: MediaCategory; width?: number; height?: number }

export const MediaCenterCategory = ({ category: { image }, width = 120, height = 150 }: Props) => (
  <View style={[styles.picture, { width, height }]}>
    <MediaPicture uri={image} iconName="folder-outline" brokenIconName="folder-outline" />
  </View>
)

/**
 * The clipping makes the rounded corners cut the picture; only the top ones are round.
 */
const styles = StyleSheet.create({
  picture: { overflow: 'hidden', borderTopLeftRadius: 10, borderTopRightRadius: 10 },
})
