/*
 * Connects the list of followed players to its store. It gathers session data, reload signals and
 * lazy loaders from several contexts, feeds them to the store, and spreads the resulting state and
 * actions into the view along with the navigation props.
 */
import { useScouting } from '#/club/scouting/ScoutingContext'
import { useScoutingPlayerStatuses } from '#/club/scouting-players/ScoutingPlayerStatusesContext'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { spmConfig } from './playersManagementStore'
import { type PlayersManagementNavigation, ScoutingPlayersManagementView } from './ScoutingPlayersManagementView'

/** The players whom the account follows. */
export const ScoutingPlayersManagement = (navigation: PlayersManagementNavigation) => {
  const { dao, accountSubscriptionId, locale, sportId, featureAccess } = useSdk()
  const { reloadScoutingPlayersManagement, onSetReloadScoutingPlayersManagement } = useNavigatorContext()
  // Only these two functions are picked, and they are spread into the store's props below, so
  // their names must match what spmConfig expects.
  const userData = useScoutingUserData(({ onGetUsersStatuses, onGetEntitiesAdditionalsData }) => ({
    onGetUsersStatuses,
    onGetEntitiesAdditionalsData,
  }))
  const onLazyGetCountries = useScouting((scouting) => scouting.onLazyGetCountries)
  const onLazyGetScoutingPlayerStatuses = useScoutingPlayerStatuses(
    (statuses) => statuses.onLazyGetScoutingPlayerStatuses,
  )
  const { state, actions, loadingMap, errorMap } = useLocalStore(spmConfig, {
    dao,
    accountSubscriptionId,
    locale,
    sportId,
    reloadScoutingPlayersManagement,
    onSetReloadScoutingPlayersManagement,
    onLazyGetCountries,
    onLazyGetScoutingPlayerStatuses,
    ...userData,
  })
  // The flags come after the spreads and win over equal names. A first load and a new fetch both
  // count as loading, while refresh and CSV download have flags of their own. Only the first two
  // report a failure here.
  return (
    <ScoutingPlayersManagementView
      {...state}
      {...actions}
      {...navigation}
      canCreatePlayer={featureAccess.scouting.actions.create_player}
      isLoading={Boolean(loadingMap.onInit || loadingMap.onGetPlayers)}
      isRefreshing={Boolean(loadingMap.onRefresh)}
      isDownloading={Boolean(loadingMap.onDownloadCSV)}
      hasFailed={Boolean(errorMap.onInit || errorMap.onGetPlayers)}
    />
  )
}
