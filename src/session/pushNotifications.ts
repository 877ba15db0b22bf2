/*
 * Gets this device's push token from `pushService`, within the limits that `AppIdentity` sets.
 * Registration prepares the channel, settles the permission and then fetches the token, while
 * `orLogged` turns a failing step into a warning and a fallback value.
 */
import { AppIdentity } from '#/platform/appIdentity'
import { pushService } from '#/platform/pushService'

/**
 * A package that ends in `.dev` counts as switched off; a missing package name doesn't, as
 * `!undefined` is true.
 */
export const haveNotificationEnabled = () =>
  Boolean(AppIdentity.getNotificationEnabled()) && !AppIdentity.getApplicationPackage()?.endsWith('.dev')

export const getPushNotificationToken = async (): Promise<string> => {
  if (!haveNotificationEnabled()) throw new Error('Notification project not configured')
  return pushService.getToken(AppIdentity.getProjectId() ?? undefined)
}

const orLogged = async <Result, Fallback>(work: () => Promise<Result>, fallback: Fallback) => {
  try {
    return await work()
  } catch (error) {
    console.warn('Push notifications', error)
    return fallback
  }
}

/** Asks for the permission where it is missing. Gives null whenever there is no token. */
export const registerForPushNotificationsAsync = async (): Promise<string | null> => {
  if (!pushService.isAvailable() || !AppIdentity.getNotificationEnabled()) {
    console.log('Must use physical device or missing configuration for Push Notifications')
    return null
  }
  await orLogged(pushService.prepareChannel, null)
  const isPermitted =
    (await orLogged(pushService.isPermitted, false)) || (await orLogged(pushService.askPermission, false))
  // `getPushNotificationToken` throws for a `.dev` package; here that becomes a warning and null,
  // like any failure of the service.
  return isPermitted ? orLogged(getPushNotificationToken, null) : null
}

/** Tells the push service to deliver nothing more to this device. */
export const unregisterForPushNotificationsAsync = () => pushService.stop()
