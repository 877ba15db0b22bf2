/*
 * Connects the details screen to the route and the navigation. The route gives the document, the
 * list it was opened from and perhaps a category; that list also supplies the header title.
 * Opening another document navigates to the same route with a new id but the same list and
 * category, so the user stays within one list.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { getDocumentsList } from './documentLists'
import { MediaCenterDocumentsDetails } from './MediaCenterDocumentsDetails'

export const MediaCenterDocumentDetailsRoot = () => {
  const navigation = useNavigation()
  const { documentId, listType, categoryId } = useRoute<RouteProp<RouteParams, 'MediaCenterDocumentDetails'>>().params
  const mediaCenter = useContext(MediaCenterContext)
  const { docs = [] } = getDocumentsList(listType, mediaCenter, categoryId)
  // Undefined while the list is not loaded or does not hold the document.
  const title = docs.find(({ id }) => id === documentId)?.title
  // Runs again once the title is known; until then the header is left as it is.
  useEffect(() => {
    if (title) Navigation.onSetOptions(navigation, { title })
  }, [navigation, title])
  return (
    <ScreenWrapper>
      <MediaCenterDocumentsDetails
        id={documentId}
        listType={listType}
        categoryId={categoryId}
        onPressSeeDetails={(nextId) => {
          mediaCenter.postDocumentView(nextId)
          Navigation.onNavigate('MediaCenterDocumentDetails', { documentId: nextId, listType, categoryId })
        }}
        onNavigateToGallery={(visuals) => Navigation.onNavigate('Gallery', { visuals })}
      />
    </ScreenWrapper>
  )
}
