/*
 * Puts the pages, a row of thumbnails and a close button on a full screen. The current index lives
 * here and is shared: a pressed thumbnail sets it and the pages follow, while a swiped page
 * reports it back and the thumbnails follow. The pages are built after the width has been
 * measured, as their offsets depend on it, and a single visual gets no thumbnails.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import type { GalleryVisual as Visual } from '#/ui/components/GalleryContext'
import { Measure } from '#/ui/components/Measure'
import { SafeArea } from '#/ui/components/SafeArea'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { GalleryPages } from './GalleryPages'
import { GalleryThumbnails } from './GalleryThumbnails'
import { GALLERY_COLOR } from './galleryMeasures'

type Props = { visuals: Visual[]; initialIndex?: number; onClose: () => void }

/** Shows pictures, videos and files one after the other over the whole screen. */
export const Gallery = ({ visuals, initialIndex = 0, onClose }: Props) => {
  const [index, setIndex] = useState(initialIndex)
  const [openedIndex, setOpenedIndex] = useState(initialIndex)
  // Another initialIndex from the caller overrides the page reached by swiping. Setting state
  // during rendering makes React start over before the old page is shown, and remembering the
  // value in openedIndex ends the repetition after one round.
  if (openedIndex !== initialIndex) {
    setOpenedIndex(initialIndex)
    setIndex(initialIndex)
  }
  return (
    <View style={styles.screen}>
      <SafeArea isFullScreen>
        <Measure style={styles.fill} hideBeforeLayout>
          {({ width }) => (
            // Of another width, as when the phone is turned, the pages are built anew at the current one.
            <GalleryPages key={width} visuals={visuals} index={index} width={width ?? 0} onIndexChange={setIndex} />
          )}
        </Measure>
        {visuals.length > 1 && <GalleryThumbnails visuals={visuals} index={index} onPress={setIndex} />}
        <Button isSmall variant="outlined" color="#ffffff" borderRadius="full" onPress={onClose} style={styles.close}>
          {translate('close')}
        </Button>
      </SafeArea>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: GALLERY_COLOR },
  fill: { flex: 1 },
  close: { alignSelf: 'center', minWidth: 100, margin: VIEW_SPACING },
})
