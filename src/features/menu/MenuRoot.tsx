/*
 * Connects the profile screen to the session and to navigation. Values and callbacks of the
 * session are passed down to Profile as props, so a change there comes back as a new render. While
 * a logout is running, a spinner replaces the whole screen.
 */
import { Navigation } from '#/navigation/Navigation'
import { CenterView } from '#/navigation/views/CenterView'
import { RefreshAppBanner } from '#/navigation/views/RefreshAppBanner'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { SafeArea } from '#/ui/components/SafeArea'
import { Spinner } from '#/ui/components/Spinner'
import { useTheme } from '#/ui/theme/useTheme'
import { openExtraMenu } from './extraMenus'
import { getProfileBackgroundColors } from './getProfileBackgroundColors'
import { Profile } from './Profile'

export const MenuRoot = () => {
  const session = useAppContext()
  const theme = useTheme()
  const { backgroundColor } = getProfileBackgroundColors(theme)
  // With Profile gone during the logout, none of its buttons can start another action on the
  // ending session.
  if (session.loadingMap.onLogout) {
    return (
      <CenterView style={{ backgroundColor: theme.background.paper }}>
        <Spinner />
      </CenterView>
    )
  }
  // The status bar and the safe area get the same profile colour, so that no strip of another
  // colour shows above the content. The locker mode is displayed to coaches, and to others while
  // it is on; without that second case, a user who isn't a coach would lose the switch needed to
  // turn it off.
  return (
    <ScreenWrapper haveNoHeader haveNavigationBottom statusColor={backgroundColor}>
      <SafeArea safeAreaTop style={{ backgroundColor }}>
        <Profile
          onLogout={() => session.onLogout()}
          loading={session.loading}
          onPressChangeAccount={() => session.onChangeAccount()}
          onSelectSport={(sportId) => session.onChangeSport(sportId)}
          onNavigateMenuConfiguration={() => Navigation.onNavigate('MenuConfiguration')}
          onNavigateExtraMenu={openExtraMenu}
          lockerModeEnabled={session.lockerModeEnabled}
          onLockerModeChange={session.onLockerModeChange}
          displayLockerMode={session.profileUserType === 'coach' || session.lockerModeEnabled}
        />
      </SafeArea>
      <RefreshAppBanner lastAppRefresh={session.lastAppRefresh} onReloadApp={() => session.onReloadApplication()} />
    </ScreenWrapper>
  )
}
