import { isDevice } from 'expo-device'
import {
  AndroidImportance,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getExpoPushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type Notification,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  unregisterForNotificationsAsync,
} from 'expo-notifications'
import { Linking } from 'react-native'
import { firstOpening } from './firstOpening'

export type PushNotification = {
  /** The push service's id of the delivery. */
  id: string
  content: {
    title?: string | null
    body?: string | null
    categoryIdentifier?: string | null
    /** What the back end sent along. */
    data?: Record<string, unknown> | null
  }
}
type Report = (notification: PushNotification) => void

const convert = ({ request: { identifier, content } }: Notification): PushNotification => ({ id: identifier, content })

// Shown while the app is in the foreground too, quietly.
setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
})

/** The device's side of push notifications. Every asynchronous call may reject. */
export const pushService = {
  /** An emulator gets none. */
  isAvailable: () => isDevice,
  prepareChannel: () =>
    setNotificationChannelAsync('default', {
      name: 'default',
      importance: AndroidImportance.MAX,
      vibrationPattern: [0, 250, 250, 250],
      lightColor: '#FF231F7C',
    }),
  isPermitted: async () => (await getPermissionsAsync()).granted,
  askPermission: async () => (await requestPermissionsAsync()).granted,
  /** The app's page in the system settings, where the permission can be given after a refusal. */
  openSettings: () => Linking.openSettings(),
  getToken: async (projectId: string | undefined) => (await getExpoPushTokenAsync({ projectId })).data,
  stop: () => unregisterForNotificationsAsync(),
  /** Reports what arrives while the app runs. Returns the function that ends it. */
  followReceived: (report: Report) => {
    const subscription = addNotificationReceivedListener((notification) => report(convert(notification)))
    return () => subscription.remove()
  },
  followTapped: (report: Report) => {
    const subscription = addNotificationResponseReceivedListener(({ notification }) => {
      clearLastNotificationResponse()
      report(convert(notification))
    })
    return () => subscription.remove()
  },
  /** The notification whose tap opened the app, if any. Told once. */
  getOpening: async () => {
    const response = getLastNotificationResponse()
    if (!response) return null
    clearLastNotificationResponse()
    const opening = convert(response.notification)
    if (!(await firstOpening.isDue('notification', opening.id))) return null
    await firstOpening.finish('notification', opening.id)
    return opening
  },
}
