/*
 * Holds one store of people's additional data for the tree below and hands it out through the
 * context. State, actions and the loading and error maps are spread into one flat value, so
 * readers select from a single object.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { UserDataManagerContext } from './UserDataManagerContext'
import { userDataContxt } from './userDataStore'

export const UserDataManagerContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, connectedUserId, featureAccess } = useSdk()
  const { state, actions, ...maps } = useLocalStore(userDataContxt, {
    dao,
    accountSubscriptionId,
    connectedUserId,
    featureAccess,
  })
  return (
    <StoreProvider context={UserDataManagerContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
