/*
 * Creates the store of snapshots from the session's values and provides it to the tree below as
 * one flat value. The id of the draft being submitted is added here, derived at each render
 * instead of kept in the state.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PerfbiSnapshotContext } from './PerfbiSnapshotContext'
import { configPerfbiSnapshotContext } from './snapshotStore'

export const PerfbiSnapshotContextProvider = ({ children }: { children?: ReactNode }) => {
  const { dao, accountSubscriptionId, connectedUserId, profileUserType, locale } = useSdk()
  const { state, actions, ...maps } = useLocalStore(configPerfbiSnapshotContext, {
    dao,
    accountSubscriptionId,
    connectedUserId,
    profileUserType,
    locale,
  })
  // With { a: false, b: true } this finds b; if several are under way, the first is taken.
  const submitting = Object.entries(maps.loadingParallelMap.onFinalizeSnapshot).find(([, isLoading]) => isLoading)
  return (
    <StoreProvider
      context={PerfbiSnapshotContext}
      value={{ ...state, ...actions, ...maps, loadingFinalizeSnapshotId: submitting?.[0] ?? null }}
    >
      {children}
    </StoreProvider>
  )
}
