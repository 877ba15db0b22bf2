import { keyValueStore } from '#/platform/keyValueStore'
import type { RawProfile } from '../profile/processProfile'
import { LocalStorage } from './LocalStorage'

const PROFILE_KEY = 'profile'
/** The id of the user whose copy it is: the profile itself needn't tell. */
const PROFILE_OWNER_KEY = 'profileOwner'

const orError = async (work: () => Promise<void>): Promise<unknown> => {
  try {
    return await work()
  } catch (error) {
    return error
  }
}

const setOfflineJSON = (key: string, value: unknown) => orError(() => keyValueStore.write(key, JSON.stringify(value)))
const deleteOfflineJSON = (key: string) => orError(() => keyValueStore.remove(key))
const deleteOfflineProfile = async () => {
  await deleteOfflineJSON(PROFILE_OWNER_KEY)
  return deleteOfflineJSON(PROFILE_KEY)
}

/** What the app needs to start without network. No call rejects: a failed change resolves with its error. */
export const OfflineStorage = {
  setOfflineJSON,
  getOfflineJSON: LocalStorage.getJSON,
  deleteOfflineJSON,
  setOfflineProfile: async (profile: RawProfile, userId?: string) => {
    await setOfflineJSON(PROFILE_OWNER_KEY, userId ?? null)
    return setOfflineJSON(PROFILE_KEY, profile)
  },
  getOfflineProfile: () => LocalStorage.getJSON<RawProfile>(PROFILE_KEY),
  getOfflineProfileOwner: () => LocalStorage.getJSON<string>(PROFILE_OWNER_KEY),
  deleteOfflineProfile,
  /** Doesn't wait for the removal. */
  deleteAllOfflineData: async () => {
    deleteOfflineProfile()
  },
}
