import dayjs from 'dayjs'
import { keyValueStore } from '#/platform/keyValueStore'
import { createQueue } from './createQueue'
import { LocalStorage } from './LocalStorage'
import { OfflineStorage } from './OfflineStorage'
import { SecureStorage } from './SecureStorage'

export const NOTIF_TOKENS_KEY = 'notificationTokens'
export const TOKEN_VERSION = '1'
export const PENDING_KEY = 'unregisteredNotificationToken'
const pendingDays = 90

/** The device's registration for push notifications. */
export type NotifTokensRecord = {
  /** As the push service issued it. */
  pushToken: string | null
  /** Id of the registration on the back end. */
  kvToken: string | null
  userId: string | null
  /** Format of this record. */
  version: string
}

/** A registration that was to be deleted at sign-out, with what it takes to delete it later. */
export type UnregisteredNotifToken = NotifTokensRecord & {
  env: 'prod' | 'qa'
  jwtToken: string
  refreshJwtToken: string
  /** Time of the sign-out, ISO 8601 in UTC. */
  date?: string
}

type Pending = UnregisteredNotifToken
type Identity = Pick<Pending, 'kvToken' | 'userId' | 'env'>

const isSame = (one: Identity, other: Identity) =>
  one.kvToken === other.kvToken && one.userId === other.userId && one.env === other.env

const addPendingToken = (list: Pending[], entry: Pending): Pending[] =>
  list.some((other) => isSame(other, entry)) ? list : [...list, entry]

const removePendingToken = (list: Pending[], identity: Identity): Pending[] => {
  const index = list.findIndex((entry) => isSame(entry, identity))
  return list.filter((_, position) => position !== index)
}

/** Old enough to be given up after one more attempt. */
export const isPendingTokenOutdated = ({ date }: Pick<Pending, 'date'>, now = new Date()) =>
  Boolean(date) && dayjs(now).diff(date, 'day') > pendingDays

/** An unreadable record comes back empty, which leads to a new registration. */
export const getNotifTokensFromLocalStorage = async (): Promise<NotifTokensRecord | null> => {
  try {
    return JSON.parse((await keyValueStore.read(NOTIF_TOKENS_KEY)) ?? 'null')
  } catch {
    return { pushToken: null, kvToken: null, userId: null, version: TOKEN_VERSION }
  }
}

export const saveNotifTokensToLocalStorage = (pushToken: string, kvToken: string, userId: string | null) => {
  const record: NotifTokensRecord = { pushToken, kvToken, userId, version: TOKEN_VERSION }
  return OfflineStorage.setOfflineJSON(NOTIF_TOKENS_KEY, record)
}

export const removeNotifTokensFromStorage = () => OfflineStorage.deleteOfflineJSON(NOTIF_TOKENS_KEY)

const parseList = (text: string | null): Pending[] | null => {
  try {
    const list = JSON.parse(text ?? 'null')
    return Array.isArray(list) ? list : null
  } catch {
    return null
  }
}

/** Registrations that are still to be deleted. Earlier versions of the app kept them in the plain store. */
export const getUnregisteredNotifTokensFromLocalStorage = async (): Promise<Pending[] | null> =>
  parseList(await SecureStorage.getValue(PENDING_KEY)) ?? parseList(await LocalStorage.getString(PENDING_KEY))

// Each change starts from the list as the one before left it.
const inTurn = createQueue()

const updatePending = (change: (list: Pending[]) => Pending[]) =>
  inTurn(async () => {
    const list = change((await getUnregisteredNotifTokensFromLocalStorage()) ?? [])
    await SecureStorage.setValue(PENDING_KEY, JSON.stringify(list))
    await LocalStorage.deleteValue(PENDING_KEY)
  })

export const addUnregisteredNotifTokensToLocalStorage = (entry: Pending) =>
  updatePending((list) => addPendingToken(list, entry))

export const removeUnregisteredNotifTokensFromStorage = (
  kvToken: string | null,
  userId: string | null,
  env: Pending['env'],
) => updatePending((list) => removePendingToken(list, { kvToken, userId, env }))
