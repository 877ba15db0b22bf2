/*
 * Wires the screen of all categories to the navigation: it sets the header title and turns a
 * pressed category into a move to MediaCenterSeeAll with the list type and category id.
 */
import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { translate } from '#/i18n/toolkit'
import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { MediaCenterAllCategories } from './MediaCenterAllCategories'

export const MediaCenterAllCategoriesRoot = () => {
  const navigation = useNavigation()
  // A layout effect sets the title before the screen is painted, so that no other title flashes
  // first.
  useLayoutEffect(() => {
    Navigation.onSetOptions(navigation, { title: translate('media-center.all_categories') })
  }, [navigation])
  return (
    <ScreenWrapper>
      <MediaCenterAllCategories
        onPressSeeAll={(listType, categoryId) => Navigation.onNavigate('MediaCenterSeeAll', { listType, categoryId })}
      />
    </ScreenWrapper>
  )
}
