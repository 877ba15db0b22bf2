/*
 * Decides which widgets a user may have on the home and stores what each profile chose. The rights
 * become a yes or no for each widget type and then an ordered list, against which the saved
 * entries are filtered before they are sorted, cut and numbered. `readWidgets` and `saveWidgets`
 * don't look at rights, so entries that were read must pass through
 * `validateDefaultVisibleWidgets` before they are shown.
 */
import { AclModule, DashboardWidgetType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { type AppConfiguration, hasScoutingPermissions } from '#/session/profile/featureAccess'
import type { ProcessedProfile } from '#/session/profile/processProfile'

export const LIMIT_DASHBOARD_WIDGETS = 5

/** A widget on the home. */
export type WidgetEntry = { id: string; order: number; hide?: boolean }

type Permissions = ProcessedProfile['permissions']
type UserType = ProcessedProfile['profileUserType'] | undefined
type TeamsPermissions = Maybe<ProcessedProfile['allTeamsPermissionsMap']>

/** The user looks after the players of a team. */
export const hasTeamWithPlayers = (allTeamsPermissionsMap: TeamsPermissions) =>
  Object.values(allTeamsPermissionsMap ?? {}).some((modules) => modules[AclModule.Player])

/** Which widgets a user may have, in the order in which the home shows them at first. */
export const computeAccesibleDashboardWidget = (
  permissions: Permissions,
  profileUserType: UserType,
  allTeamsPermissionsMap: TeamsPermissions,
  { feature, scouting }: AppConfiguration,
): Record<DashboardWidgetType, boolean> => {
  // A scouting widget needs both this and its own switch in the configuration.
  const isScout = hasScoutingPermissions(permissions)
  return {
    [DashboardWidgetType.TodayEvents]: true,
    [DashboardWidgetType.SessionTemplate]: Boolean(permissions?.player_sessions || permissions?.training),
    [DashboardWidgetType.Documents]: profileUserType === 'player',
    [DashboardWidgetType.Snapshots]: feature.snapshot,
    [DashboardWidgetType.TeamPlayersStatus]: hasTeamWithPlayers(allTeamsPermissionsMap),
    [DashboardWidgetType.ScoutingLive]: isScout && scouting.live,
    [DashboardWidgetType.ScoutingEntityFixtures]: isScout && scouting.competition,
  }
}

export const listAccessibleWidgets = (...rights: Parameters<typeof computeAccesibleDashboardWidget>) => {
  const accessible = computeAccesibleDashboardWidget(...rights)
  // The order comes from the members of the enum, not from the record above. Moving a member
  // therefore changes which widgets a new user starts with.
  return Object.values(DashboardWidgetType).filter((type) => accessible[type])
}

/** Who has never chosen gets the first widgets; who has chosen none keeps none. */
export const validateDefaultVisibleWidgets = (
  permissions: Permissions,
  profileUserType: UserType,
  allTeamsPermissionsMap: TeamsPermissions,
  featureAccess: AppConfiguration,
  entries: Maybe<WidgetEntry[]>,
): WidgetEntry[] => {
  const types: string[] = listAccessibleWidgets(permissions, profileUserType, allTeamsPermissionsMap, featureAccess)
  // Defaults replace `entries` only when it is null or undefined. `filter` has already made a new
  // array, so `sort` leaves the caller's alone. The cut comes last, so hidden or forbidden entries
  // use up no place: orders 0 (hidden), 2 (forbidden) and 3 leave one widget, with order 0.
  return (entries ?? types.map((id, order): WidgetEntry => ({ id, order })))
    .filter(({ id, hide }) => types.includes(id) && !hide)
    .sort((one, other) => one.order - other.order)
    .slice(0, LIMIT_DASHBOARD_WIDGETS)
    .map((entry, order) => ({ ...entry, order }))
}

const WIDGETS_PREFERENCE = 'mobile.app.dashboard.widgets'
/** Of the profile that was saved last. */
const VISIBLE_WIDGETS_PREFERENCE = 'mobile.app.dashboard.visible_widgets'

/** By profile key. */
type SavedWidgets = Record<string, WidgetEntry[] | undefined>

/**
 * Nothing is stored before the first save; the empty object lets callers index and spread the
 * result all the same.
 */
const readAllWidgets = () => userPreferences.get<SavedWidgets | null>(WIDGETS_PREFERENCE) ?? {}

/**
 * A saved empty list is returned as it is, since `??` passes over only null and undefined. The
 * fallback holds bare ids, so 'b', 'a' become b with order 0 and a with order 1. With neither
 * saved the result is undefined, which the validation takes as never chosen.
 */
export const readWidgets = (profileKey: string): WidgetEntry[] | undefined =>
  readAllWidgets()[profileKey] ??
  userPreferences.get<string[] | null>(VISIBLE_WIDGETS_PREFERENCE)?.map((id, order) => ({ id, order }))

/**
 * Neither write is awaited and a failure of either is ignored, so a caller can't learn whether the
 * save held. The ids are stored in the order of the array, not by `order`, and that becomes the
 * order for a profile without its own list.
 */
export const saveWidgets = (profileKey: string, widgets: WidgetEntry[]) => {
  // The preference is replaced as a whole, so the lists of the other profiles must be read and
  // spread back in, or this save would wipe them.
  userPreferences.set(WIDGETS_PREFERENCE, { ...readAllWidgets(), [profileKey]: widgets }).catch(noOp)
  userPreferences
    .set(
      VISIBLE_WIDGETS_PREFERENCE,
      widgets.map(({ id }) => id),
    )
    .catch(noOp)
}
