/*
 * Draws a horizontal strip of thumbnails and keeps the current one in its middle. The parent owns
 * `index`: a press only reports its position through `onPress`, and the strip scrolls once the new
 * index comes back as a prop. The list computes its offsets from a fixed item length instead of
 * measuring.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useReducedMotion } from '#/platform/reducedMotion'
import type { GalleryVisual as Visual } from '#/ui/components/GalleryContext'
import { Touchable } from '#/ui/components/Touchable'
import { VirtualList, type VirtualListRef } from '#/ui/components/VirtualList'
import { GalleryVisualSmall } from './GalleryVisualSmall'
import { THUMBNAIL_MARGIN, THUMBNAIL_SIZE } from './galleryMeasures'

type Props = { visuals: Visual[]; index: number; onPress: (index: number) => void }

/**
 * The square plus the margin on both sides: 60 + 2 * 5 = 70, so the thumbnail at index 3 starts at
 * 210. The margins in `thumbnail` must stay part of this sum, or scrolling lands beside the item.
 */
const length = THUMBNAIL_SIZE + 2 * THUMBNAIL_MARGIN

/** The strip that leads to each visual. */
export const GalleryThumbnails = ({ visuals, index, onPress }: Props) => {
  const list = useRef<VirtualListRef<Visual>>(null)
  const isMotionReduced = useReducedMotion()
  const showCurrent = (animated: boolean) => {
    // An index without a visual, as in an empty list, is skipped, so the list isn't asked for an
    // item it doesn't have.
    if (visuals[index]) list.current?.scrollToIndex({ index, viewPosition: 0.5, animated })
  }
  // Reads the newest visuals and motion setting without being a dependency of the effect, so a
  // change of the index alone starts a scroll.
  const followIndex = useEffectEvent(() => showCurrent(!isMotionReduced))
  useEffect(() => followIndex(), [index])
  return (
    <View style={styles.strip}>
      <VirtualList
        ref={list}
        horizontal
        data={visuals}
        keyExtractor={(_, position) => String(position)}
        renderItem={({ item, index: position }) => (
          <Touchable
            aria-label={item.label || String(position + 1)}
            aria-selected={position === index}
            onPress={() => onPress(position)}
            style={[styles.thumbnail, position === index && styles.current]}
          >
            <GalleryVisualSmall visual={item} />
          </Touchable>
        )}
        extraData={index}
        getItemLayout={(_, position) => ({ index: position, length, offset: length * position })}
        showsHorizontalScrollIndicator={false}
        // Before, the strip doesn't know its own middle.
        onLayout={() => showCurrent(false)}
        contentContainerStyle={styles.content}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { height: length },
  content: { flexGrow: 1, justifyContent: 'center' },
  thumbnail: {
    width: THUMBNAIL_SIZE,
    height: THUMBNAIL_SIZE,
    margin: THUMBNAIL_MARGIN,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#878787',
  },
  current: { borderWidth: 3, borderColor: '#ffffff' },
})
