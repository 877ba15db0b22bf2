/*
 * Supplies the session's permissions and feature flags to getAvailablePlayerTabsMap, so that
 * callers pass just what they know of the player: his teams, the sport and the medical rights.
 */
import type { SportId } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { getAvailablePlayerTabsMap, type PlayerTabMap } from './playerTabs'

/** Which tabs a player offers the user. */
export const useAvailablePlayerTabs = (
  teamIds: string[],
  sportId: SportId | null,
  hasSomeMedicalPermissions: boolean,
  hasMedicalPermissions: boolean,
): PlayerTabMap => {
  const { allTeamsPermissionsMap, featureAccess } = useSdk()
  return getAvailablePlayerTabsMap(
    teamIds,
    sportId,
    hasSomeMedicalPermissions,
    hasMedicalPermissions,
    allTeamsPermissionsMap,
    featureAccess,
  )
}
