/*
 * Hosts the notification diagnostic as a screen and hands it the app's own registration, called
 * with true on each use.
 */
import { ScreenWrapper } from '#/navigation/views/ScreenWrapper'
import { useAppContext } from '#/session/AppContext'
import { NotificationsDiagnostic } from './NotificationsDiagnostic'

export const NotificationsDiagnosticRoot = () => {
  const { onRegisterNotification } = useAppContext()
  return (
    <ScreenWrapper havePaperBottom>
      <NotificationsDiagnostic onRegisterNotification={() => onRegisterNotification(true)} />
    </ScreenWrapper>
  )
}
