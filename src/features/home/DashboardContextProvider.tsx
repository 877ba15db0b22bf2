/*
 * Creates the dashboard store for one season and offers it to the widgets below. Session data, the
 * player and form type loaders and a profile key go in as the store's props; its state, actions
 * and derived values come out merged into one flat context value.
 */
import type { ReactNode } from 'react'
import { useFormTypes } from '#/club/players/FormTypesContext'
import { usePlayers } from '#/club/players/PlayersContext'
import { generateProfileKeyPref } from '#/session/PreferenceManager'
import { useSdk } from '#/session/SdkContext'
import { StoreProvider } from '#/store/storeContext'
import { useLocalStore } from '#/store/useLocalStore'
import { DashboardContext } from './DashboardContext'
import { dashboardActions } from './dashboardStore'

type Props = { dashboardSeasonId: string | null; children: ReactNode }

export const DashboardContextProvider = ({ dashboardSeasonId, children }: Props) => {
  const { dao, accountSubscriptionId, teamsPerSeason, connectedUserId, sportId, club, ...rights } = useSdk()
  const { permissions, profileUserType, allTeamsPermissionsMap, featureAccess } = rights
  const onLazyGetCurrentSeasonPlayers = usePlayers((players) => players.onLazyGetCurrentSeasonPlayers)
  const onLazyGetFormTypes = useFormTypes((formTypes) => formTypes.onLazyGetFormTypes)
  // The store watches some of these props: a change of season or rights makes it load again.
  const { state, actions, ...maps } = useLocalStore(dashboardActions, {
    dao,
    accountSubscriptionId,
    dashboardSeasonId,
    teamsPerSeason,
    permissions,
    profileUserType,
    allTeamsPermissionsMap,
    featureAccess,
    onLazyGetCurrentSeasonPlayers,
    onLazyGetFormTypes,
    currentProfileKey: generateProfileKeyPref(
      connectedUserId,
      profileUserType,
      sportId,
      accountSubscriptionId,
      club?.clubId,
    ),
  })
  // The season is no part of the store's state, so it is added here, last, and would win over a
  // store entry of the same name.
  return (
    <StoreProvider context={DashboardContext} value={{ ...state, ...actions, ...maps, dashboardSeasonId }}>
      {children}
    </StoreProvider>
  )
}
