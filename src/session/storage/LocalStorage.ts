import { keyValueStore } from '#/platform/keyValueStore'

const orNull = async <Result>(work: () => Promise<Result>): Promise<Result | null> => {
  try {
    return await work()
  } catch {
    return null
  }
}

const write = async <Value>(key: string, text: string, value: Value) => {
  await keyValueStore.write(key, text)
  return value
}

const getString = (key: string) => orNull(() => keyValueStore.read(key))
const setString = (key: string, text: string) => orNull(() => write(key, text, text))
const deleteValue = (key: string) => orNull(() => keyValueStore.remove(key))

const keysOfTheSignedInUser = [
  'kvsessionid',
  'preferredClubId',
  'lockerModeCode',
  'lockerModeFailures',
  'lastNotificationsDiagnostic',
  'errors',
  // Earlier versions of the app kept a copied treatment there.
  'rttCopy',
]

/** Plain values that the device remembers. No call rejects; null stands for a missing value and for a failure. */
export const LocalStorage = {
  getString,
  setString,
  /** Keeps what is stored; an empty text counts as nothing. */
  getOrSetString: async (key: string, text: string) => (await getString(key)) || setString(key, text),
  getJSON: <Value>(key: string): Promise<Value | null> =>
    orNull(async () => JSON.parse((await keyValueStore.read(key)) ?? 'null')),
  setJSON: <Value>(key: string, value: Value) => orNull(() => write(key, JSON.stringify(value), value)),
  getBoolean: (key: string) => orNull(async () => (await keyValueStore.read(key)) === 'true'),
  setBoolean: (key: string, flag: boolean) => orNull(() => write(key, String(flag), flag)),
  deleteValue,
  /** At sign-out: forgets what belongs to the user. */
  onResetLocalStorageLogout: async () => {
    for (const key of keysOfTheSignedInUser) await deleteValue(key)
    return null
  },
}
