import { keyValueStore } from '#/platform/keyValueStore'
import type { RawProfile } from '../profile/processProfile'
import { LocalStorage } from './LocalStorage'

const PROFILE_KEY = 'profile'
/** `ownerId` is the user's id, which the profile itself needn't tell. */
type OfflineProfile = RawProfile & { ownerId?: string }

const orError = async (work: () => Promise<void>): Promise<unknown> => {
  try {
    return await work()
  } catch (error) {
    return error
  }
}

const setOfflineJSON = (key: string, value: unknown) => orError(() => keyValueStore.write(key, JSON.stringify(value)))
const deleteOfflineJSON = (key: string) => orError(() => keyValueStore.remove(key))
const deleteOfflineProfile = () => deleteOfflineJSON(PROFILE_KEY)

/** What the app needs to start without network. No call rejects: a failed change resolves with its error. */
export const OfflineStorage = {
  setOfflineJSON,
  getOfflineJSON: LocalStorage.getJSON,
  deleteOfflineJSON,
  setOfflineProfile: (profile: RawProfile, ownerId: string | undefined) =>
    setOfflineJSON(PROFILE_KEY, { ...profile, ownerId }),
  getOfflineProfile: () => LocalStorage.getJSON<OfflineProfile>(PROFILE_KEY),
  deleteOfflineProfile,
  /** Doesn't wait for the removal. */
  deleteAllOfflineData: async () => {
    deleteOfflineProfile()
  },
}
