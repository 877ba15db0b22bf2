import { AppFeature } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { TabOrStackScreen } from '#/navigation/views/TabOrStackScreen'
import { PerfbiDashboardList } from './PerfbiDashboardList'

/** All dashboards of the account, as a tab or as a screen of its own. */
export const PerfbiDashboardListRoot = ({ type = 'Stack' }: { type?: 'BottomTab' | 'Stack' }) => (
  <TabOrStackScreen type={type}>
    <FeatureUpdater featureId={AppFeature.Perfbi}>
      <PerfbiDashboardList
        onPressDashboard={(dashboardId, label) => Navigation.onNavigate('PerfbiDashboard', { dashboardId, label })}
      />
    </FeatureUpdater>
  </TabOrStackScreen>
)
