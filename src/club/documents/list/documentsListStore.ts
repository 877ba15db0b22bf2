/*
 * Decides which page of an entity's documents is asked for and with which filters, and holds the
 * list's own view state. Every loading action ends in onGetDocumentsList, which notes the page and
 * calls onGetDocuments; the records go to the documents store and return as the list prop. Each
 * action has its own loading flag, so the component can tell a refresh from a further page.
 */
import type { Dayjs } from 'dayjs'
import { FileType } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import type { DocumentList, DocumentsValue } from '../DocumentsContext'
import { DocumentSortOption, getDocumentMapKey } from '../documentHelpers'
import type { DocumentEntity } from '../documentRecords'

const SORT_PREFERENCE = 'mobile.app.documents.sort'

export type DocumentFilters = { startDate: Dayjs; endDate: Dayjs; types: FileType[] }

export type DocumentsListState = {
  showFilters: boolean
  filters: DocumentFilters | null
  sortOption: DocumentSortOption
  /**
   * Kept when the menu closes, so that an edit dialog opened from it still has its document.
   */
  menuDocumentId: string | null
  menuDocumentOpen: boolean
  /** Asked again when its request has failed. */
  lastPage: number
}

export type DocumentsListProps = Pick<DocumentsValue, 'onGetDocuments' | 'onClearDocuments'> & {
  entity: DocumentEntity
  enabledFilters: boolean
  /** What the documents store holds of this list. */
  list: DocumentList | undefined
}

export type DocumentsListActions = {
  onGetDocumentsList: (page: number) => void
  onInit: () => void
  onRefresh: () => void
  onLoadMore: () => void
  onRetryError: () => void
  onSwitchFilter: () => void
  onSortOptionChange: (option: DocumentSortOption) => void
  onFiltersChange: (filters: DocumentFilters) => void
  onOpenMenu: (documentId: string) => void
  onCloseMenu: () => void
}

/** A player's list holds files of every type. */
const getQuery = ({ filters }: DocumentsListState, { entity, enabledFilters }: DocumentsListProps) => {
  // Picked types win over the entity's own. With none picked, a Training entity asks for
  // [Training], and a player or an entity without a type sends an empty list.
  const { type, entityId, userId } = entity
  // Filters left in the state count only while enabledFilters is on.
  const applied = enabledFilters ? filters : null
  // The dates go out in UTC, so local midnight can carry the date of the day before.
  return {
    fileTypes: applied?.types.length ? applied.types : type && type !== FileType.Player ? [type] : [],
    entityId,
    userIds: userId ? [userId] : [],
    startDate: applied?.startDate.toISOString() ?? null,
    endDate: applied?.endDate.toISOString() ?? null,
  }
}

export const actionsDocumensList: StoreConfig<DocumentsListState, DocumentsListProps, DocumentsListActions> = {
  name: 'DocumentsList',
  // The saved order is read when a list's state is created, not when the module loads, so a list
  // opened later finds the latest choice.
  getInitialState: () => ({
    showFilters: false,
    filters: null,
    sortOption: userPreferences.get<DocumentSortOption>(SORT_PREFERENCE) ?? DocumentSortOption.Date,
    menuDocumentId: null,
    menuDocumentOpen: false,
    lastPage: 0,
  }),
  initialActionsMarkedLoading: ['onInit'],
  actions: {
    onGetDocumentsList: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      // Noted before the request, so that a failure leaves onRetryError the page to ask for.
      preEffects: ({ args: [lastPage] }) => ({ lastPage }),
      getPromise: ({ s, p, args: [page] }) => p.onGetDocuments(getDocumentMapKey(p.entity), page, getQuery(s, p)),
    },
    onInit: { isErrorManaged: true, getPromise: ({ a }) => a.onGetDocumentsList(0) },
    onRefresh: { isErrorManaged: true, getPromise: ({ a }) => a.onGetDocumentsList(0) },
    onLoadMore: {
      isErrorManaged: true,
      getPromise: ({ p: { list }, a }) => {
        // Pages count from 0. With totalPages 3, currentPage 1 asks for page 2, while currentPage
        // 2 gives 3 and asks for nothing. Without a list, 1 isn't below 0, so nothing is asked
        // either.
        const nextPage = (list?.currentPage ?? 0) + 1
        return nextPage < (list?.totalPages ?? 0) ? a.onGetDocumentsList(nextPage) : null
      },
    },
    onRetryError: { isErrorManaged: true, getPromise: ({ s, a }) => a.onGetDocumentsList(s.lastPage) },
    // The same toggle opens and closes the slider, so it must run once for each change.
    onSwitchFilter: ({ s }) => ({ showFilters: !s.showFilters }),
    onSortOptionChange: {
      effects: ({ args: [sortOption] }) => ({ sortOption }),
      sideEffects: ({ args: [sortOption] }) => {
        // A failed save is ignored: the order is already applied in the state.
        userPreferences.set(SORT_PREFERENCE, sortOption).catch(noOp)
      },
    },
    onFiltersChange: {
      isErrorManaged: true,
      // Set before the promise starts, because onGetDocumentsList builds its query from the state.
      preEffects: ({ args: [filters] }) => ({ filters }),
      getPromise: ({ p: { entity, onClearDocuments }, a }) => {
        // After a failure, what the former filters found would pass for what these find.
        onClearDocuments(getDocumentMapKey(entity))
        // Back to page 0, as a page number of the former result means nothing in the new one.
        return a.onGetDocumentsList(0)
      },
    },
    onOpenMenu: ({ args: [menuDocumentId] }) => ({ menuDocumentId, menuDocumentOpen: true }),
    onCloseMenu: () => ({ menuDocumentOpen: false }),
  },
}
