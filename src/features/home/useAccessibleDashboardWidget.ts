import type { DashboardWidgetType } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { listAccessibleWidgets } from './widgetRules'

/** The widgets that the user may have, in the order in which the home shows them at first. */
export const useAccessibleDashboardWidget = (): DashboardWidgetType[] => {
  const { permissions, profileUserType, allTeamsPermissionsMap, featureAccess } = useSdk()
  return listAccessibleWidgets(permissions, profileUserType, allTeamsPermissionsMap, featureAccess)
}
