/*
 * Runs the players store on the session's account, seasons and teams, and shares its state and
 * actions with the tree below as one flat value. The reload mark comes from the navigator, so a
 * screen elsewhere can make the store load its lists anew by changing it.
 */
import type { ReactNode } from 'react'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PlayersContext } from './PlayersContext'
import { configPlayers } from './playersStore'

export const PlayersContextProvider = ({ children }: { children: ReactNode }) => {
  const { dao, seasonId, lastActiveSeasonId, teamsPerSeason, ...account } = useSdk()
  const { accountSubscriptionId, accountStatus, profileUserType } = account
  const { reloadPlayer } = useNavigatorContext()
  const { state, actions, ...maps } = useLocalStore(configPlayers, {
    dao,
    seasonId,
    lastActiveSeasonId,
    teamsPerSeason,
    accountSubscriptionId,
    accountStatus,
    profileUserType,
    reloadPlayer,
  })
  return (
    <StoreProvider context={PlayersContext} value={{ ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
