import { AclModule, DashboardWidgetType } from '#/model/enums'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { type AppConfiguration, hasScoutingPermissions } from '#/session/profile/featureAccess'
import type { ProcessedProfile } from '#/session/profile/processProfile'

export const LIMIT_DASHBOARD_WIDGETS = 5

/** A widget on the home. */
export type WidgetEntry = { id: string; order: number; hide?: boolean }

/** What decides on the widgets that a user may have. */
export type WidgetRights = Pick<ProcessedProfile, 'permissions' | 'allTeamsPermissionsMap'> & {
  profileUserType?: ProcessedProfile['profileUserType']
  featureAccess: AppConfiguration
}

/** The user looks after the players of a team. */
export const hasTeamWithPlayers = (allTeamsPermissionsMap: WidgetRights['allTeamsPermissionsMap'] | null | undefined) =>
  Object.values(allTeamsPermissionsMap ?? {}).some((modules) => modules[AclModule.Player])

/** In the order in which the home shows them at first. */
const accessRules: Record<DashboardWidgetType, (rights: WidgetRights) => boolean | undefined> = {
  [DashboardWidgetType.TodayEvents]: () => true,
  [DashboardWidgetType.SessionTemplate]: ({ permissions }) => permissions?.player_sessions || permissions?.training,
  [DashboardWidgetType.Documents]: ({ profileUserType }) => profileUserType === 'player',
  [DashboardWidgetType.Snapshots]: ({ featureAccess }) => featureAccess.feature.snapshot,
  [DashboardWidgetType.TeamPlayersStatus]: ({ allTeamsPermissionsMap }) => hasTeamWithPlayers(allTeamsPermissionsMap),
  [DashboardWidgetType.ScoutingLive]: ({ permissions, featureAccess }) =>
    hasScoutingPermissions(permissions) && featureAccess.scouting.live,
  [DashboardWidgetType.ScoutingEntityFixtures]: ({ permissions, featureAccess }) =>
    hasScoutingPermissions(permissions) && featureAccess.scouting.competition,
}

const allTypes = Object.keys(accessRules) as DashboardWidgetType[]

export const computeAccesibleDashboardWidget = (rights: WidgetRights): DashboardWidgetType[] =>
  allTypes.filter((type) => accessRules[type](rights))

/** Who has never chosen gets the first widgets; who has chosen none keeps none. */
export const validateDefaultVisibleWidgets = (
  accessibleTypes: string[],
  entries: WidgetEntry[] | null | undefined,
): WidgetEntry[] =>
  (entries ?? accessibleTypes.map((id, order): WidgetEntry => ({ id, order })))
    .filter(({ id, hide }) => accessibleTypes.includes(id) && !hide)
    .sort((one, other) => one.order - other.order)
    .slice(0, LIMIT_DASHBOARD_WIDGETS)
    .map((entry, order) => ({ ...entry, order }))

const WIDGETS_PREFERENCE = 'mobile.app.dashboard.widgets'
/** Of the profile that was saved last. */
const VISIBLE_WIDGETS_PREFERENCE = 'mobile.app.dashboard.visible_widgets'

/** By profile key. */
type SavedWidgets = Record<string, WidgetEntry[] | undefined>

const readAllWidgets = () => userPreferences.get<SavedWidgets | null>(WIDGETS_PREFERENCE) ?? {}

export const readWidgets = (profileKey: string): WidgetEntry[] | undefined =>
  readAllWidgets()[profileKey] ??
  userPreferences.get<string[] | null>(VISIBLE_WIDGETS_PREFERENCE)?.map((id, order) => ({ id, order }))

export const saveWidgets = (profileKey: string, widgets: WidgetEntry[]) => {
  userPreferences.set(WIDGETS_PREFERENCE, { ...readAllWidgets(), [profileKey]: widgets }).catch(noOp)
  userPreferences
    .set(
      VISIBLE_WIDGETS_PREFERENCE,
      widgets.map(({ id }) => id),
    )
    .catch(noOp)
}
