/*
 * Feeds the tab rules with the session's permissions, features and locker mode, so a caller passes
 * only facts about the event. The time comes from a hook instead of the rules' own default.
 */
import type { Maybe } from '#/model/Maybe'
import { useSdk } from '#/session/SdkContext'
import { usePresentMinute } from '#/session/usePresentMinute'
import { getAvailableTrainingTabsMap } from './trainingTabs'

export const useAvailableTrainingTabs = (
  isPlayerSession: boolean,
  isCoach: boolean,
  teamId: string,
  date: Maybe<string>,
) => {
  const { allTeamsPermissionsMap, featureAccess, lockerModeEnabled } = useSdk()
  const now = usePresentMinute()
  return getAvailableTrainingTabsMap(
    isPlayerSession,
    isCoach,
    teamId,
    date,
    allTeamsPermissionsMap,
    featureAccess,
    lockerModeEnabled,
    now,
  )
}
