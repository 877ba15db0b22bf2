/*
 * Connects the notification preferences store to its view: the API client and locale feed the
 * store, while the teams go straight to the view.
 */
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { NotificationsPreferencesView } from './NotificationsPreferencesView'
import { configNotificationPreferences } from './notificationPreferencesStore'

export const NotificationPreferences = () => {
  const { dao, locale, teams } = useSdk()
  const { state, actions, loadingMap, errorMap } = useLocalStore(configNotificationPreferences, { dao, locale })
  return (
    <NotificationsPreferencesView {...state} {...actions} loadingMap={loadingMap} errorMap={errorMap} teams={teams} />
  )
}
