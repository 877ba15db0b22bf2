/*
 * Builds the tiles from the same availability record as the tabs, so a tile can be hidden together
 * with the tab it leads to. The information tab has no tile.
 */
import { translate, translateScouting } from '#/i18n/toolkit'
import type { Shortcut } from '#/ui/components/Shortcuts'
import type { CompetitionTab } from './competitionTabs'

/** The tiles that lead to the other tabs. */
export const useCompetitionShortcuts = (
  onJump: (tab: CompetitionTab) => void,
  availableTabs: Record<CompetitionTab, boolean>,
): Shortcut[] => {
  const toTab = (tab: CompetitionTab, title: string, icon: string): Shortcut => ({
    title,
    icon,
    // The jump is left to the caller; the tile only names its tab.
    onPress: () => onJump(tab),
    hidden: !availableTabs[tab],
  })
  return [
    toTab('Ranking', translateScouting('ranking.title'), 'trophy-outline'),
    toTab('Schedule', translateScouting('calendar.title'), 'calendar-month'),
    toTab('Notes', translateScouting('notes.title'), 'note-text-outline'),
    toTab('Snapshots', translate('menu_configuration.labels.perfbi-snapshots'), 'file-chart-outline'),
  ]
}
