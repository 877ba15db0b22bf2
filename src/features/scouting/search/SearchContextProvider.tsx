/*
 * Builds the search store from the session and offers its state, actions and further maps to the
 * children through SearchContext.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { SearchContext } from '../SearchContext'
import { searchConfig } from './searchStore'

export const SearchContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, sportId, permissions } = useSdk()
  // The store gets these four session values and nothing else of the session.
  const props = { dao, accountSubscriptionId, sportId, permissions }
  const { state, actions, ...maps } = useLocalStore(searchConfig, props)
  return (
    <StoreProvider context={SearchContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
