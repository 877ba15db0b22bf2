/*
 * Shows the gallery as a screen of its own, with the bars above and below in the gallery's color.
 * The visuals and the first index come from the route's parameters; a route without visuals gives
 * an empty list, and closing pops the screen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import type { GalleryVisual as Visual } from '#/ui/components/GalleryContext'
import { Gallery } from './Gallery'
import { GALLERY_COLOR } from './galleryMeasures'

export const GalleryRoot = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'Gallery'>>()
  return (
    <ScreenWrapper statusColor={GALLERY_COLOR} navigationColor={GALLERY_COLOR}>
      <Gallery
        visuals={(params.visuals ?? []) as Visual[]}
        initialIndex={params.initialIndex}
        onClose={() => Navigation.onPop()}
      />
    </ScreenWrapper>
  )
}
