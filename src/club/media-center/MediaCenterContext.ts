import { createContext } from 'react'
import type { MediaCategory, MediaDocument, MediaDocuments } from '#/api/services/notes'
import type { MediaCenter } from '#/session/profile/processProfile'
import type { StoreValue } from '#/store/useLocalStore'

export type MediaCenterState = {
  documentsImportant: MediaDocuments
  documentsMostViewed: MediaDocuments
  documentsLastAdded: MediaDocuments
  documentsLastViewed: MediaDocuments
  /** The root of the current media center's tree. Its children are the main categories. */
  mainCategories: MediaCategory | null
  /** By category id. */
  categoriesDocumentsMap: Record<string, MediaDocuments | undefined>
  /** The categories that the user has opened, by id. */
  categoriesMap: Record<string, MediaCategory | undefined>
  /** Null when the account has no media center. */
  mediaCenterId: string | null
  /** The one that was loaded last. */
  currentDocument: MediaDocument | null
}

/** Gives what it changes. */
type Load = () => Partial<MediaCenterState>

/** A refresh does the same as its load, but the screens go on showing what they have. */
export type MediaCenterActions = {
  getCategoryImportantDocuments: Load
  getCategoryMostViewedDocuments: Load
  getCategoryLastAddedDocuments: Load
  getCategoryLastViewedDocuments: Load
  getMainCategories: Load
  onRefreshGetCategoryImportantDocuments: Load
  onRefreshGetCategoryMostViewedDocuments: Load
  onRefreshGetCategoryLastAddedDocuments: Load
  onRefreshGetCategoryLastViewedDocuments: Load
  onRefreshGetMainCategories: Load
  /** All five refreshes. */
  onRefresh: () => void
  /** Asks only for what isn't there yet. */
  setCategoriesDocuments: (categoryId: string) => MediaDocuments
  onRefreshSetCategoriesDocuments: (categoryId: string) => MediaDocuments
  setCategoriesMap: (category: MediaCategory) => void
  getCategoryDocumentDetails: (documentId: string) => MediaDocument
  postDocumentView: (documentId: string) => void
  onMediaCenterChange: (mediaCenterId: string) => void
}

export type MediaCenterValue = StoreValue<MediaCenterState, MediaCenterActions> & { mediaCenters: MediaCenter[] }

/** The club's library of documents. */
export const MediaCenterContext = createContext<MediaCenterValue>(null as never)
