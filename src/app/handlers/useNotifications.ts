/*
 * Follows push notifications from arrival to the opened screen. An arrival runs a live update and
 * notes its id. A tap, or the notification that opened the app, waits in state until the session
 * is connected and Home is at the bottom of the stack, and is then routed. Two sets of ids in refs
 * prevent a second routing and tell the router whether the data was already updated.
 */
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useUserCalendar } from '#/club/calendar/UserCalendarContext'
import { waitForClosingScreen } from '#/navigation/closingScreen'
import { ErrorContext } from '#/navigation/ErrorContext'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { leaveBreadcrumb } from '#/platform/crashReporting'
import { type PushNotification, pushService } from '#/platform/pushService'
import { useAppContext } from '#/session/AppContext'
import {
  getNotificationCategory,
  onReceiveNotificationNavigate,
  onReceiveNotificationPerformLiveUpdate,
} from '../notificationRouting'
import { useFirstScreen } from './useFirstScreen'

const ignore = () => undefined

/** Brings the data up to date when a notification arrives, and opens its screen when it is tapped. */
export const useNotifications = (preventConsentsAlert: () => void) => {
  const { accountStatus, featureAccess, profileUserType, lockerModeEnabled, onRegisterNotification } = useAppContext()
  const { onRemoveEventWithEventId, onRefresh } = useUserCalendar(({ onRemoveEventWithEventId, onRefresh }) => ({
    onRemoveEventWithEventId,
    onRefresh,
  }))
  const { onSetReloadSnapshots } = useNavigatorContext()
  const { onReceiveNotificationError } = useContext(ErrorContext)
  const liveUpdates = { onRemoveEventWithEventId, onRefresh, onSetReloadSnapshots }

  // Holds a single tap: a newer one replaces one that still waits to be routed.
  const [tapped, setTapped] = useState<PushNotification | null>(null)
  const handledIds = useRef(new Set<string>())
  const liveUpdatedIds = useRef(new Set<string>())

  const receive = useEffectEvent(({ id, content }: PushNotification) => {
    onReceiveNotificationPerformLiveUpdate(
      getNotificationCategory(content),
      content,
      onRemoveEventWithEventId,
      onRefresh,
      onSetReloadSnapshots,
    )
    liveUpdatedIds.current.add(id)
  })
  const tap = useEffectEvent(async (notification: PushNotification) => {
    // Comes before the wait, so that the alert can't be asked for while a screen is still closing.
    preventConsentsAlert()
    await waitForClosingScreen()
    setTapped(notification)
  })
  useEffect(() => {
    const unfollowReceived = pushService.followReceived((notification) => receive(notification))
    const unfollowTapped = pushService.followTapped((notification) => tap(notification))
    // Not only once this device is registered: out of reach, that fails.
    pushService.getOpening().then((opening) => opening && tap(opening), ignore)
    return () => {
      unfollowReceived()
      unfollowTapped()
    }
  }, [])

  const isConnected = accountStatus === 'connected'
  const register = useEffectEvent(() => onRegisterNotification())
  useEffect(() => {
    // A failed registration is swallowed; the next attempt comes when the session connects again.
    if (isConnected) register().catch(ignore)
  }, [isConnected])

  const route = useEffectEvent(({ id, content }: PushNotification) => {
    // Cleared even for an id already handled, or the old tap would stay in state and be tried
    // again whenever Home reopens.
    setTapped(null)
    // Should the same id come through both the tap listener and `getOpening`, only the first is
    // routed.
    if (handledIds.current.has(id)) return
    // Must be read before the id is added below; afterwards it would be true for every tap.
    const isLiveUpdated = liveUpdatedIds.current.has(id)
    handledIds.current.add(id)
    liveUpdatedIds.current.add(id)
    const account = { featureAccess, profileUserType, lockerModeEnabled }
    const isHandled = onReceiveNotificationNavigate(content, liveUpdates, isLiveUpdated, account)
    if (!isHandled) onReceiveNotificationError(content)
    leaveBreadcrumb('notification', `On Handle Notification: ${getNotificationCategory(content) || '[unknown]'}`)
  })
  // The session is connected a moment before its screens are there to be opened.
  const isHomeOpen = useFirstScreen() === 'Home'
  // Whichever condition is met last triggers the routing, so a tap that launches the app waits
  // here through the sign-in.
  useEffect(() => {
    if (isConnected && isHomeOpen && tapped) route(tapped)
  }, [isConnected, isHomeOpen, tapped])
}
