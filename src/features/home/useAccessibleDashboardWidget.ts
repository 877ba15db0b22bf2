import type { DashboardWidgetType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { computeAccesibleDashboardWidget } from './widgetRules'
import { widgetViews } from './widgetViews'

/** The widgets that the user may have, in the order in which the home shows them at first. */
export const useAccessibleDashboardWidget = (): DashboardWidgetType[] => {
  const { permissions, profileUserType, allTeamsPermissionsMap, featureAccess } = useSdk()
  const rights = { permissions, profileUserType, allTeamsPermissionsMap, featureAccess }
  return computeAccesibleDashboardWidget(rights).filter((type) => widgetViews[type])
}
