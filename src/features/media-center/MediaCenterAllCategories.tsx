/*
 * Shows the main categories as folders under a search field. The search text is held by the screen
 * and handed to the part below it, which filters the categories of MediaCenterContext on each
 * render; a pull to refresh goes straight to the context. A pressed folder is reported through
 * onPressSeeAll.
 */
import { useContext, useState } from 'react'
import { StyleSheet } from 'react-native'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { Card } from '#/ui/components/Card'
import { SearchInput } from '#/ui/components/SearchInput'
import { Skeleton } from '#/ui/components/Skeleton'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { CategoryFolders } from './CategoryFolders'
import { EmptyList } from './EmptyList'
import type { OnPressSeeAll } from './MediaCenter'
import { getSearchedCategories } from './mediaCategories'
import { CATEGORY_HEIGHT } from './mediaCenterSizes'

/** The main categories. */
export const MediaCenterAllCategories = ({ onPressSeeAll }: { onPressSeeAll: OnPressSeeAll }) => {
  const { onRefreshGetMainCategories } = useContext(MediaCenterContext)
  const [search, setSearch] = useState('')
  return (
    <ViewWrapper
      hasScrollView
      onRefresh={onRefreshGetMainCategories}
      scrollProps={{ contentContainerStyle: styles.content, keyboardShouldPersistTaps: 'handled' }}
      safeAreaProps={{ safeAreaBottom: true }}
    >
      <Card>
        <SearchInput placeholder={translate('search')} searchValue={search} onSearchChange={setSearch} />
      </Card>
      <FoundCategories search={search} onPressSeeAll={onPressSeeAll} />
    </ViewWrapper>
  )
}

/**
 * Kept apart from the search field, so that the field stays mounted with its text while this part
 * switches between skeleton, error and result.
 */
const FoundCategories = ({ search, onPressSeeAll }: { search: string; onPressSeeAll: OnPressSeeAll }) => {
  const { mainCategories, loadingMap, errorMap, getMainCategories } = useContext(MediaCenterContext)
  if (loadingMap.getMainCategories) return <Skeleton height={CATEGORY_HEIGHT} />
  if (errorMap.getMainCategories) {
    return <ErrorComponent message={translate('media-center.errorMainCategories')} onReload={getMainCategories} />
  }
  const categories = getSearchedCategories(mainCategories?.children, search)
  if (categories.length > 0) return <CategoryFolders categories={categories} onPressSeeAll={onPressSeeAll} />
  // Tells the two empty cases apart: 5 categories and no match give the text about the search, 0
  // categories the text about having none.
  const hasCategories = Boolean(mainCategories?.children?.length)
  return (
    <EmptyList text={translate(hasCategories ? 'media-center.noCategoriesInSearch' : 'media-center.noCategories')} />
  )
}

const styles = StyleSheet.create({ content: { gap: VIEW_SPACING, padding: VIEW_SPACING } })
