/*
 * Creates the store of scouted players' data from the session and shares it with the components
 * below, which read it through useScoutingUserData.
 */
import type { ReactNode } from 'react'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingUserDataManagerContext } from './ScoutingUserDataManagerContext'
import { scUserDataManagerOptions } from './scoutingUserDataStore'

export const ScoutingUserDataManagerContextProvider = ({ children }: { children: ReactNode }) => {
  // The session must be provided further up the tree, as the store takes its data access, account,
  // user, language and rights from it.
  const { dao, accountSubscriptionId, connectedUserId, locale, featureAccess } = useSdk()
  const { state, actions, ...maps } = useLocalStore(scUserDataManagerOptions, {
    dao,
    accountSubscriptionId,
    connectedUserId,
    locale,
    canViewStatuses: featureAccess.scouting.view_status,
    hasScouting: featureAccess.feature.scouting,
  })
  // State, actions and the remaining maps, such as those of loading and errors, are merged into
  // one flat value, so selectors can read them side by side. On equal names the later spread wins.
  return (
    <StoreProvider context={ScoutingUserDataManagerContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
