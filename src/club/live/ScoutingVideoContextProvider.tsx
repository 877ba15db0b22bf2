/*
 * Creates the store of the watched video from its configuration and offers it to the components
 * below.
 */
import type { ReactNode } from 'react'
import { useAppState } from '#/session/AppStateContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingVideoContext } from './ScoutingVideoContext'
import { scoutingVideoConfig } from './scoutingVideoStore'

export const ScoutingVideoContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, connectedUserId, accountSubscriptionId } = useSdk()
  const { isActive } = useAppState()
  // These props feed the store from outside: whose account it is, and whether the app is in front,
  // which the store needs to refresh its lists after a pause.
  const { state, actions, ...maps } = useLocalStore(scoutingVideoConfig, {
    dao,
    connectedUserId,
    accountSubscriptionId,
    isActive,
  })
  // State, actions and the rest are merged into one flat object, so their names mustn't collide; a
  // later one would win.
  return (
    <StoreProvider context={ScoutingVideoContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
