import type { PickedFile } from '#/forms/filePickers'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { FileVisibility, UploadedFile, UploadState } from './uploadToStorageWithChunks'

/** Without a percent nobody knows how far the file is. */
export type UploadProgress = { state: UploadState; percent: number | null }
export type UploadProgressMap = Record<string, UploadProgress | undefined>

export type StorageUploadState = {
  /** By the id of the picked file. */
  uploadProgressMap: UploadProgressMap
}

export type StorageUploadActions = {
  /** Rejects on failure, which the caller tells the user. */
  onUploadFile: (file: PickedFile, visibility: FileVisibility) => UploadedFile
  onSetDocumentProgressState: (id: string, state: UploadState, percent: number | null) => void
}

export type StorageUploadValue = StoreValue<StorageUploadState, StorageUploadActions>

/** Runs the uploads, so that every screen can show how far a file is. */
export const StorageUploadContext = createStoreContext<StorageUploadValue>()

export const useStorageUpload = <Slice>(select: (uploads: StorageUploadValue) => Slice): Slice =>
  useStoreSlice(StorageUploadContext, select)
