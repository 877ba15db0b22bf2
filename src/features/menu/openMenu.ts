/*
 * Turns the id of a menu entry into a screen and navigates there; an id without a screen here does
 * nothing.
 */
import { MenuConfigMenu } from '#/navigation/menu'
import { Navigation } from '#/navigation/Navigation'

/**
 * satisfies lets the compiler reject a key that is no menu id, while as const keeps the screen
 * names as literals. The lookup takes own keys only, so an id like 'toString' finds nothing.
 */
const screens = {
  'my-documents': 'MyDocuments',
  'my-administrative-documents': 'MyAdministrativeDocuments',
  exercises: 'Exercises',
  calendar: 'Calendar',
  dashboard: 'Dashboard',
  players: 'Players',
  perfbi: 'PerfbiDashboardList',
  'perfbi-snapshots': 'PerfbiSnapshots',
  'media-center': 'MediaCenter',
  activity: 'ActivityCenter',
  'scouting-live': 'ScoutingLiveList',
  'scouting-competitions': 'ScoutingCompetitions',
  'scouting-players-management': 'ScoutingPlayersManagement',
  'scouting-notes': 'ScoutingNotes',
  'scouting-reports': 'ScoutingReports',
  'account-database': 'AccountData',
} as const satisfies Partial<Record<MenuConfigMenu, string>>

/** Opens the screen of a menu entry over the tab bar. */
export const openMenu = (id: string) => {
  // Kept out of the table because its screen is opened with a parameter.
  if (id === MenuConfigMenu.ScoutingShortlist) Navigation.onNavigate('ScoutingShortlistFolders', { folderId: null })
  else if (Object.hasOwn(screens, id)) Navigation.onNavigate(screens[id as keyof typeof screens])
}
