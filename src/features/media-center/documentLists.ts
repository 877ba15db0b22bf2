/*
 * Turns the name of a list into what a screen needs to show it: documents, loading and error
 * flags, and functions to load and refresh. The names are plain strings because they are route
 * params, so both lookups accept a string that is no ListType. getDocumentsList picks the matching
 * part of the media center context and leaves categories to getCategoryList. Nothing is fetched
 * here; the caller decides when to call getPromise or onRefresh.
 */
import type { MediaDocument } from '#/api/services/notes'
import type { MediaCenterValue } from '#/club/media-center/MediaCenterContext'
import { translate } from '#/i18n/toolkit'

/** The lists of documents, by the names under which they travel between screens. */
export const ListType = {
  Important: 'important',
  MostViewed: 'mostViewed',
  LastViewed: 'lastViewed',
  LastAdded: 'lastAdded',
  MainCategories: 'mainCategories',
} as const
export type ListType = (typeof ListType)[keyof typeof ListType]

/**
 * Keyed by string rather than ListType, so that any name can be looked up and a miss is typed as
 * undefined.
 */
const labels: Record<string, string | undefined> = {
  [ListType.Important]: 'media-center.important',
  [ListType.MostViewed]: 'media-center.most_seen',
  [ListType.LastViewed]: 'media-center.last_seen',
  [ListType.LastAdded]: 'media-center.last_added',
  [ListType.MainCategories]: 'media-center.same_category',
}

export const getListLabel = (listType: string) => {
  // A name without a label is shown as it stands: 'lastAdded' gives the translation of
  // 'media-center.last_added', 'other' gives 'other'.
  const label = labels[listType]
  return label ? translate(label) : listType
}

/** What the home screen offers below the categories. */
export const TO_SEE_LIST = [ListType.MostViewed, ListType.LastAdded, ListType.LastViewed]

/**
 * The common shape of all lists. Undefined docs mean that the context holds none yet, which
 * differs from an empty array; the two functions are absent for an unknown list.
 */
export type DocumentsOfList = {
  docs: MediaDocument[] | undefined
  isLoading: boolean
  hasError: boolean
  getPromise?: () => Promise<unknown>
  onRefresh?: () => Promise<unknown>
}

/**
 * The loading flag is shared by the categories, while errors are kept by category id. With a
 * failure recorded for 'a', hasError is true for 'a' as long as the map has no entry for it, and
 * turns false once an entry arrives.
 */
export const getCategoryList = (context: MediaCenterValue, categoryId: string): DocumentsOfList => ({
  docs: context.categoriesDocumentsMap[categoryId]?.documents,
  isLoading: Boolean(context.loadingMap.setCategoriesDocuments),
  // The failure of another category is none of this one's, and a refresh may have brought what the load did not.
  hasError: Boolean(
    context.errorParallelMap.setCategoriesDocuments[categoryId] && !context.categoriesDocumentsMap[categoryId],
  ),
  // Both functions bind the category id, so that callers can run them without arguments as they do
  // for the other lists.
  getPromise: () => context.setCategoriesDocuments(categoryId),
  onRefresh: () => context.onRefreshSetCategoriesDocuments(categoryId),
})

/** One list of the media center, whichever it is. */
export const getDocumentsList = (
  listType: string,
  context: MediaCenterValue,
  categoryId?: string | null,
): DocumentsOfList => {
  // Both maps are keyed by the name of the loading action. An entry that is absent becomes false
  // through Boolean.
  const { loadingMap, errorMap } = context
  switch (listType) {
    case ListType.Important:
      return {
        docs: context.documentsImportant.documents,
        isLoading: Boolean(loadingMap.getCategoryImportantDocuments),
        hasError: Boolean(errorMap.getCategoryImportantDocuments),
        getPromise: context.getCategoryImportantDocuments,
        onRefresh: context.onRefreshGetCategoryImportantDocuments,
      }
    case ListType.LastAdded:
      return {
        docs: context.documentsLastAdded.documents,
        isLoading: Boolean(loadingMap.getCategoryLastAddedDocuments),
        hasError: Boolean(errorMap.getCategoryLastAddedDocuments),
        getPromise: context.getCategoryLastAddedDocuments,
        onRefresh: context.onRefreshGetCategoryLastAddedDocuments,
      }
    case ListType.LastViewed:
      return {
        docs: context.documentsLastViewed.documents,
        isLoading: Boolean(loadingMap.getCategoryLastViewedDocuments),
        hasError: Boolean(errorMap.getCategoryLastViewedDocuments),
        getPromise: context.getCategoryLastViewedDocuments,
        onRefresh: context.onRefreshGetCategoryLastViewedDocuments,
      }
    case ListType.MostViewed:
      return {
        docs: context.documentsMostViewed.documents,
        isLoading: Boolean(loadingMap.getCategoryMostViewedDocuments),
        hasError: Boolean(errorMap.getCategoryMostViewedDocuments),
        getPromise: context.getCategoryMostViewedDocuments,
        onRefresh: context.onRefreshGetCategoryMostViewedDocuments,
      }
    case ListType.MainCategories:
      return getCategoryList(context, categoryId ?? '')
    default:
      // An unknown name gives an empty list marked as failed, with nothing to load or refresh.
      return { docs: [], isLoading: false, hasError: true }
  }
}
