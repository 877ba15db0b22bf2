/*
 * Shows one horizontal list of document cards, or what replaces it: placeholders while loading, an
 * error with a reload, or a text when the list is empty. It holds no state and loads nothing by
 * itself; the parent passes the data and flags, and gets back the id of a pressed document with
 * the type of the list.
 */
import { StyleSheet } from 'react-native'
import type { MediaDocument } from '#/api/services/notes'
import { translate } from '#/i18n/toolkit'
import { VirtualList } from '#/ui/components/VirtualList'
import { VIEW_SPACING } from '#/ui/theme/spacing'
import { DocumentListCard } from './DocumentListCard'
import type { ListType } from './documentLists'
import { EmptyList } from './EmptyList'
import { HorizontalPlaceholders, horizontalList } from './HorizontalPlaceholders'
import { ListError } from './ListError'
import { DOC_HEIGHT, DOC_WIDTH } from './mediaCenterSizes'

type Props = {
  data: MediaDocument[] | undefined
  isLoading: boolean
  hasError: boolean
  errorMessage: string
  listType: ListType
  onPressSeeDetails: (documentId: string, listType: ListType) => void
  onDocsLoad?: () => void
}

/** One list of the home screen. */
export const MediaCenterFlatList = ({ data = [], listType, onPressSeeDetails, onDocsLoad, ...props }: Props) => {
  // The order matters: the data can be empty during a first load or after a failed one too, so the
  // text for an empty list may only come last.
  if (props.isLoading) return <HorizontalPlaceholders width={DOC_WIDTH} height={DOC_HEIGHT} />
  if (props.hasError) return <ListError message={props.errorMessage} onReload={onDocsLoad} />
  if (data.length === 0) return <EmptyList text={translate('media-center.emptyCategory')} style={styles.empty} />
  return (
    <VirtualList
      horizontal
      data={data}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <DocumentListCard document={item} onPressSeeDetails={() => onPressSeeDetails(item.id, listType)} />
      )}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={horizontalList.content}
    />
  )
}

/**
 * The same height as the placeholders, so a list that turns out empty does not move what is below
 * it.
 */
const styles = StyleSheet.create({ empty: { height: DOC_HEIGHT, marginHorizontal: VIEW_SPACING } })
