import { useSdk } from '#/session/SdkContext'
import { usePlayer } from './PlayerContext'
import { getAvailablePlayerTabsMap, type PlayerTabMap } from './playerTabs'

/** Which tabs the open player offers the user. */
export const useAvailablePlayerTabs = (): PlayerTabMap => {
  const { sportId, allTeamsPermissionsMap, featureAccess } = useSdk()
  const { playerTeamIds, hasSomeMedicalPermissions, hasMedicalPermissions } = usePlayer((store) => ({
    playerTeamIds: store.playerTeamIds,
    hasSomeMedicalPermissions: store.hasSomeMedicalPermissions,
    hasMedicalPermissions: store.hasMedicalPermissions,
  }))
  return getAvailablePlayerTabsMap(
    playerTeamIds,
    sportId,
    hasSomeMedicalPermissions,
    hasMedicalPermissions,
    allTeamsPermissionsMap,
    featureAccess,
  )
}
