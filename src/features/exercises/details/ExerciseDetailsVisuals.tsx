/*
 * Shows an exercise's visuals in a carousel and opens the gallery from a pressed picture. Each
 * visual is converted to a gallery entry, and its MIME type decides how the page is drawn: a
 * touchable image, a video player, or a download for anything else. Only images lead to the
 * gallery.
 */
import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { GalleryDownload } from '#/club/documents/GalleryDownload'
import { getVisualKind } from '#/club/documents/visualKinds'
import type { Exercise, ExerciseVisual } from '#/club/exercises/exerciseRecords'
import { translateExercise } from '#/i18n/toolkit'
import { useSignedAddress } from '#/session/useSignedAddress'
import { Carousel } from '#/ui/components/Carousel'
import type { GalleryVisual } from '#/ui/components/GalleryContext'
import { Icon } from '#/ui/components/Icon'
import { Spinner } from '#/ui/components/Spinner'
import { StoredImage } from '#/ui/components/StoredImage'
import { Touchable } from '#/ui/components/Touchable'
import { useGalleryColor } from '#/ui/components/useGalleryColor'
import { FLEX1, FULLY_CENTER } from '#/ui/theme/layout'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { useTheme } from '#/ui/theme/useTheme'
import { VideoPlayer } from '#/ui/video/VideoPlayer'

/**
 * Exported so that the loading placeholder can take the same height as a page.
 */
export const EXERCISE_IMAGE_HEIGHT = 180

/** With more, the gallery opens on the pressed one alone. */
const maxGalleryLength = 25

type NavigateVisuals = (entries: GalleryVisual[], initialIndex: number) => void
type Props = { exercise?: Exercise | null; onNavigateVisuals?: NavigateVisuals }

/**
 * Missing fields become empty strings, since the later checks on url and label treat an empty
 * string as absent.
 */
const toEntry = ({ imageUrl, mimeType, originalFilename }: ExerciseVisual): GalleryVisual => ({
  url: imageUrl ?? '',
  mimeType: mimeType ?? '',
  label: originalFilename ?? '',
})

/** The exercise's pictures, videos and files, to be swiped. */
export const ExerciseDetailsVisuals = ({ exercise, onNavigateVisuals }: Props) => {
  const window = useWindowDimensions()
  const { textColor } = useTheme()
  const { backgroundColor } = useGalleryColor()
  // The window's width serves for the first render; onLayout then puts in the real one, which is
  // smaller where the container does not fill the window.
  const [width, setWidth] = useState(window.width)
  const visuals = exercise?.visuals ?? []
  // This return has to stay below the hooks, which must run in the same order on every render.
  if (visuals.length === 0) return null
  const openGallery = (index: number) => {
    const entries = visuals.map(toEntry)
    // With 26 entries and index 4, the gallery receives just that entry, and the index becomes 0
    // because the list now has one element. With 25 the whole list goes along with index 4.
    if (entries.length > maxGalleryLength) onNavigateVisuals?.([entries[index]], 0)
    else onNavigateVisuals?.(entries, index)
  }
  // Container and pages share the measured width, so that one page fills the carousel. The pressed
  // index is found by object identity, which works because the carousel is given this same visuals
  // array.
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Carousel
        items={visuals}
        getKey={({ visualId }) => visualId}
        width={width}
        dotColor={textColor}
        dotsStyle={styles.dots}
        renderPage={(visual, isCurrent) => (
          <View style={[styles.page, { width, backgroundColor }]}>
            <Visual
              entry={toEntry(visual)}
              isCurrent={isCurrent}
              onPress={() => openGallery(visuals.indexOf(visual))}
            />
          </View>
        )}
      />
    </View>
  )
}

type VisualProps = { entry: GalleryVisual; isCurrent: boolean; onPress: () => void }

const Visual = ({ entry, isCurrent, onPress }: VisualProps) => {
  const { color } = useGalleryColor()
  // Kept per page, so one broken video does not affect the others. Nothing here sets it back, so
  // it lasts as long as the page stays mounted.
  const [hasFailed, setHasFailed] = useState(false)
  const { url, mimeType, label } = entry
  const kind = getVisualKind(mimeType)
  // A hook cannot be called conditionally, so other kinds call it with null instead of skipping
  // it.
  const videoAddress = useSignedAddress(kind === 'video' ? url : null)
  if (kind === 'image') {
    return (
      <Touchable role="button" aria-label={label || translateExercise('label.images')} style={FLEX1} onPress={onPress}>
        <StoredImage source={{ uri: url }} contentFit="contain" enabledLoading style={FLEX1} />
      </Touchable>
    )
  }
  // Past the image case, everything but a video ends here; a PDF gets its own icon and other files
  // leave the choice to GalleryDownload.
  if (kind !== 'video')
    return <GalleryDownload visual={entry} color={color} iconName={kind === 'pdf' ? 'file-pdf-box' : undefined} />
  if (hasFailed) {
    return (
      <View role="img" aria-label={label} style={styles.failed}>
        <Icon name="image-broken-variant" size={50} color={color} />
      </View>
    )
  }
  // Waits for the signed address only if there is a url to sign. Without one the spinner would
  // never end, so the player is drawn with an undefined source.
  if (url && !videoAddress) return <Spinner />
  // The player is told whether its page is the current one, and an error switches this page to the
  // broken-image icon.
  return (
    <VideoPlayer
      sourceUri={videoAddress ?? undefined}
      videoLabel={label}
      isVisible={isCurrent}
      onError={() => setHasFailed(true)}
    />
  )
}

const styles = StyleSheet.create({
  page: { height: EXERCISE_IMAGE_HEIGHT, overflow: 'hidden' },
  dots: { position: 'relative', bottom: 0, paddingTop: THEME_SPACING_2 },
  failed: { ...FLEX1, ...FULLY_CENTER },
})
