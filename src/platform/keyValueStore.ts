import AsyncStorage from '@react-native-async-storage/async-storage'

/** The device's plain store: nothing secret in here. Every call may reject. */
export const keyValueStore = {
  read: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  write: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
}
