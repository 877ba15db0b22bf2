/*
 * Builds the shortcut tiles from fixed lists of tab and icon, ordered by whether the game is past.
 */
import type { LegacyGameTabMap } from '#/club/games/gameTabs'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import type { Shortcut } from '#/ui/components/Shortcuts'
import { getLegacyGameTabTitle, type LegacyGameTab } from '../legacyGameTabTitles'

type Tile = [tab: LegacyGameTab, icon: Shortcut['icon']]

const convocations: Tile = ['Convocations', 'account-multiple']
const tilesBeforeDocuments: Tile[] = [
  ['Compositions', 'soccer-field'],
  ['GameEvents', 'cards-outline'],
  ['Perfbi', <PerfbiDashboardIcon key="icon" color="#ffffff" />],
  ['Snapshots', 'file-chart-outline'],
]
const otherTiles: Tile[] = [
  ['Documents', 'file-document-outline'],
  ['Evaluation', 'star-box'],
]

/** The tiles that lead to the other tabs of a game. They stand in another order than the tabs. */
export const getLegacyGameShortcuts = (
  availableTabs: LegacyGameTabMap,
  isPast: boolean,
  onJumpToTab: (tab: LegacyGameTab) => void,
): Shortcut[] => {
  // Convocations lead before a game. Afterwards they move behind the four tiles on the game
  // itself, just ahead of Documents.
  const tiles = isPast
    ? [...tilesBeforeDocuments, convocations, ...otherTiles]
    : [convocations, ...tilesBeforeDocuments, ...otherTiles]
  // All seven tiles are returned each time. An unavailable tab is marked hidden rather than
  // removed, so the caller has to respect that flag.
  return tiles.map(([tab, icon]) => ({
    title: getLegacyGameTabTitle(tab),
    icon,
    onPress: () => onJumpToTab(tab),
    hidden: !availableTabs[tab],
  }))
}
