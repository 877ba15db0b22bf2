/*
 * Holds one upload store for everything below it and offers its state, actions and remaining maps
 * as one flat value. Progress therefore outlives the screen that started an upload.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { StorageUploadContext } from './StorageUploadContext'
import { configStorageUpload } from './storageUploadStore'

export const StorageUploadContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao } = useSdk()
  const { state, actions, ...maps } = useLocalStore(configStorageUpload, { dao })
  return (
    <StoreProvider context={StorageUploadContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
