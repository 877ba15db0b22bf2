/*
 * Connects the notification settings screen to the session and to navigation. The two token
 * callbacks come from the app context, and the arrow around onRegisterNotification returns its
 * result, because a resynchronisation that gives nothing back counts as failed.
 */
import { Navigation } from '#/navigation/Navigation'
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { ProfileNotifications } from './ProfileNotifications'

export const NotificationsRoot = () => {
  const { onRegisterNotification, onUnregisterUnregisteredNotifications } = useAppContext()
  return (
    <ScreenWrapper>
      <ProfileNotifications
        onResynchTokenNotification={() => onRegisterNotification(true)}
        onUnregistedOldTokens={onUnregisterUnregisteredNotifications}
        onNavigateToNotificationDiagnostic={() => Navigation.onNavigate('NotificationsDiagnostic')}
      />
    </ScreenWrapper>
  )
}
