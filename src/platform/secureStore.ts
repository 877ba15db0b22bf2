import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  isAvailableAsync,
  setItemAsync,
} from 'expo-secure-store'

/** The device's protected store. Every call but the first may reject. */
export const secureStore = {
  isAvailable: () => isAvailableAsync(),
  read: (key: string): Promise<string | null> => getItemAsync(key),
  write: (key: string, text: string) =>
    setItemAsync(key, text, { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY }),
  remove: (key: string) => deleteItemAsync(key),
}
