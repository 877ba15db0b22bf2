import { secureStore } from '#/platform/secureStore'

const getIsSecureStorageAvailable = async () => {
  try {
    return await secureStore.isAvailable()
  } catch {
    return false
  }
}

const attempt = async <Result, Fallback>(name: string, work: () => Promise<Result>, fallback: Fallback) => {
  if (!(await getIsSecureStorageAvailable())) return fallback
  try {
    return await work()
  } catch (error) {
    console.error(`SecureStorage - ${name}`, error)
    return fallback
  }
}

/** Texts that nobody but this app on this device may read. No call rejects. */
export const SecureStorage = {
  getIsSecureStorageAvailable,
  getValue: (key: string): Promise<string | null> => attempt('getValue', () => secureStore.read(key), null),
  /** The text, or null when it isn't stored. */
  setValue: (key: string, text: string): Promise<string | null> =>
    attempt(
      'setValue',
      async () => {
        await secureStore.write(key, text)
        return text
      },
      null,
    ),
  deleteValue: (key: string): Promise<boolean> =>
    attempt(
      'deleteValue',
      async () => {
        await secureStore.remove(key)
        return true
      },
      false,
    ),
}
