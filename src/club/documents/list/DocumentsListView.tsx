/*
 * Draws the document list from its props: placeholders during the first load, then the cards with
 * their footer, edit button and menu. What the user does goes out through the bound actions of the
 * list's store, and the new state returns as props. With enabledFilters the filters stand above
 * the list; without them the sort button heads it. One menu serves all the cards: a card reports
 * its id, and the record is looked up among the documents shown.
 */
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import type { BoundActions } from '#/store/useLocalStore'
import { Button } from '#/ui/components/Button'
import { EmptyComponent } from '#/ui/components/EmptyComponent'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { IconButton } from '#/ui/components/IconButton'
import { Skeleton } from '#/ui/components/Skeleton'
import { VirtualList } from '#/ui/components/VirtualList'
import { THEME_SPACING_2, VIEW_SPACING } from '#/ui/theme/spacing'
import { DocumentsListCard } from '../DocumentsListCard'
import type { DocumentRecord } from '../documentRecords'
import { DocumentListFooter } from './DocumentListFooter'
import { DocumentMenuEdition } from './DocumentMenuEdition'
import { DocumentSortOptions } from './DocumentSortOptions'
import { DocumentsFilters } from './DocumentsFilters'
import type { DocumentsListProps } from './DocumentsList'
import type { DocumentsListActions, DocumentsListState } from './documentsListStore'

/**
 * forceReloadUUID stays out, since DocumentsList itself uses it to decide when to load.
 */
type Props = Omit<DocumentsListProps, 'forceReloadUUID'> &
  DocumentsListState &
  BoundActions<DocumentsListActions> & {
    /**
     * In the order shown; the index given to onPressVisual counts in it.
     */
    documents: DocumentRecord[]
    /** Further pages can be asked for. */
    haveMore: boolean
    /**
     * A request for a page failed. The end of the list then asks for nothing more, and the footer
     * offers the retry.
     */
    haveError: boolean
    /**
     * Puts placeholders in the place of the cards, the edit button and the menu.
     */
    loadingInitial: boolean
    /**
     * True during a retry as well; the cards stay visible unless loadingInitial is also set.
     */
    loadingMore: boolean
    /**
     * Shown twice: by the list's own refresh indicator and by the footer's placeholder.
     */
    loadingRefresh: boolean
    onPressVisual: (index: number) => void
    onPressEdition: () => void
  }

export const DocumentsListView = (props: Props) => {
  const { enabledFilters, loadingInitial, loadingMore, loadingRefresh } = props
  // Any kind of loading locks the filters, the edit button and further paging, and holds back the
  // message for an empty list.
  const isBusy = loadingInitial || loadingMore || loadingRefresh
  // The filter header stands outside the switch to placeholders, so it stays mounted while newly
  // applied filters load.
  return (
    <View style={styles.fill}>
      {enabledFilters && (
        <HeaderNavigationCard disabledPadding>
          <Button variant="ghost" endIconName="filter-variant" onPress={props.onSwitchFilter}>
            {translate('filters')}
          </Button>
          <DocumentsFilters
            isOpen={props.showFilters}
            onClose={props.onSwitchFilter}
            onValidate={props.onFiltersChange}
            filters={props.filters}
            loading={isBusy}
          />
        </HeaderNavigationCard>
      )}
      {loadingInitial ? (
        <View style={styles.content}>
          <Skeleton height={230} />
          <Skeleton height={230} />
          <Skeleton height={230} />
        </View>
      ) : (
        <Documents {...props} isBusy={isBusy} />
      )}
    </View>
  )
}

/**
 * The placeholders take its place during an initial load, so it mounts afresh afterwards and its
 * scroll position starts over.
 */
const Documents = (props: Props & { isBusy: boolean }) => {
  const { documents, entity, users, enabledEdition, enabledFilters, haveMore, haveError, isBusy } = props
  // Looked up at each render, so the menu gets the newest record. A reload that drops the document
  // gives undefined here, and the menu's store then keeps the record it had.
  const menuDocument = documents.find(({ id }) => id === props.menuDocumentId)
  // The empty message waits until nothing loads and nothing has failed, or it would deny documents
  // that may still come. The footer shows its placeholder as long as haveMore holds, even before
  // the next page is asked for.
  return (
    <>
      <VirtualList
        data={documents}
        keyExtractor={({ id }) => id}
        renderItem={({ item: document, index }) => (
          <DocumentsListCard
            document={document}
            onPressVisual={() => props.onPressVisual(index)}
            isAdmin={props.isAdmin}
            displayEntity={props.displayEntity}
            onPressEntity={props.onPressEntity}
            teamId={entity.teamId}
            users={users}
            enabledEdition={enabledEdition}
            onPressMenu={() => props.onOpenMenu(document.id)}
          />
        )}
        ListHeaderComponent={
          !enabledFilters && documents.length > 0 ? (
            <DocumentSortOptions sortOption={props.sortOption} onSortOptionChange={props.onSortOptionChange} />
          ) : null
        }
        ListEmptyComponent={isBusy || haveError ? null : <EmptyComponent title={translate('documents.no_document')} />}
        ListFooterComponent={
          <DocumentListFooter
            haveError={haveError}
            isLoading={haveMore || props.loadingRefresh}
            onRetryError={props.onRetryError}
          />
        }
        refreshing={props.loadingRefresh}
        onRefresh={props.onRefresh}
        onEndReached={() => {
          // After an error the end of the list must not ask again by itself, or a failing page
          // could be requested over and over. The check of isBusy keeps a repeated call from
          // asking while a request still runs.
          if (!haveError && !isBusy) props.onLoadMore()
        }}
        contentContainerStyle={[styles.content, enabledEdition && styles.aboveButton]}
      />
      {enabledEdition && (
        <IconButton
          iconName="file-edit"
          accessibilityLabel={translate('documents.documents_edition')}
          disabled={haveError || isBusy}
          onPress={props.onPressEdition}
          style={styles.button}
        />
      )}
      <DocumentMenuEdition
        isOpen={props.menuDocumentOpen}
        onClose={props.onCloseMenu}
        document={menuDocument}
        entity={entity}
        users={users}
      />
    </>
  )
}

/**
 * Counts only in the room kept below the list; the button's own style doesn't use it.
 */
const buttonSize = 46

/**
 * If VIEW_SPACING were 8, the button would reach from 16 to 62 above the bottom edge, and
 * aboveButton would keep 46 + 32 = 78 free, so the last card can scroll clear of it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: THEME_SPACING_2, padding: VIEW_SPACING },
  aboveButton: { paddingBottom: buttonSize + 4 * VIEW_SPACING },
  button: { position: 'absolute', right: 2 * VIEW_SPACING, bottom: 2 * VIEW_SPACING },
})
