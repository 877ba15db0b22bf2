/*
 * Runs the performance dashboard store on values taken from the session and hands its state,
 * actions and remaining maps to the tree below as one flat value.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PerformanceBiContext } from './PerformanceBiContext'
import { performanceBiCtx } from './performanceBiStore'

export const PerformanceBiContextProvider = ({ children }: { children?: ReactNode }) => {
  const { dao, accountSubscriptionId, connectedUserId, visibleTeamIds, allTeamsPermissionsMap, featureAccess } =
    useSdk()
  const { state, actions, ...maps } = useLocalStore(performanceBiCtx, {
    dao,
    accountSubscriptionId,
    connectedUserId,
    visibleTeamIds,
    allTeamsPermissionsMap,
    featureAccess,
  })
  // The spreads share one namespace, so of two equal names the later one would win.
  return (
    <StoreProvider context={PerformanceBiContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
