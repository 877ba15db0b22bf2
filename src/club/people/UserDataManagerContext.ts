import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** Facts about a person beside the name. All are missing where the back end has nothing. */
export type UserAdditionalData = {
  birthDate?: string | null
  nationalityCountryCode?: string | null
  countryId?: string | null
  positionGroupId?: string | null
  nickName?: string | null
  shirtNumber?: number | null
  laterality?: string | null
  [field: string]: unknown
}
/** By user id. Whoever has an entry, even an empty one, was asked for. */
export type UserAdditionalDataMap = Record<string, UserAdditionalData | undefined>

export type UserDataState = { userAdditionalDataMap: UserAdditionalDataMap }

export type UserDataActions = {
  /** Asks for those only who aren't known yet, or for all when forced. */
  onLazyGetUsersAdditionnalData: (userIds: string[], force?: boolean) => UserAdditionalDataMap | undefined
  onGetUsersAdditionnalData: (userIds: string[]) => UserAdditionalDataMap
  /** Loads and fails by user id. */
  onGetUserAdditionalData: (userId: string) => UserAdditionalDataMap
}

export type UserDataValue = StoreValue<UserDataState, UserDataActions>

/** What is known of people, mostly scouted players. */
export const UserDataManagerContext = createStoreContext<UserDataValue>()

export const useUserDataManager = <Slice>(select: (data: UserDataValue) => Slice): Slice =>
  useStoreSlice(UserDataManagerContext, select)

export default UserDataManagerContext
