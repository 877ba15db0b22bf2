/*
 * Runs the notification diagnostic and supplies what happens outside its store's own requests: the
 * arrival of the test message, the limit on waiting for it, and the user's return to the app. A
 * test that is sent but has no answer yet is the waiting state, which a message or the time limit
 * ends by setting the answer. State, loading and error maps go to the view, which starts runs
 * through the store's actions.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { AppState } from 'react-native'
import { PubSub, PubSubMessageType } from '#/navigation/PubSub'
import { pushService } from '#/platform/pushService'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { ViewWrapper } from '#/ui/components/ViewWrapper'
import { NotificationsDiagnosticView } from './NotificationsDiagnosticView'
import { type NotifDiagnosticProps, notifActions } from './notifActions'

const receptionLimit = 15_000
const messageType = PubSubMessageType.ReceiveDiagnosticNotification

export const NotificationsDiagnostic = ({
  onRegisterNotification,
}: Pick<NotifDiagnosticProps, 'onRegisterNotification'>) => {
  const { dao, isNetworkConnected, connectedUserId } = useSdk()
  // Goes to the store and the view alike, so that the checks shown and the actions run rest on the
  // same values.
  const given = { isDeviceCompatible: pushService.isAvailable(), isNetworkConnected, connectedUserId }
  const { state, actions, loadingMap, errorMap } = useLocalStore(notifActions, {
    ...given,
    dao,
    onRegisterNotification,
  })
  const { hasGrantedPermissions, hasSentTestNotifications, hasReceiveTestNotifications } = state

  // Listens while the screen is mounted, not just during the wait, so a message that comes after
  // the limit still reports true.
  useEffect(() => {
    PubSub.addListener(messageType, messageType, () => actions.onSetReceiveTestNotifications(true))
    return () => PubSub.removeListener(messageType, messageType)
  }, [actions])

  const isWaiting = Boolean(hasSentTestNotifications) && hasReceiveTestNotifications === null
  // Reports a failure after 15 seconds without a message. When a message sets the flag in time,
  // isWaiting turns false and the cleanup stops the timer, so a late false cannot overwrite the
  // success.
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => actions.onSetReceiveTestNotifications(false), receptionLimit)
    return () => clearTimeout(timer)
  }, [isWaiting, actions])

  // Starts as true, so an active event right after mounting launches nothing. Only a change from
  // another app state back to active starts a new run, and only while the permission is not known
  // to be granted.
  const wasActive = useRef(true)
  const followAppState = useEffectEvent((isActive: boolean) => {
    // The permission may have been given in the system settings.
    if (isActive && !wasActive.current && !hasGrantedPermissions) actions.onLaunchDiagnostic()
    wasActive.current = isActive
  })
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (appState) => followAppState(appState === 'active'))
    return () => subscription.remove()
  }, [])

  return (
    <ViewWrapper hasScrollView paperBackground>
      <NotificationsDiagnosticView
        {...state}
        {...given}
        isWaiting={isWaiting}
        loadingMap={loadingMap}
        errorMap={errorMap}
        onLaunchDiagnostic={actions.onLaunchDiagnostic}
        onSetLastDiagnosticDate={actions.onSetLastDiagnosticDate}
      />
    </ViewWrapper>
  )
}
