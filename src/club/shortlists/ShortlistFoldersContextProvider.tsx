/*
 * Takes the API client and the account from the session, runs the shortlist folders store with
 * them, and offers its state, actions and derived maps to the tree below as one flat value.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ShortlistFoldersContext } from './ShortlistFoldersContext'
import { shortlistFoldersConfig } from './shortlistFoldersStore'

export const ShortlistFoldersContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { state, actions, ...maps } = useLocalStore(shortlistFoldersConfig, { dao, accountSubscriptionId })
  return (
    <StoreProvider context={ShortlistFoldersContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
