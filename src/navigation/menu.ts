/** The entries of the menu. Stored orders and texts are keyed by these ids. */
export const MenuConfigMenu = {
  Dashboard: 'dashboard',
  Calendar: 'calendar',
  Players: 'players',
  Menu: 'menu',
  MyDocuments: 'my-documents',
  MyAdministrativeDocuments: 'my-administrative-documents',
  Exercises: 'exercises',
  Perfbi: 'perfbi',
  MediaCenter: 'media-center',
  Activity: 'activity',
  PerfbiSnapshots: 'perfbi-snapshots',
  AccountDatabase: 'account-database',
  ScoutingNotes: 'scouting-notes',
  ScoutingLive: 'scouting-live',
  ScoutingCompetitions: 'scouting-competitions',
  ScoutingPlayersManagement: 'scouting-players-management',
  ScoutingShortlist: 'scouting-shortlist',
  ScoutingReports: 'scouting-reports',
} as const
/**
 * Type and object share a name, so one import brings both. The union is read from the object's
 * values and grows with each entry added; without `as const` it would widen to `string`.
 */
export type MenuConfigMenu = (typeof MenuConfigMenu)[keyof typeof MenuConfigMenu]

/** HPT stands for athlete management. */
export const MenuConfigMenuGroup = {
  HPT: 'hpt',
  Scouting: 'scouting',
  Common: 'common',
} as const
/**
 * Derived in the same way: 'hpt', 'scouting' or 'common', the values and not the keys.
 */
export type MenuConfigMenuGroup = (typeof MenuConfigMenuGroup)[keyof typeof MenuConfigMenuGroup]
