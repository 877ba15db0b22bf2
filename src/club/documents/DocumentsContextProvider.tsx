/*
 * Creates the documents store and provides it to the components below. Session data and upload
 * functions go in as the store's inputs, and its state and actions come out as one flat context
 * value.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { DocumentsContext } from './DocumentsContext'
import { configDocuments } from './documentsStore'
import { useStorageUpload } from './storage/StorageUploadContext'

export const DocumentsContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, featureAccess } = useSdk()
  // The progress map is split off here: it goes straight into the context value, not into the
  // store's inputs.
  const { uploadProgressMap, ...uploads } = useStorageUpload((context) => ({
    uploadProgressMap: context.uploadProgressMap,
    onUploadFile: context.onUploadFile,
    onSetDocumentProgressState: context.onSetDocumentProgressState,
  }))
  const { state, actions, ...maps } = useLocalStore(configDocuments, {
    dao,
    accountSubscriptionId,
    featureAccess,
    ...uploads,
  })
  return (
    <StoreProvider context={DocumentsContext} value={{ ...state, ...actions, ...maps, uploadProgressMap }}>
      {children}
    </StoreProvider>
  )
}
