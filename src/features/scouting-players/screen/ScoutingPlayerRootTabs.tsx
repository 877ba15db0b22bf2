/*
 * Builds the tab bar of the player page. Permissions and feature access decide which tabs are
 * hidden, the shared user data supplies the counts, and the route may name the tab to open first.
 * The order comes from the shared list of tab names, not from the table here.
 */
import type { ComponentType } from 'react'
import { useScoutingUserData } from '#/club/scouting-players/ScoutingUserDataManagerContext'
import {
  getAvailableScoutingPlayerTabs,
  type ScoutingPlayerTab,
  scoutingPlayerTabs,
} from '#/club/scouting-players/scoutingPlayerTabs'
import { translate, translateScouting } from '#/i18n/toolkit'
import { NavigationTabs } from '#/navigation/views/NavigationTabs'
import { useSdk } from '#/session/SdkContext'
import { ScoutingPlayerInformationsRoot } from '../information/ScoutingPlayerInformationsRoot'
import { ScoutingOldReportsPlayerRoot } from './ScoutingOldReportsPlayerRoot'
import { ScoutingPlayerActivity } from './ScoutingPlayerActivity'
import { ScoutingPlayerCareerTab } from './ScoutingPlayerCareerTab'
import { useScoutingPlayer } from './ScoutingPlayerContext'
import { ScoutingPlayerHistoryTab } from './ScoutingPlayerHistoryTab'
import { ScoutingPlayerNotes } from './ScoutingPlayerNotes'
import { ScoutingPlayerPerfbiRoot } from './ScoutingPlayerPerfbiRoot'
import { ScoutingPlayerPerfbiSnapshotsRoot } from './ScoutingPlayerPerfbiSnapshotsRoot'
import { ScoutingPlayerShortlistsTab } from './ScoutingPlayerShortlistsTab'

/**
 * The record type demands an entry for each tab name, so a new tab does not compile until it has a
 * component and a title. Titles are functions so that they are translated when rendered and not
 * when the module loads.
 */
const tabs: Record<ScoutingPlayerTab, { component: ComponentType<never>; getTitle: () => string }> = {
  Informations: { component: ScoutingPlayerInformationsRoot, getTitle: () => translateScouting('informations') },
  Career: { component: ScoutingPlayerCareerTab, getTitle: () => translateScouting('player.career') },
  History: { component: ScoutingPlayerHistoryTab, getTitle: () => translateScouting('player.history') },
  Perfbi: {
    component: ScoutingPlayerPerfbiRoot,
    getTitle: () => translate('menu_configuration.labels.perfbi'),
  },
  Snapshots: {
    component: ScoutingPlayerPerfbiSnapshotsRoot,
    getTitle: () => translate('menu_configuration.labels.perfbi-snapshots'),
  },
  Shortlists: {
    component: ScoutingPlayerShortlistsTab,
    getTitle: () => translateScouting('shortlist.title_plurial'),
  },
  Activity: { component: ScoutingPlayerActivity, getTitle: () => translate('activities') },
  Reports: {
    component: ScoutingOldReportsPlayerRoot,
    getTitle: () => translate('menu_configuration.labels.scouting-reports'),
  },
  Notes: { component: ScoutingPlayerNotes, getTitle: () => translateScouting('notes.title') },
}

/** "Forms" asks for the questionnaires among the activities. */
export const ScoutingPlayerRootTabs = ({ initialRouteName }: { initialRouteName?: string }) => {
  const { permissions, featureAccess } = useSdk()
  const userId = useScoutingPlayer((player) => player.userId)
  // There may be no entry for this user yet, so the counts below are read with care and stay
  // undefined until it arrives.
  const counts = useScoutingUserData((data) => data.entityAdditionalDataMap.userData[userId])
  const availableTabs = getAvailableScoutingPlayerTabs(permissions, featureAccess)
  // Tabs that are not named here show no count. A null count is turned into undefined further
  // down, while 0 is kept.
  const tabCounts: Partial<Record<ScoutingPlayerTab, number | null>> = {
    Snapshots: counts?.reportsCount,
    Shortlists: counts?.shortlistsCount,
    Activity: counts?.activityLogsCount,
    Notes: counts?.notesCount,
  }
  // "Forms" is no tab of its own. It opens Activity, which also receives `entityTypes` with
  // "questionnaire" as its first parameters; asking for "Activity" directly sets no such limit.
  const wantedTab = initialRouteName === 'Forms' ? 'Activity' : initialRouteName
  // The wanted name is looked up among the available tabs only. If Career is asked for but not
  // available, or the name is unknown, the result is undefined and no first tab is requested.
  // Hidden tabs are still passed, marked with `hide`.
  return (
    <NavigationTabs
      disabledHideAction
      userPreferenceKey="mobile.app.tabs.scouting.player"
      initialRouteName={scoutingPlayerTabs.find((name) => name === wantedTab && availableTabs[name])}
      tabs={scoutingPlayerTabs.map((name) => ({
        name,
        title: tabs[name].getTitle(),
        component: tabs[name].component,
        count: tabCounts[name] ?? undefined,
        initialParams:
          name === 'Activity' && initialRouteName === 'Forms' ? { entityTypes: ['questionnaire'] } : undefined,
        hide: !availableTabs[name],
      }))}
    />
  )
}
