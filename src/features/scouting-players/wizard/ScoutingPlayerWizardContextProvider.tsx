/*
 * Builds the wizard's store and offers it to the children. It gathers what the store needs from
 * the session, navigation, scouting, status and user data contexts, hands that over as props, and
 * publishes inputs, state, actions and the remaining maps as one flat value.
 */
import type { ReactNode } from 'react'
import { useUserDataManager } from '#/club/people/UserDataManagerContext'
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { type PlayerWizardInputs, scoutingPlayerWizardconfig } from './playerWizardStore'
import { ScoutingPlayerWizardContext } from './ScoutingPlayerWizardContext'

type Props = PlayerWizardInputs & { children: ReactNode }

export const ScoutingPlayerWizardContextProvider = ({ children, ...inputs }: Props) => {
  const { dao, accountSubscriptionId } = useSdk()
  const { onSetReloadScoutingPlayersManagement, onSetReloadScoutingPlayers, onSetReloadScoutingTeamId } =
    useNavigatorContext()
  const scouting = useScouting(({ defaultSeasonId, onLazyGetSeasons, onLazyGetCountries }) => ({
    defaultSeasonId,
    onLazyGetSeasons,
    onLazyGetCountries,
  }))
  // What is left in maps includes the loadingMap and errorMap that the summary reads; successMap
  // is part of the state instead.
  const { state, actions, ...maps } = useLocalStore(scoutingPlayerWizardconfig, {
    ...inputs,
    ...scouting,
    dao,
    accountSubscriptionId,
    onLazyGetScoutingPlayerStatuses: useScoutingPlayerStatuses((store) => store.onLazyGetScoutingPlayerStatuses),
    onGetUserAdditionalData: useUserDataManager((data) => data.onGetUserAdditionalData),
    onSetReloadScoutingPlayersManagement,
    onSetReloadScoutingPlayers,
    onSetReloadScoutingTeamId,
  })
  // Later spreads win: a state field or action with the name of an input would hide that input.
  return (
    <StoreProvider context={ScoutingPlayerWizardContext} value={{ ...inputs, ...state, ...actions, ...maps }}>
      {children}
    </StoreProvider>
  )
}
