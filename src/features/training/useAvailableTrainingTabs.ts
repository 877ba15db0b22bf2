import { useSdk } from '#/session/SdkContext'
import { getAvailableTrainingTabsMap } from './trainingTabs'

export const useAvailableTrainingTabs = (
  isPlayerSession: boolean,
  isCoach: boolean,
  teamId: string,
  date: string | null | undefined,
) => {
  const { allTeamsPermissionsMap, featureAccess, lockerModeEnabled } = useSdk()
  return getAvailableTrainingTabsMap(
    isPlayerSession,
    isCoach,
    teamId,
    date,
    allTeamsPermissionsMap,
    featureAccess,
    lockerModeEnabled,
  )
}
