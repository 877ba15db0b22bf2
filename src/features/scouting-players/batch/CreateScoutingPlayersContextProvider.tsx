/*
 * Builds the store for creating several scouting players from the inputs, the session, the
 * navigator and the scouting context, and provides its state and actions, together with fromTeam
 * and onLeave, to the children.
 */
import { type ReactNode, useEffect } from 'react'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { noOp } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { CreateScoutingPlayersContext } from './CreateScoutingPlayersContext'
import { type CreatePlayersInputs, cspConfig } from './createPlayersStore'

type Props = CreatePlayersInputs & { children: ReactNode }

export const CreateScoutingPlayersContextProvider = ({ children, ...inputs }: Props) => {
  const { fromTeam, onLeave } = inputs
  const { dao, accountSubscriptionId } = useSdk()
  const { onSetReloadScoutingTeamId, onSetReloadScoutingPlayersManagement } = useNavigatorContext()
  const { defaultSeasonId, onLazyGetSeasons, onLazyGetCountries } = useScouting((scouting) => ({
    defaultSeasonId: scouting.defaultSeasonId,
    onLazyGetSeasons: scouting.onLazyGetSeasons,
    onLazyGetCountries: scouting.onLazyGetCountries,
  }))
  // The default season is that of the scouting context; while there is none, the season of
  // fromTeam steps in, and without a team it stays undefined.
  const { state, actions, ...maps } = useLocalStore(cspConfig, {
    ...inputs,
    dao,
    accountSubscriptionId,
    defaultSeasonId: defaultSeasonId ?? fromTeam?.seasonId,
    onLazyGetSeasons,
    onSetReloadScoutingTeamId,
    onSetReloadScoutingPlayersManagement,
  })
  // Both lists are requested once the provider has mounted, and again if one of the two functions
  // changes its identity.
  useEffect(() => {
    // The field of the nationality shows a failure, and saving asks for the seasons again.
    onLazyGetCountries().catch(noOp)
    onLazyGetSeasons().catch(noOp)
  }, [onLazyGetCountries, onLazyGetSeasons])
  return (
    <StoreProvider context={CreateScoutingPlayersContext} value={{ ...state, ...actions, ...maps, fromTeam, onLeave }}>
      {children}
    </StoreProvider>
  )
}
