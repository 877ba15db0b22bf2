import { useContext, useState } from 'react'
import { StyleSheet } from 'react-native'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { translate } from '#/i18n/toolkit'
import { Card } from '#/ui/components/Card'
import { SearchInput } from '#/ui/components/SearchInput'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { CategoryFolders } from './CategoryFolders'
import { EmptyList } from './EmptyList'
import type { OnPressSeeAll } from './MediaCenter'
import { getSearchedCategories } from './mediaCategories'

/** The main categories. */
export const MediaCenterAllCategories = ({ onPressSeeAll }: { onPressSeeAll: OnPressSeeAll }) => {
  const { mainCategories, onRefreshGetMainCategories } = useContext(MediaCenterContext)
  const [search, setSearch] = useState('')
  const categories = getSearchedCategories(mainCategories?.children, search)
  const hasCategories = Boolean(mainCategories?.children?.length)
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
      {categories.length > 0 ? (
        <CategoryFolders categories={categories} onPressSeeAll={onPressSeeAll} />
      ) : (
        <EmptyList
          text={translate(hasCategories ? 'media-center.noCategoriesInSearch' : 'media-center.noCategories')}
        />
      )}
    </ViewWrapper>
  )
}

const styles = StyleSheet.create({ content: { gap: VIEW_SPACING, padding: VIEW_SPACING } })
