import { AppFeature } from '#/model/enums'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { RefreshAppBanner } from '#/navigation/views/RefreshAppBanner'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { CalendarView } from './CalendarView'

type Props = { type: 'Stack' | 'BottomTab'; tabBarHeight?: number }

/** The user's own calendar, as a tab or as a screen of its own. */
export const CalendarRoot = ({ type, tabBarHeight = 0 }: Props) => {
  const session = useAppContext()
  const isTab = type === 'BottomTab'
  // A screen of its own has a header above it, a tab has the tab bar below it.
  const safeAreaProps = isTab ? { safeAreaTop: true } : { safeAreaBottom: true }
  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      <FeatureUpdater featureId={AppFeature.Calendar} safeAreaProps={safeAreaProps}>
        <CalendarView
          isCoach={session.isCoach}
          featureAccess={session.featureAccess}
          sportId={session.sportId}
          permissions={session.permissions}
          lockerModeEnabled={session.lockerModeEnabled}
          tabBarHeight={tabBarHeight}
          safeAreaProps={safeAreaProps}
        />
        <RefreshAppBanner lastAppRefresh={session.lastAppRefresh} onReloadApp={() => session.onReloadApplication()} />
      </FeatureUpdater>
    </ScreenWrapper>
  )
}
