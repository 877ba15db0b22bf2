/*
 * Maps the ids of menu entries to the tabs that show them: a route name, a component and header
 * settings. The table itself loads no feature code, since each component is a thin wrapper that
 * requires its module when it renders. A lookup by id goes through getScreenPropsFromMenu, which
 * accepts any string and looks at the table's own keys alone, so 'toString' gives undefined rather
 * than an inherited function.
 */
import { type ComponentType, createElement } from 'react'
import type { MenuConfigMenu } from '#/navigation/menu'

/**
 * What a navigator needs to set up one tab.
 */
export type TabScreen = {
  /**
   * The route name, which need not resemble the menu id: 'perfbi' leads to 'PerfbiDashboardList'.
   * Code that navigates by name depends on it, so renaming one here means renaming it there too.
   */
  name: string
  component: ComponentType
  /**
   * When left out, the table takes no position and the navigator's own setting holds.
   */
  headerShown?: boolean
  /**
   * Matters where a header is shown; the entries that set it leave headerShown out.
   */
  headerShadowVisible?: boolean
}

/** Loads the screen when its tab is first opened. */
const lazy =
  (load: () => ComponentType): ComponentType =>
  () =>
    createElement(load())

/**
 * The Record type demands an entry for every menu id, so a new id doesn't compile until it has a
 * screen. The wrappers are made once, when this module loads, which keeps each component's
 * identity stable; making them during a render would remount the tab every time. Rendering again
 * is cheap, as require gives the cached module. The paths must stay literal strings for the
 * bundler to find them. What require gives is untyped, so a misspelt export shows up when the tab
 * is opened, not when compiling.
 */
const tabScreens: Record<MenuConfigMenu, TabScreen> = {
  dashboard: {
    name: 'Dashboard',
    component: lazy(() => require('../features/home/DashboardTabRoot').DashboardTabRoot),
  },
  calendar: {
    name: 'Calendar',
    component: lazy(() => require('../features/calendar/CalendarBottomTabRoot').CalendarBottomTabRoot),
    headerShown: false,
  },
  players: {
    name: 'Players',
    component: lazy(() => require('../features/players/list/PlayersTabRoot').PlayersTabRoot),
    headerShown: false,
  },
  menu: {
    name: 'Menu',
    component: lazy(() => require('../features/menu/MenuRoot').MenuRoot),
    headerShown: false,
  },
  'my-documents': {
    name: 'MyDocuments',
    component: lazy(() => require('../features/documents/myDocuments/MyDocumentTabRoot').MyDocumentTabRoot),
    headerShown: false,
  },
  'my-administrative-documents': {
    name: 'MyAdministrativeDocuments',
    component: lazy(
      () =>
        require('../features/administrative-documents/MyAdministrativeDocumentsTabRoot')
          .MyAdministrativeDocumentsTabRoot,
    ),
    headerShown: false,
  },
  exercises: {
    name: 'Exercises',
    component: lazy(() => require('../features/exercises/ExercisesTabRoot').ExercisesTabRoot),
    headerShown: false,
  },
  perfbi: {
    name: 'PerfbiDashboardList',
    component: lazy(
      () => require('../features/performance/dashboards/PerfbiDashboardListTabRoot').PerfbiDashboardListTabRoot,
    ),
    headerShown: false,
  },
  'perfbi-snapshots': {
    name: 'PerfbiSnapshots',
    component: lazy(() => require('../features/performance/reports/PerfbiSnapshotsTabRoot').PerfbiSnapshotsTabRoot),
    headerShown: false,
  },
  'media-center': {
    name: 'MediaCenter',
    component: lazy(() => require('../features/media-center/MediaCenterTabRoot').MediaCenterTabRoot),
  },
  activity: {
    name: 'ActivityCenter',
    component: lazy(() => require('../features/activity/ActivityCenterBottomTabRoot').ActivityCenterBottomTabRoot),
    headerShown: false,
  },
  'scouting-live': {
    name: 'ScoutingLiveList',
    component: lazy(() => require('../features/live/list/ScoutingLiveListTabRoot').ScoutingLiveListTabRoot),
    headerShown: false,
  },
  'scouting-competitions': {
    name: 'ScoutingCompetitions',
    component: lazy(
      () =>
        require('../features/competitions/confederations/ScoutingConfederationListTabRoot')
          .ScoutingConfederationListTabRoot,
    ),
    headerShown: false,
  },
  'scouting-players-management': {
    name: 'ScoutingPlayersManagement',
    component: lazy(
      () =>
        require('../features/scouting-players/management/ScoutingPlayersManagementTabRoot')
          .ScoutingPlayersManagementTabRoot,
    ),
    headerShadowVisible: false,
  },
  'scouting-shortlist': {
    name: 'ScoutingShortlistFolders',
    component: lazy(() => require('../features/shortlists/folders/ScoutingShortlistTabRoot').ScoutingShortlistTabRoot),
  },
  'scouting-reports': {
    name: 'ScoutingOldReports',
    component: lazy(() => require('../features/scouting-reports/ScoutingOldReportsRoot').ScoutingOldReportsTabRoot),
  },
  'scouting-notes': {
    name: 'ScoutingNotes',
    component: lazy(() => require('../features/notes/list/ScoutingNotesTabRoot').ScoutingNotesTabRoot),
    headerShadowVisible: false,
  },
  'account-database': {
    name: 'AccountData',
    component: lazy(() => require('../features/club-database/AccountDataTabRoot').AccountDataTabRoot),
    headerShadowVisible: false,
  },
}

/** Nothing for an id that another version of the app may have stored. */
export const getScreenPropsFromMenu = (id: string): TabScreen | undefined =>
  Object.hasOwn(tabScreens, id) ? tabScreens[id as MenuConfigMenu] : undefined
