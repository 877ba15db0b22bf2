/*
 * Connects the documents of one entity in the shared context to the list's own store and to its
 * view. The store asks for pages through onGetDocuments, and the records come back from the
 * context's map under the entity's key. From them and the store's flags this component derives the
 * order, whether more pages exist and which kind of loading the view shows.
 */
import { useEffect } from 'react'
import { useLocalStore } from '#/store/useLocalStore'
import { useDocuments } from '../DocumentsContext'
import { getDocumentMapKey, getDocumentVisual, onSortDocuments } from '../documentHelpers'
import type { DocumentEntity, DocumentPlayer, DocumentRecord, OnNavigateVisuals } from '../documentRecords'
import { DocumentsListView } from './DocumentsListView'
import { actionsDocumensList } from './documentsListStore'

/** Something that documents can belong to, as a form offers it. */
export type LinkedEntity = { entityId: string; label: string }

export type DocumentsListProps = {
  entity: DocumentEntity
  /** The cards show who can see each document. */
  isAdmin?: boolean
  /**
   * Adds the floating edit button, for which the list keeps room at its end.
   */
  enabledEdition?: boolean
  /** The back end filters and sorts; otherwise the device sorts. */
  enabledFilters?: boolean
  displayEntity?: boolean
  onPressEntity?: (document: DocumentRecord) => void
  onNavigateVisuals?: OnNavigateVisuals
  onNavigateToEdition?: (entity: DocumentEntity, linkedEntities?: LinkedEntity[], users?: DocumentPlayer[]) => void
  users?: DocumentPlayer[]
  linkedEntities?: LinkedEntity[]
  /** The list loads anew whenever it changes. */
  forceReloadUUID?: string
}

/** The documents of one entity. */
export const DocumentsList = ({ enabledFilters = false, forceReloadUUID, ...props }: DocumentsListProps) => {
  const { entity, onNavigateVisuals, onNavigateToEdition, linkedEntities, users } = props
  const key = getDocumentMapKey(entity)
  const { list, onGetDocuments, onClearDocuments, lastChange } = useDocuments((context) => ({
    list: context.documentsMap[key],
    onGetDocuments: context.onGetDocuments,
    onClearDocuments: context.onClearDocuments,
    lastChange: context.forceReloadUUID,
  }))
  const { state, actions, loadingMap, errorMap } = useLocalStore(actionsDocumensList, {
    entity,
    enabledFilters,
    list,
    onGetDocuments,
    onClearDocuments,
  })
  const { onInit } = actions
  // Loads at mount and again when the key or one of the two reload values changes. React runs the
  // former cleanup before the new effect, so the list is emptied first and page 0 asked for
  // afterwards.
  useEffect(() => {
    onInit()
    return () => {
      // This closure keeps the key it was made with, so a change of entity clears the old entity's
      // list and not the new one's.
      onClearDocuments(key)
    }
  }, [key, forceReloadUUID, lastChange])

  // The view and openVisual must share this one array, because the index of a pressed card counts
  // in its order.
  const documents = enabledFilters ? (list?.documents ?? []) : onSortDocuments(list?.documents, state.sortOption)
  // With three pages and index 4, the gallery gets that one document and starts at 0. With a
  // single page it gets all of them and starts at 4.
  const openVisual = (index: number) => {
    const visuals = documents.map(getDocumentVisual)
    // The gallery would end in the middle of a list that isn't loaded whole.
    if ((list?.totalPages ?? 0) > 1) onNavigateVisuals?.([visuals[index]], 0)
    else onNavigateVisuals?.(visuals, index)
  }
  // Pages count from 0: with totalPages 3, currentPage 1 leaves more to load and currentPage 2
  // doesn't. A retry counts as initial loading only without a list, so the cards stay on screen
  // when a later page is retried. enabledFilters is passed again because it was taken out of props
  // for its default.
  return (
    <DocumentsListView
      {...props}
      {...state}
      {...actions}
      enabledFilters={enabledFilters}
      documents={documents}
      haveMore={Boolean(list && list.currentPage < list.totalPages - 1)}
      haveError={Boolean(errorMap.onGetDocumentsList)}
      loadingInitial={Boolean(loadingMap.onInit || loadingMap.onFiltersChange || (loadingMap.onRetryError && !list))}
      loadingMore={Boolean(loadingMap.onLoadMore || loadingMap.onRetryError)}
      loadingRefresh={Boolean(loadingMap.onRefresh)}
      onPressVisual={openVisual}
      onPressEdition={() => onNavigateToEdition?.(entity, linkedEntities, users)}
    />
  )
}
