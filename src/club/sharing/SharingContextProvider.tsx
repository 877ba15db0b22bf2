/*
 * Runs the sharing store with the caller's props and hands its state, actions and remaining maps
 * to the tree below as one flat value, from which useSharing picks slices.
 */
import type { ReactNode } from 'react'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { SharingContext } from './SharingContext'
import { type SharingStoreProps, sharingStoreConfig } from './sharingStore'

export const SharingContextProvider = ({ children, ...props }: SharingStoreProps & { children: ReactNode }) => {
  const { state, actions, ...maps } = useLocalStore(sharingStoreConfig, props)
  return (
    <StoreProvider context={SharingContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
