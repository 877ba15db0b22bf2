import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { useTheme } from '#/ui/theme/useTheme'
import { PerfbiDashboardList } from './PerfbiDashboardList'

/** All dashboards of the account, as a tab or as a screen of its own. */
export const PerfbiDashboardListRoot = ({ type = 'Stack' }: { type?: 'BottomTab' | 'Stack' }) => {
  const { background } = useTheme()
  const isTab = type === 'BottomTab'
  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      <ViewWrapper
        disabledPadding
        style={{ backgroundColor: background.default }}
        safeAreaProps={isTab ? { safeAreaTop: true, style: { backgroundColor: background.navigation } } : undefined}
      >
        <FeatureUpdater featureId={AppFeature.Perfbi}>
          <PerfbiDashboardList
            onPressDashboard={(dashboardId, label) => Navigation.onNavigate('PerfbiDashboard', { dashboardId, label })}
          />
        </FeatureUpdater>
      </ViewWrapper>
    </ScreenWrapper>
  )
}
