/*
 * Shows a whole list of documents, or a category with its folders and documents, and lets the user
 * search, filter and sort them. The documents, flags and refresh come from the context through
 * getDocumentsList; the search is state of this screen. On each render both are combined into the
 * shown folders and documents, and a few flags decide which parts appear. Everything scrolls in
 * one VirtualList: the controls and folders are its header, the documents its rows, and loading
 * and errors its empty state.
 */
import { useContext, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { MediaCategory, MediaDocument } from '#/api/services/notes'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { translate } from '#/i18n/toolkit'
import { ErrorComponent } from '#/navigation/views/ErrorComponent'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Button } from '#/ui/components/Button'
import { Heading } from '#/ui/components/Heading'
import { MediaCenterIcon } from '#/ui/components/MediaCenterIcon'
import { SafeArea } from '#/ui/components/SafeArea'
import { Skeleton } from '#/ui/components/Skeleton'
import { VirtualList } from '#/ui/components/VirtualList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { CategoryFolders } from './CategoryFolders'
import { DocumentSeeAllListCard } from './DocumentSeeAllListCard'
import { getDocumentsList } from './documentLists'
import { getSearchedDocuments, getSortedDocuments, SortType } from './documentOrder'
import { type DocType, getFilteredDocuments } from './documentTypes'
import { EmptyList } from './EmptyList'
import type { OnPressSeeAll } from './MediaCenter'
import { MediaCenterSearchList } from './MediaCenterSearchList'
import { getSearchedCategories } from './mediaCategories'
import { DOC_HEIGHT } from './mediaCenterSizes'

type Props = {
  listType: string
  categoryId?: string | null
  searchValue?: string
  onBack: () => void
  onPressSeeAll: OnPressSeeAll
  onPressSeeDetails: (documentId: string) => void
}

/**
 * All that narrows or orders the documents. The folders are searched by text only, so types and
 * sortType do not touch them.
 */
type Search = { text: string; types: DocType[]; sortType: SortType }

/**
 * Searches, then filters, then sorts, so the sort handles only what is left. With 10 documents, 4
 * matching the text and 2 of these of a chosen type, it sorts 2. Without a chosen type the filter
 * is skipped.
 */
const findDocuments = (documents: MediaDocument[], { text, types, sortType }: Search) => {
  const searched = getSearchedDocuments(documents, text)
  return getSortedDocuments(types.length > 0 ? getFilteredDocuments(searched, types) : searched, sortType)
}

/** A whole list, or all that a category holds. */
export const MediaCenterSeeAll = ({ listType, categoryId, searchValue = '', ...props }: Props) => {
  const mediaCenter = useContext(MediaCenterContext)
  // The searchValue prop only gives the first text; a later change of it does not reach a mounted
  // screen.
  const [search, setSearch] = useState<Search>({
    text: searchValue.toLowerCase(),
    types: [],
    sortType: SortType.Default,
  })
  const [openSortOptions, setOpenSortOptions] = useState(false)
  const change = (changes: Partial<Search>) => setSearch((current) => ({ ...current, ...changes }))

  const { docs = [], isLoading, hasError, getPromise, onRefresh } = getDocumentsList(listType, mediaCenter, categoryId)
  const [refreshing, refresh] = useRefreshControl(async () => onRefresh?.())
  // No category, an unknown one and one without children all end as an empty list.
  const subCategories = (categoryId && mediaCenter.categoriesMap[categoryId]?.children) || []
  const hasDocuments = docs.length > 0
  const hasSubCategories = subCategories.length > 0

  // Looks at the data before the search, so it means a list that is really empty, not a search
  // without result. It waits for the load and leaves a failure to the list below. The hooks stand
  // above it, since an early return must not skip any.
  if (!hasDocuments && !hasSubCategories && !isLoading && !hasError) {
    return (
      <View style={styles.content}>
        <EmptyList text={translate('media-center.emptyCategory')} />
      </View>
    )
  }
  const shownCategories = getSearchedCategories(subCategories, search.text)
  const shownDocuments = findDocuments(docs, search)
  const isSettled = !isLoading && !hasError
  // With 4 documents, 2 folders and a text that matches none, both lengths are 0 and one message
  // replaces both parts. If a folder still matches, this is false and only the documents part
  // tells that nothing was found.
  const isNothingFound = isSettled && shownCategories.length === 0 && shownDocuments.length === 0
  const showsCategories = !isNothingFound && (hasSubCategories || isLoading)
  // Includes loading and failure, which have no rows but must reach the empty state of the list.
  const showsDocuments = !isNothingFound && (hasDocuments || !isSettled)
  // Rows are passed only once settled. With old documents still there during a load or after an
  // error, the list would not be empty and NoDocuments could not show the placeholders or the
  // error.
  return (
    <SafeArea safeAreaBottom>
      <VirtualList
        data={isSettled ? shownDocuments : []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <DocumentSeeAllListCard document={item} onPressSeeDetails={() => props.onPressSeeDetails(item.id)} />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            {categoryId && (
              <Button variant="ghost" borderRadius="full" startIcon={<MediaCenterIcon />} onPress={props.onBack}>
                {translate('media-center.back_to_media_center')}
              </Button>
            )}
            <MediaCenterSearchList
              searchValue={search.text}
              onSearchChange={(text) => change({ text })}
              selectedSortOption={search.sortType}
              onSortOptionChange={(sortType) => change({ sortType })}
              filters={search.types}
              onFiltersChange={(types) => change({ types })}
              openSortOptions={openSortOptions}
              onOpenSortOptionsChange={setOpenSortOptions}
              hasDocuments={hasDocuments}
            />
            {isNothingFound && <EmptyList text={translate('media-center.emptySearch')} />}
            {showsCategories && (
              <SubCategories categories={shownCategories} isLoading={isLoading} onPressSeeAll={props.onPressSeeAll} />
            )}
            {showsDocuments && categoryId && <Heading>{translate('documents.title')}</Heading>}
          </View>
        }
        ListEmptyComponent={
          showsDocuments ? <NoDocuments isLoading={isLoading} hasError={hasError} onReload={getPromise} /> : null
        }
        refreshing={refreshing}
        onRefresh={onRefresh && refresh}
        hideKeyboardOnScroll
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      />
    </SafeArea>
  )
}

type SubCategoriesProps = { categories: MediaCategory[]; isLoading: boolean; onPressSeeAll: OnPressSeeAll }

/**
 * A heading and exactly one of three things. The text for no match appears, for example, when the
 * search leaves documents but no folder; once settled with neither, the parent shows its own
 * message and not this part.
 */
const SubCategories = ({ categories, isLoading, onPressSeeAll }: SubCategoriesProps) => (
  <>
    <Heading>{translate('media-center.categories')}</Heading>
    {isLoading && <Placeholders height={70} />}
    {!isLoading && categories.length > 0 && <CategoryFolders categories={categories} onPressSeeAll={onPressSeeAll} />}
    {!isLoading && categories.length === 0 && <EmptyList text={translate('media-center.noCategoriesInSearch')} />}
  </>
)

type NoDocumentsProps = { isLoading: boolean; hasError: boolean; onReload?: () => void }

const NoDocuments = ({ isLoading, hasError, onReload }: NoDocumentsProps) => {
  if (isLoading) return <Placeholders height={DOC_HEIGHT + 50} />
  if (hasError) return <ErrorComponent message={translate('media-center.errorDocuments')} onReload={onReload} />
  // Reached only when there are documents and the search or the types leave none of them, because
  // showsDocuments excludes a settled empty list.
  return <EmptyList text={translate('media-center.noDocsInSearch')} />
}

const rows = ['1', '2', '3']

const Placeholders = ({ height }: { height: number }) => (
  <View style={styles.header}>
    {rows.map((row) => (
      <Skeleton key={row} height={height} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  content: { gap: VIEW_SPACING, padding: VIEW_SPACING },
  header: { gap: VIEW_SPACING },
})
