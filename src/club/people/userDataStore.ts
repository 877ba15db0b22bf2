/*
 * Configures the store that gathers additional data about users by id. The lazy action only picks
 * the ids to ask for and passes them to the batch action. That one and the single-user action
 * share a loader and merge what it returns into the same map.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetUsersAdditionalData } from '#/api/services/players'
import type { AppConfiguration } from '#/session/profile/featureAccess'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type {
  UserAdditionalData,
  UserAdditionalDataMap,
  UserDataActions,
  UserDataState,
} from './UserDataManagerContext'

export type UserDataProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  connectedUserId: string | null
  featureAccess: Pick<AppConfiguration, 'feature'>
}

/** Who was asked for gets an entry, so as not to be asked for again. */
export const addUserDataToMap = (
  userIds: string[],
  fetched: UserAdditionalDataMap,
  known: UserAdditionalDataMap,
): UserAdditionalDataMap => ({
  ...known,
  ...Object.fromEntries(userIds.filter(Boolean).map((userId) => [userId, fetched[userId] ?? known[userId] ?? {}])),
})

const loadUserData = async (
  { dao, accountSubscriptionId, featureAccess }: UserDataProps,
  userIds: string[],
): Promise<UserAdditionalDataMap> => {
  // The empty result still goes through the effects, so each id gets an empty entry and the lazy
  // action doesn't come back to it.
  if (!featureAccess.feature.scouting) return {}
  const { users } = await onGetUsersAdditionalData<UserAdditionalData>(dao, accountSubscriptionId, userIds)
  return users ?? {}
}

export const userDataContxt: StoreConfig<UserDataState, UserDataProps, UserDataActions> = {
  name: 'UserDataManagerContext',
  getInitialState: () => ({ userAdditionalDataMap: {} }),
  getOwner: ({ connectedUserId, accountSubscriptionId }) => [connectedUserId, accountSubscriptionId],
  actions: {
    onLazyGetUsersAdditionnalData: {
      // An empty entry counts as known, since an object is truthy. With a and b in the map, asking
      // for b and c passes on c alone; when nobody is left, the map itself is the result.
      getPromise: ({ s: { userAdditionalDataMap }, a, args: [userIds, force] }) => {
        const wanted = force === true ? userIds : userIds.filter((userId) => !userAdditionalDataMap[userId])
        return wanted.length > 0 ? a.onGetUsersAdditionnalData(wanted) : Promise.resolve(userAdditionalDataMap)
      },
    },

    onGetUsersAdditionnalData: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_ALL,
      getPromise: ({ p, args: [userIds] }) => loadUserData(p, userIds),
      // Someone whom the answer lacks keeps the entry they had, so a forced reload doesn't wipe
      // what was known.
      effects: ({ s, res, args: [userIds] }) => ({
        userAdditionalDataMap: addUserDataToMap(userIds, res, s.userAdditionalDataMap),
      }),
    },

    onGetUserAdditionalData: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.PARALLEL,
      // Loading and errors are kept under this id, so one user's failure can be told from
      // another's.
      getPromiseId: (userId) => userId,
      getPromise: ({ p, args: [userId] }) => loadUserData(p, [userId]),
      effects: ({ s, res, args: [userId] }) => ({
        userAdditionalDataMap: addUserDataToMap([userId], res, s.userAdditionalDataMap),
      }),
    },
  },
}
