/*
 * Shows the feed as a bottom tab without parameters, hence not for one entity.
 */
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ActivityCenterRootBase } from './ActivityCenterRootBase'

export const ActivityCenterTabRoot = () => (
  <ScreenWrapper haveNavigationBottom>
    <ActivityCenterRootBase type="BottomTab" />
  </ScreenWrapper>
)
