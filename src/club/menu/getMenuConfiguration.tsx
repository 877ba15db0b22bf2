/*
 * Builds the default menu of a profile from its granted features, its sport and whether it belongs
 * to a player. A fixed table of rows comes first, then the limits on tabs are applied, then
 * granted entries are put before the others and the whole list is numbered anew. Entries that
 * aren't granted stay in the list, marked as disabled, so that a saved menu can hold a place for
 * them.
 */
import { translateMenu } from '#/i18n/labels'
import type { SportId } from '#/model/enums'
import { MenuConfigMenu, MenuConfigMenuGroup } from '#/navigation/menu'
import { type AppConfiguration, defaultAppConfiguration } from '#/session/profile/featureAccess'
import { CalendarIcon } from '#/ui/components/CalendarIcon'
import { Icon } from '#/ui/components/Icon'
import { MediaCenterIcon } from '#/ui/components/MediaCenterIcon'
import { NotesIcon } from '#/ui/components/NotesIcon'
import { PerfbiDashboardIcon } from '#/ui/components/PerfbiDashboardIcon'
import { PlayerIcon } from '#/ui/components/PlayerIcon'
import { ScoutingPlayerIcon } from '#/ui/components/ScoutingPlayerIcon'
import { SearchCompetitionsIcon } from '#/ui/components/SearchCompetitionsIcon'
import type { MenuConfigItem } from './MenuConfigurationContext'
import { updateOrderMenuConfiguration, verifyMainMenuConfigMinMax } from './menuConfigurationRules'

const { HPT, Scouting, Common } = MenuConfigMenuGroup
const Id = MenuConfigMenu

/**
 * Takes the grant and stores its opposite, as the entries carry disabled. The label is translated
 * here, so the list keeps the language in which it was built.
 */
const row = (
  id: MenuConfigMenu,
  group: MenuConfigMenuGroup,
  icon: MenuConfigItem['icon'],
  granted: boolean,
  isBottomBar: boolean,
  order: number,
): MenuConfigItem => ({ id, group, label: translateMenu(id), icon, disabled: !granted, isBottomBar, order })

// Of too many tabs the first rows keep theirs.
const getRows = (
  access: AppConfiguration,
  sportId: SportId | null | undefined,
  isPlayer: boolean,
): MenuConfigItem[] => {
  // Grants come from three places: most rows use the features, the live, report and notes rows use
  // the scouting rights, and the exercises use a flag of their own.
  const { dashboard, effectif, scouting, database, perfbi, snapshot, mediaCenter, activity } = access.feature
  const { live, old_reports, notes } = access.scouting
  const dashboards = <PerfbiDashboardIcon />
  const shortlist = <Icon name="format-list-bulleted" />
  // A feature that starts as a tab while it isn't granted is stored as one, and found there once it is granted.
  const [perfbiTab, mediaCenterTab] = [!perfbi, !mediaCenter]
  // For a player the snapshots are a tab at 6, directly after the calendar at 5. For others they
  // stand outside the bar at 46, after the dashboards at 45.
  const snapshotOrder = isPlayer ? 6 : 46

  // The sequence of the rows matters as well as their order numbers: when tabs are too many, a row
  // moved up can push another out of the bar. The menu entry is the only locked one, and with the
  // calendar and the two document rows it is granted to everybody.
  return [
    row(Id.Dashboard, Common, 'view-dashboard-outline', dashboard, dashboard, 0),
    row(Id.Calendar, Common, <CalendarIcon />, true, true, 5),
    row(Id.Players, HPT, <PlayerIcon sportId={sportId} />, effectif, effectif, 10),
    row(Id.ScoutingCompetitions, Scouting, <SearchCompetitionsIcon />, scouting, scouting, 15),
    row(Id.AccountDatabase, Common, 'server', database, false, 16),
    row(Id.ScoutingPlayersManagement, Scouting, <ScoutingPlayerIcon />, scouting, scouting, 16),
    row(Id.ScoutingShortlist, Scouting, shortlist, scouting, scouting, 17),
    row(Id.ScoutingLive, Scouting, 'television-play', live, false, 20),
    row(Id.ScoutingReports, Scouting, 'file-chart-outline', old_reports, false, 21),
    row(Id.ScoutingNotes, Scouting, <NotesIcon />, notes, false, 22),
    { ...row(Id.Menu, Common, 'menu', true, true, 25), locked: true },
    row(Id.MyDocuments, Common, 'file-document-outline', true, false, 30),
    row(Id.MyAdministrativeDocuments, Common, 'file-sign', true, false, 35),
    row(Id.Exercises, HPT, 'file-document-multiple-outline', access.manageExercise, false, 40),
    row(Id.Perfbi, Common, dashboards, perfbi, perfbiTab, 45),
    row(Id.PerfbiSnapshots, Common, 'file-chart-outline', snapshot, isPlayer, snapshotOrder),
    row(Id.MediaCenter, HPT, <MediaCenterIcon />, mediaCenter, mediaCenterTab, 50),
    row(Id.Activity, Common, 'timeline-text-outline', activity, false, 55),
  ]
}

/** The menu of a profile that has changed nothing. What the profile lacks stands at the end. */
export const getMenuConfiguration = (
  featureAccess: AppConfiguration | null | undefined,
  sportId: SportId | null | undefined,
  isPlayer: boolean,
): MenuConfigItem[] => {
  // Without known access the default configuration decides. The limits on tabs are applied while
  // the rows still stand in table order, before the split below moves entries around.
  const menu = verifyMainMenuConfigMinMax(getRows(featureAccess ?? defaultAppConfiguration, sportId, isPlayer))
  // Two filters keep the table order within each group. Numbering comes last, so that gaps such as
  // 0, 5, 10 close to 0, 1, 2 across both groups.
  return updateOrderMenuConfiguration([
    ...menu.filter(({ disabled }) => !disabled),
    ...menu.filter(({ disabled }) => disabled),
  ])
}
