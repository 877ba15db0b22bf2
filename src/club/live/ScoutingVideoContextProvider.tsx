import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingVideoContext } from './ScoutingVideoContext'
import { scoutingVideoConfig } from './scoutingVideoStore'

export const ScoutingVideoContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, connectedUserId, accountSubscriptionId } = useSdk()
  const { state, actions, ...maps } = useLocalStore(scoutingVideoConfig, {
    dao,
    connectedUserId,
    accountSubscriptionId,
  })
  return (
    <StoreProvider context={ScoutingVideoContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
