/*
 * Puts the home together for both places it can stand in: screen wrapper, store provider,
 * dashboard, the sheet of creation actions and the reload banner. It gathers what the widgets need
 * from outside the store, such as the coach flag and the handlers for creating and for the
 * calendar, and passes it down as surroundings. The type decides the bottom safe area and how the
 * header options are set.
 */
import { useNavigation } from '@react-navigation/native'
import { useContext } from 'react'
import { getCalendarCreateAction } from '#/club/calendar/getCalendarCreateAction'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { MenuConfigurationContext } from '#/club/menu/MenuConfigurationContext'
import { AppFeature } from '#/model/enums'
import { MenuConfigMenu } from '#/navigation/menu'
import { Navigation } from '#/navigation/Navigation'
import { chooseTabEntries } from '#/navigation/tabBarRules'
import { FeatureUpdater } from '#/navigation/views/FeatureUpdater'
import { RefreshAppBanner } from '#/navigation/views/RefreshAppBanner'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { SafeArea } from '#/ui/components/SafeArea'
import { SlideActions } from '#/ui/components/SlideActions'
import { useShowHideModal } from '#/ui/components/useShowHideModal'
import { Dashboard, type HeaderOptions } from './Dashboard'
import { DashboardContextProvider } from './DashboardContextProvider'

/** The home of the signed-in user, as a tab or as a screen of its own. */
export const DashboardRoot = ({ type }: { type: 'Stack' | 'BottomTab' }) => {
  // A tab leaves the bottom safe area out, while a screen of its own asks for it.
  const isTab = type === 'BottomTab'
  const navigation = useNavigation()
  const { isCoach, featureAccess, permissions, sportId, lastActiveSeasonId, ...session } = useAppContext()
  const [isCreating, openCreation, closeCreation] = useShowHideModal()
  // The list depends on the user's rights and may be empty. Then the widgets get undefined instead
  // of openCreation, so that no press can open a sheet without options. The sheet receives the
  // same actions without their color.
  const createActions = getCalendarCreateAction(permissions, featureAccess, isCoach, sportId, null, true)
  const onNavigateCalendar = useCalendarOfToday()

  // A native header takes its elements late; that of a tab has them from the start.
  const setHeaderOptions = (options: HeaderOptions) =>
    isTab ? navigation.setOptions(options) : Navigation.onSetOptions(navigation, options)

  return (
    <ScreenWrapper haveNavigationBottom={isTab}>
      <FeatureUpdater featureId={AppFeature.Dashboard}>
        <SafeArea safeAreaBottom={!isTab}>
          <DashboardContextProvider dashboardSeasonId={lastActiveSeasonId}>
            <Dashboard
              setHeaderOptions={setHeaderOptions}
              surroundings={{
                isCoach,
                eventsNotPressable: featureAccess.calendar.notPressableEvent,
                onPressCreate: createActions.length > 0 ? openCreation : undefined,
                onNavigateCalendar,
              }}
            />
          </DashboardContextProvider>
          <SlideActions
            isOpen={isCreating}
            onClose={closeCreation}
            options={createActions.map(({ color: _color, ...action }) => action)}
          />
          <RefreshAppBanner lastAppRefresh={session.lastAppRefresh} onReloadApp={() => session.onReloadApplication()} />
        </SafeArea>
      </FeatureUpdater>
    </ScreenWrapper>
  )
}

/** Not everybody has the calendar in the tab bar. */
const useCalendarOfToday = () => {
  const { menuConfiguration } = useContext(MenuConfigurationContext)
  const onCalendarTodayPress = useUserCalendar((calendar) => calendar.onCalendarTodayPress)
  // Uses the tab bar's own rule, so that this answer and the bar agree on whether there is a
  // calendar tab.
  const hasTab = chooseTabEntries(menuConfiguration, false).some(({ id }) => id === MenuConfigMenu.Calendar)
  return () => {
    // Called before the navigation, whichever way the calendar is then reached.
    onCalendarTodayPress()
    // With a tab, the user goes back to Home and its calendar tab; otherwise the calendar opens as
    // a screen.
    if (hasTab) Navigation.onPopTo('Home', { screen: 'Calendar' })
    else Navigation.onNavigate('Calendar')
  }
}
