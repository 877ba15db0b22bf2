import { isDevice } from 'expo-device'
import {
  AndroidImportance,
  getExpoPushTokenAsync,
  getPermissionsAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications'

/** The device's side of push notifications. Every call but the first may reject. */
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
  getToken: async (projectId: string | undefined) => (await getExpoPushTokenAsync({ projectId })).data,
  stop: () => unregisterForNotificationsAsync(),
}
