/*
 * Lays out the home of the media center as one vertical scroll: the important documents, the main
 * categories, then a horizontal list for each type in TO_SEE_LIST. The data lives in
 * MediaCenterContext. Mounting starts the loads there, and the sections read their own data,
 * loading flag and error flag back from it, so one section can wait or fail while the others show.
 * Presses only call the callbacks of the props, which leaves navigation to the parent.
 */
import { useContext, useEffectEvent, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { MediaCenterContext } from '#/club/media-center/MediaCenterContext'
import { translate } from '#/i18n/toolkit'
import { useRefreshControl } from '#/navigation/views/useRefreshControl'
import { Divider } from '#/ui/components/Divider'
import { Heading } from '#/ui/components/Heading'
import { ScrollView } from '#/ui/components/ScrollView'
import { Skeleton } from '#/ui/components/Skeleton'
import { VirtualList } from '#/ui/components/VirtualList'
import { CARD_PADDING, VIEW_SPACING } from '#/ui/theme/spacing'
import { CAROUSEL_HEIGHT } from './CarouselCard'
import { CategoryCard } from './CategoryCard'
import { getDocumentsList, getListLabel, ListType, TO_SEE_LIST } from './documentLists'
import { EmptyList } from './EmptyList'
import { HorizontalPlaceholders, horizontalList } from './HorizontalPlaceholders'
import { ImportantDocuments } from './ImportantDocuments'
import { ListError } from './ListError'
import { MediaCenterFlatList } from './MediaCenterFlatList'
import { getSortedCategories } from './mediaCategories'
import { CATEGORY_HEIGHT, CATEGORY_WIDTH } from './mediaCenterSizes'
import { SeeAllButton } from './SeeAllButton'

/**
 * The category id goes with ListType.MainCategories when a category card is pressed; the lists of
 * the home pass their type alone.
 */
export type OnPressSeeAll = (listType: ListType, categoryId?: string, searchValue?: string) => void
export type OnPressSeeDetails = (documentId: string, listType: ListType, categoryId?: string) => void

type Props = { onPressSeeAll: OnPressSeeAll; onPressSeeCategories: () => void; onPressSeeDetails: OnPressSeeDetails }

/** The home of the media center. */
export const MediaCenter = ({ onPressSeeAll, onPressSeeCategories, onPressSeeDetails }: Props) => {
  const mediaCenter = useContext(MediaCenterContext)
  const [refreshing, onRefresh] = useRefreshControl(mediaCenter.onRefresh)
  // An effect event sees the latest context without being a dependency. The effect below can thus
  // keep an empty array and load once per mount; with the context as a dependency, each load that
  // changes it would start the loads again.
  const load = useEffectEvent(() => {
    // Nothing here waits for a result or catches a failure: the outcome reaches the sections
    // through the context, in whatever order the loads end.
    mediaCenter.getCategoryLastViewedDocuments()
    mediaCenter.getCategoryImportantDocuments()
    mediaCenter.getCategoryLastAddedDocuments()
    mediaCenter.getCategoryMostViewedDocuments()
    mediaCenter.getMainCategories()
  })
  // Before the first display, which would otherwise show what was loaded long ago.
  useLayoutEffect(() => load(), [])
  return (
    <ScrollView refreshing={refreshing} onRefresh={onRefresh} contentContainerStyle={styles.content}>
      <Important onPressSeeDetails={onPressSeeDetails} />
      <View>
        <SeeAllButton isHeading title={translate('media-center.all_categories')} onPress={onPressSeeCategories} />
        <MainCategories onPressSeeAll={onPressSeeAll} />
      </View>
      <Divider />
      <Heading style={styles.heading}>{translate('media-center.to_see')}</Heading>
      {TO_SEE_LIST.map((listType) => {
        // Undefined documents are passed on as they are, since MediaCenterFlatList defaults them
        // to an empty list. The getPromise of this list becomes the reload of its error.
        const { docs, isLoading, hasError, getPromise } = getDocumentsList(listType, mediaCenter)
        return (
          <View key={listType}>
            <SeeAllButton title={getListLabel(listType)} onPress={() => onPressSeeAll(listType)} />
            <MediaCenterFlatList
              data={docs}
              isLoading={isLoading}
              hasError={hasError}
              errorMessage={translate('media-center.errorDocuments')}
              listType={listType}
              onPressSeeDetails={onPressSeeDetails}
              onDocsLoad={getPromise}
            />
          </View>
        )
      })}
    </ScrollView>
  )
}

const Important = ({ onPressSeeDetails }: Pick<Props, 'onPressSeeDetails'>) => {
  const mediaCenter = useContext(MediaCenterContext)
  const { docs = [], isLoading, hasError, getPromise } = getDocumentsList(ListType.Important, mediaCenter)
  // Loading is tested before the error, so a retry shows the skeleton even if the last error is
  // still set.
  if (isLoading) return <Skeleton height={CAROUSEL_HEIGHT} disabledBorderRadius />
  if (hasError) return <ListError message={translate('media-center.errorDocuments')} onReload={getPromise} />
  // Without important documents the section vanishes, whereas the lists below show a text in place
  // of their cards.
  if (docs.length === 0) return null
  return (
    <ImportantDocuments
      documents={docs}
      onPressDocument={(documentId) => onPressSeeDetails(documentId, ListType.Important)}
    />
  )
}

const MainCategories = ({ onPressSeeAll }: Pick<Props, 'onPressSeeAll'>) => {
  const { mainCategories, loadingMap, errorMap, getMainCategories } = useContext(MediaCenterContext)
  if (loadingMap.getMainCategories) return <HorizontalPlaceholders width={CATEGORY_WIDTH} height={CATEGORY_HEIGHT} />
  if (errorMap.getMainCategories) {
    return <ListError message={translate('media-center.errorMainCategories')} onReload={getMainCategories} />
  }
  // One test covers three cases: no main categories yet, a missing list of children, and a list of
  // length 0.
  if (!mainCategories?.children?.length) {
    return <EmptyList text={translate('media-center.noMainCategories')} style={styles.empty} />
  }
  return (
    <VirtualList
      horizontal
      data={getSortedCategories(mainCategories.children)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <CategoryCard category={item} onPressSeeAll={() => onPressSeeAll(ListType.MainCategories, item.id)} />
      )}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={horizontalList.content}
    />
  )
}

const styles = StyleSheet.create({
  content: { gap: VIEW_SPACING, paddingBottom: VIEW_SPACING },
  empty: { marginHorizontal: VIEW_SPACING },
  heading: { paddingHorizontal: CARD_PADDING },
})
