import type { FileDetails, FileInput } from '#/api/services/notes'
import type { FileContext, FileType } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { DocumentInput, DocumentRecord } from './documentRecords'
import type { UploadProgressMap } from './storage/StorageUploadContext'

export type DocumentList = {
  /** The last one that is loaded whole, from 0. */
  currentPage: number
  currentEntityId?: string | null
  currentUserId: string | null
  /** Of all loaded pages, in the server's order. */
  documents: DocumentRecord[]
  totalPages: number
  totalDocuments: number
}

export type DocumentQuery = {
  fileTypes?: FileType[]
  entityId?: string | null
  userIds?: string[]
  startDate?: string | null
  endDate?: string | null
}

export type EditedDocument = FileDetails & Pick<DocumentRecord, 'url'>

export type DocumentsState = {
  /** Lists load anew when this time changes. */
  forceReloadUUID: string | null
  /** By `getDocumentMapKey`. */
  documentsMap: Record<string, DocumentList | undefined>
  documentMapIds: string[]
}

/** All reject on failure. */
export type DocumentsActions = {
  onGetDocuments: (
    key: string,
    page: number | null | undefined,
    query: DocumentQuery,
    accountSubscriptionId?: string | null,
  ) => { files: DocumentRecord[]; total: number; count: number }
  onDeleteDocument: (id: string) => void
  onEditDocument: (id: string, document: EditedDocument, fileType: FileType) => void
  onUploadDocument: (input: DocumentInput, type: FileType, context: FileContext) => DocumentRecord
  /** For the present account, unless another one is named. */
  onCreateDocument: (document: FileInput, accountSubscriptionId?: string | null) => DocumentRecord
  onSetForceReloadUUID: (time: string) => void
  onClearDocuments: (key: string) => void
}

export type DocumentsValue = StoreValue<DocumentsState, DocumentsActions> & { uploadProgressMap: UploadProgressMap }

/** The documents that lists have loaded, and all that changes them. */
export const DocumentsContext = createStoreContext<DocumentsValue>()

export const useDocuments = <Slice>(select: (documents: DocumentsValue) => Slice): Slice =>
  useStoreSlice(DocumentsContext, select)
