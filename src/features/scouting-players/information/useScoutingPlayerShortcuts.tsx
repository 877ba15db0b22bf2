/*
 * Builds the shortcut tiles of a player: one for his team, the others for tabs. Tiles that don't
 * apply stay in the list marked as hidden, so the order is fixed. Tabs are opened by the callback
 * passed in, the team by direct navigation.
 */
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import { onNavigateToScoutingEntity, ScoutingEntityType } from '#/club/scouting/onNavigateToScoutingEntity'
import { getAvailableScoutingPlayerTabs, type ScoutingPlayerTab } from '#/club/scouting-players/scoutingPlayerTabs'
import { translate, translateScouting } from '#/i18n/toolkit'
import { useSdk } from '#/session/SdkContext'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import type { Shortcut } from '#/ui/components/Shortcuts'
import type { NavigateToPlayerTab } from './useNavigateToPlayerTab'

/** The tiles that lead to the player's team and to the other tabs. */
export const useScoutingPlayerShortcuts = (
  { team }: ScoutingPlayerRecord,
  onNavigateToTab: NavigateToPlayerTab,
): Shortcut[] => {
  const { permissions, featureAccess } = useSdk()
  const availableTabs = getAvailableScoutingPlayerTabs(permissions, featureAccess)
  // Visibility comes from the same function that useNavigateToPlayerTab asks before it jumps, so a
  // visible tile doesn't lead to a press without effect. Keep both on the same source.
  const toTab = (tab: ScoutingPlayerTab, title: string, icon: Shortcut['icon']): Shortcut => ({
    title,
    icon,
    onPress: () => onNavigateToTab(tab),
    hidden: !availableTabs[tab],
  })
  return [
    {
      title: translateScouting('team.title'),
      icon: 'account-multiple-outline',
      // The team is checked here too, because the handler exists even when the tile is hidden for
      // want of a team.
      onPress: () =>
        team && onNavigateToScoutingEntity(ScoutingEntityType.Team, { id: team.id, label: team.name ?? undefined }),
      hidden: !team,
    },
    toTab('Perfbi', translate('menu_configuration.labels.perfbi'), <PerfbiDashboardIcon />),
    toTab('Snapshots', translate('menu_configuration.labels.perfbi-snapshots'), 'file-chart-outline'),
    toTab('Activity', translate('activities'), 'timeline-text-outline'),
    toTab('Reports', translate('menu_configuration.labels.scouting-reports'), 'file-chart-outline'),
    toTab('Notes', translateScouting('notes.title'), 'note-text-outline'),
  ]
}
