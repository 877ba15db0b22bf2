/*
 * Creates the search store for the components below it and ties it to the session and to the
 * stores of player data. The store gets its session values and a callback as props, and its state
 * and actions are published as one flat value.
 */
import type { ReactNode } from 'react'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { SearchContext } from './SearchContext'
import { searchConfig } from './searchStore'

export const SearchContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, accountSubscriptionId, sportId, permissions } = useSdk()
  const onLazyGetStatuses = useScoutingPlayerStatuses((statuses) => statuses.onLazyGetScoutingPlayerStatuses)
  const userData = useScoutingUserData((data) => ({
    onGetUsersStatuses: data.onGetUsersStatuses,
    onLazyGetEntitiesAdditionalsData: data.onLazyGetEntitiesAdditionalsData,
  }))
  // The store calls this after a search has answered. Teams need only the additional data, so
  // without players it stops there. A failure to load the statuses is swallowed, as the results
  // can be shown without them.
  const onFindEntities = (playerIds: string[], teamIds: string[], force?: boolean) => {
    userData.onLazyGetEntitiesAdditionalsData(playerIds, teamIds, force)
    if (playerIds.length === 0) return
    onLazyGetStatuses().catch(noOp)
    userData.onGetUsersStatuses(playerIds)
  }
  const props = { dao, accountSubscriptionId, sportId, permissions, onFindEntities }
  const { state, actions, ...maps } = useLocalStore(searchConfig, props)
  return (
    <StoreProvider context={SearchContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
