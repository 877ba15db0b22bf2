/*
 * Joins the list screen to the navigator. The route's params choose which documents
 * MediaCenterSeeAll shows, the category tree from MediaCenterContext supplies the header title,
 * and each callback turns into a navigation call. No state is held here, so a change of params or
 * context is enough to redraw the screen.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { Navigation } from '#/navigation/Navigation'
import type { RouteParams } from '#/navigation/routes'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { getListLabel } from './documentLists'
import { MediaCenterSeeAll } from './MediaCenterSeeAll'
import { getAllCategories } from './mediaCategories'

export const MediaCenterSeeAllRoot = () => {
  const navigation = useNavigation()
  const { listType, categoryId, searchValue } = useRoute<RouteProp<RouteParams, 'MediaCenterSeeAll'>>().params
  const { mainCategories } = useContext(MediaCenterContext)
  // Undefined when the route has no categoryId or the tree does not hold it; the title then comes
  // from the list type.
  const category = getAllCategories(mainCategories).find(({ id }) => id === categoryId)
  const title = category?.label ?? getListLabel(listType)
  // Runs again when the title changes, as when the category turns up in the context after the
  // first render.
  useEffect(() => {
    Navigation.onSetOptions(navigation, { title })
  }, [navigation, title])
  return (
    <ScreenWrapper>
      <MediaCenterSeeAll
        listType={listType}
        categoryId={categoryId}
        searchValue={searchValue}
        onBack={() => Navigation.onNavigate('MediaCenter')}
        onPressSeeAll={(nextListType, nextCategoryId) =>
          Navigation.onNavigate('MediaCenterSeeAll', { listType: nextListType, categoryId: nextCategoryId })
        }
        onPressSeeDetails={(documentId) =>
          Navigation.onNavigate('MediaCenterDocumentDetails', { documentId, listType, categoryId })
        }
      />
    </ScreenWrapper>
  )
}
