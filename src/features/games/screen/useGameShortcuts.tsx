/*
 * Turns a fixed list of tabs and icons into shortcuts, with titles from the tab titles and
 * visibility from the available tabs. Each press hands the tab's name back to the caller, which
 * does the jump.
 */
import type { GameTab } from '#/club/games/gameTabs'
import { NotesIcon } from '#/ui/components/NotesIcon'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import type { Shortcut } from '#/ui/components/Shortcuts'
import { getGameTabTitle } from './gameTabTitles'
import { useAvailableGameTabs } from './useAvailableGameTabs'

export type GameShortcut = Shortcut & { name: GameTab }

/**
 * The order here is the order on screen.
 */
const tiles: [GameTab, Shortcut['icon']][] = [
  ['Convocations', 'account-multiple-outline'],
  ['GameEvents', 'cards-outline'],
  ['Perfbi', <PerfbiDashboardIcon key="icon" color="#ffffff" />],
  ['Snapshots', 'file-chart-outline'],
  ['Statistics', 'podium'],
  ['LegacyReports', 'file-chart-outline'],
  ['Evaluation', 'file-document-outline'],
  ['Notes', <NotesIcon key="icon" />],
  ['Activity', 'timeline-text-outline'],
]

/** The tiles that lead to the other tabs of the open game. */
export const useGameShortcuts = (onJumpToTab: (tab: GameTab) => void): GameShortcut[] => {
  // This is null until the game is loaded, and then every tile is hidden.
  const availableTabs = useAvailableGameTabs()
  return tiles.map(([name, icon]) => ({
    name,
    title: getGameTabTitle(name),
    icon,
    onPress: () => onJumpToTab(name),
    hidden: !availableTabs?.[name],
  }))
}
