import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  /** Covers the picture; otherwise a band along its top edge, which lets touches through to the video's controls. */
  isCovering?: boolean
  children: ReactNode
}

export const VideoOverlayWrapper = ({ isCovering, children }: Props) => (
  <View style={[styles.shade, isCovering ? styles.cover : styles.band]}>{children}</View>
)

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: '#000000DD' },
  cover: { bottom: 0, justifyContent: 'center' },
  band: { pointerEvents: 'none' },
})
