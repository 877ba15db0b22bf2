/*
 * Gives a callback that jumps to a tab of the player, and does nothing when the user's permissions
 * or feature access leave that tab out.
 */
import { getAvailableScoutingPlayerTabs, type ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import { Navigation } from '#/navigation/Navigation'
import { useSdk } from '#/session/SdkContext'

/** "Forms" stands for the questionnaires among the activities. */
export type NavigateToPlayerTab = (tab: ScoutingPlayerTab | 'Forms') => void

export const useNavigateToPlayerTab = (): NavigateToPlayerTab => {
  const { permissions, featureAccess } = useSdk()
  const availableTabs = getAvailableScoutingPlayerTabs(permissions, featureAccess)
  return (tab) => {
    // "Forms" is no tab of its own: it opens Activity, filtered to questionnaires.
    const name = tab === 'Forms' ? 'Activity' : tab
    if (availableTabs[name])
      Navigation.onJumpToTab(name, tab === 'Forms' ? { entityTypes: ['questionnaire'] } : undefined)
  }
}
