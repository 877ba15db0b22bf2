/*
 * Builds the shortcut tiles of the open player from a fixed list of tabs and icons. Rights from
 * the player store and the session decide which tiles are hidden, through the same availability
 * map that describes the tabs, and a press hands the tab's name to the caller.
 */
import { useSdk } from '#/session/SdkContext'
import { CalendarIcon } from '#/ui/components/CalendarIcon'
import { MedicalIcon } from '#/ui/components/MedicalIcon'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import type { Shortcut } from '#/ui/components/Shortcuts'
import { usePlayer } from './PlayerContext'
import { getPlayerTabTitle, type PlayerTab } from './playerTabs'
import { useAvailablePlayerTabs } from './useAvailablePlayerTabs'

/**
 * The order here is the order of the tiles. Informations, GamesHistory and Snapshots have no tile.
 */
const tiles: [PlayerTab, Shortcut['icon']][] = [
  ['Career', 'trophy-outline'],
  ['Consultations', <MedicalIcon key="icon" />],
  ['Rtt', 'calendar-month-outline'],
  ['Allergy', 'allergy'],
  ['Prescriptions', 'pill'],
  ['Perfbi', <PerfbiDashboardIcon key="icon" />],
  ['Calendar', <CalendarIcon key="icon" />],
  ['Documents', 'file-document-outline'],
]

/** The tiles that lead to the other tabs of the open player. */
export const usePlayerShortcuts = (onJumpToTab: (tab: PlayerTab) => void): Shortcut[] => {
  const { sportId } = useSdk()
  const { playerTeamIds, hasSomeMedicalPermissions, hasMedicalPermissions } = usePlayer((store) => ({
    playerTeamIds: store.playerTeamIds,
    hasSomeMedicalPermissions: store.hasSomeMedicalPermissions,
    hasMedicalPermissions: store.hasMedicalPermissions,
  }))
  const availableTabs = useAvailablePlayerTabs(playerTeamIds, sportId, hasSomeMedicalPermissions, hasMedicalPermissions)
  // A tile that isn't available stays in the result with hidden set, so the list keeps its length
  // and the consumer has to respect the flag.
  return tiles.map(([tab, icon]) => ({
    title: getPlayerTabTitle(tab),
    icon,
    onPress: () => onJumpToTab(tab),
    hidden: !availableTabs[tab],
  }))
}
