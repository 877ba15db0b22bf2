/*
 * Creates the store of one scouted player and offers it to everything below. Session data, the
 * reload signal and the loaders of neighbouring contexts are gathered here and given to the store
 * as props, since the store itself calls no hooks.
 */
import { type ReactNode, useEffect } from 'react'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ScoutingPlayerContext, type ScoutingPlayerInputs } from './ScoutingPlayerContext'
import { configScoutingPlayer } from './scoutingPlayerStore'

export const ScoutingPlayerContextProvider = ({
  children,
  ...inputs
}: ScoutingPlayerInputs & { children: ReactNode }) => {
  const { dao, accountSubscriptionId, sportId } = useSdk()
  const { reloadScoutedPlayers } = useNavigatorContext()
  const onLazyGetCountries = useScouting((scouting) => scouting.onLazyGetCountries)
  const onLazyGetScoutingPlayerStatuses = useScoutingPlayerStatuses((store) => store.onLazyGetScoutingPlayerStatuses)
  // Only the two loaders are selected; the store calls them once the player has arrived.
  const userData = useScoutingUserData(({ onGetUserStatus, onGetEntityAdditionalData }) => ({
    onGetUserStatus,
    onGetEntityAdditionalData,
  }))
  const session = { dao, accountSubscriptionId, sportId, reloadScoutedPlayers, onLazyGetScoutingPlayerStatuses }
  // The remaining fields, such as the maps of loading and errors, are kept together and passed on
  // below.
  const { state, actions, ...maps } = useLocalStore(configScoutingPlayer, { ...inputs, ...session, ...userData })
  useEffect(() => {
    // Without the countries there are only no flags.
    onLazyGetCountries().catch(noOp)
  }, [onLazyGetCountries])
  // Everything is spread into one object, so a name used twice would be taken from the later part.
  return (
    <StoreProvider context={ScoutingPlayerContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
