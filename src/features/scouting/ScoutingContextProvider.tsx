import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingContext } from './ScoutingContext'
import { scoutingConfig } from './scoutingStore'

export const ScoutingContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, locale, accountSubscriptionId, connectedUserId } = useSdk()
  const props = { dao, locale, accountSubscriptionId, connectedUserId }
  const { state, actions, ...maps } = useLocalStore(scoutingConfig, props)
  return (
    <StoreProvider context={ScoutingContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
