/*
 * Creates the store of one player and shares it through `PlayerContext`. Inputs, session values
 * and the status from the player list go in as props; inputs, state, actions and the remaining
 * maps come out as one flat value that `usePlayer` selects from.
 */
import type { ReactNode } from 'react'
import { usePlayers } from '#/club/players/PlayersContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { PlayerContext, type PlayerInputs } from './PlayerContext'
import { playerActions } from './playerStore'

export const PlayerContextProvider = ({ children, ...inputs }: PlayerInputs & { children: ReactNode }) => {
  const { dao, accountSubscriptionId, sportId, seasonId, allTeamsPermissionsMap } = useSdk()
  const { reloadPlayer } = useNavigatorContext()
  // Undefined for a player who isn't in the list, which the store has to cope with.
  const listedStatus = usePlayers(({ playersMap }) => playersMap[inputs.playerId]?.status)
  const session = { dao, accountSubscriptionId, sportId, seasonId, allTeamsPermissionsMap, reloadPlayer }
  const { state, actions, ...maps } = useLocalStore(playerActions, { ...inputs, ...session, listedStatus })
  return (
    <StoreProvider context={PlayerContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
