/*
 * Registers the device for push messages to the signed-in user and takes the registration back
 * when the session ends. A registration still to be deleted waits in a pending list with the
 * tokens and environment it was made with, because by then the client may belong to somebody else.
 * It leaves the list when it is deleted, when trying again is pointless or when it is outdated.
 */
import { APIClient } from '#/api/APIClient'
import { ANSWER_TIMEOUT, answerWithin } from '#/api/answerWithin'
import { registerNotificationToken, unregisterNotificationToken } from '#/api/auth'
import { AuthenticationError, NotFoundError } from '#/api/errors'
import type { AppContextState } from '#/session/AppContext'
import { registerForPushNotificationsAsync } from '#/session/pushNotifications'
import {
  addUnregisteredNotifTokensToLocalStorage,
  getNotifTokensFromLocalStorage,
  getUnregisteredNotifTokensFromLocalStorage,
  isPendingTokenOutdated,
  removeNotifTokensFromStorage,
  removeUnregisteredNotifTokensFromStorage,
  saveNotifTokensToLocalStorage,
  TOKEN_VERSION,
  type UnregisteredNotifToken,
} from '#/session/storage/pushTokens'
import { followSession } from './chain'
import { getEnvironment, getEnvironmentWordOfClient } from './environments'
import type { SessionActions } from './inputs'

const forget = ({ kvToken, userId, env }: UnregisteredNotifToken) =>
  removeUnregisteredNotifTokensFromStorage(kvToken, userId, env)

/** With the tokens of the session that made it: its failures are nobody's sign-out. */
const deleteOldRegistration = async (entry: UnregisteredNotifToken) => {
  const { baseUri, storageUris } = getEnvironment(entry.env !== 'prod')
  const client = new APIClient(baseUri, storageUris, entry.jwtToken, entry.refreshJwtToken)
  try {
    await answerWithin(ANSWER_TIMEOUT, unregisterNotificationToken(client, entry.kvToken ?? ''))
  } catch (error) {
    // The registration is gone already, or its tokens are no longer accepted: another attempt
    // would end the same way. After other failures, such as a 500 or a timeout, the entry stays
    // until it is outdated.
    const isHopeless = error instanceof NotFoundError || error instanceof AuthenticationError
    if (!isHopeless && !isPendingTokenOutdated(entry)) return
  }
  await forget(entry)
}

const registerDevice = async ({ dao, locale, connectedUserId }: AppContextState, isForced: boolean) => {
  const isCurrent = followSession()
  // Taken before the first wait, because a sign-out empties the tokens of the client, and they are
  // needed below to delete a late registration.
  const session = { env: getEnvironmentWordOfClient(dao), jwtToken: dao.token, refreshJwtToken: dao.refreshToken }
  const known = await getNotifTokensFromLocalStorage()
  const pushToken = await registerForPushNotificationsAsync()
  if (!pushToken || !isCurrent()) return null
  // All three must match: if u-100 signs out and u-200 signs in on the same phone, the push token
  // is equal but the device is registered again.
  const isRegistered =
    known?.pushToken === pushToken && known.userId === connectedUserId && known.version === TOKEN_VERSION
  if (isRegistered && !isForced) return pushToken

  const { tokenId } = await registerNotificationToken(dao, pushToken, locale, known?.kvToken)
  if (!isCurrent()) {
    // The user signed out meanwhile: nobody else will take this registration back.
    const entry = { ...session, pushToken, kvToken: tokenId, userId: connectedUserId, version: TOKEN_VERSION }
    // Noted as pending before the deletion is tried, so that a failed attempt can be repeated
    // later.
    await addUnregisteredNotifTokensToLocalStorage({ ...entry, date: new Date().toISOString() })
    await deleteOldRegistration(entry)
    return null
  }
  await saveNotifTokensToLocalStorage(pushToken, tokenId, connectedUserId)
  return pushToken
}

export const notificationActions: Pick<
  SessionActions,
  'onRegisterNotification' | 'onUnRegisterNotification' | 'onUnregisterUnregisteredNotifications'
> = {
  onRegisterNotification: {
    isErrorManaged: true,
    rejectPromiseOnError: true,
    // The timeout ends only the waiting. registerDevice goes on and may still save a registration
    // after null was returned.
    getPromise: async ({ s, args: [force] }) => {
      if (s.isImpersonated) return null
      try {
        // Out of reach the push service may stay silent, and while the session works nobody can sign out.
        return await answerWithin(ANSWER_TIMEOUT, registerDevice(s, force === true))
      } catch (error) {
        // Only a forced call learns of the failure; for others it looks like a device without a
        // push token.
        if (force === true) throw error
        return null
      }
    },
  },

  onUnRegisterNotification: {
    isErrorManaged: true,
    getPromise: async ({ s: { dao } }) => {
      const known = await getNotifTokensFromLocalStorage()
      if (!known?.kvToken) {
        await removeNotifTokensFromStorage()
        return
      }
      const entry: UnregisteredNotifToken = {
        ...known,
        env: getEnvironmentWordOfClient(dao),
        jwtToken: dao.token,
        refreshJwtToken: dao.refreshToken,
        date: new Date().toISOString(),
      }
      // The order matters: the entry is pending before the local copy goes and before the server
      // is asked. If the request fails, forget isn't reached and the entry remains for a later
      // attempt.
      await addUnregisteredNotifTokensToLocalStorage(entry)
      await removeNotifTokensFromStorage()
      await unregisterNotificationToken(dao, known.kvToken)
      await forget(entry)
    },
  },

  onUnregisterUnregisteredNotifications: {
    isErrorManaged: true,
    rejectPromiseOnError: true,
    getPromise: async () => {
      const pending = (await getUnregisteredNotifTokensFromLocalStorage()) ?? []
      // deleteOldRegistration catches failed requests itself, so one of them doesn't reject the
      // whole batch.
      await Promise.all(pending.map(deleteOldRegistration))
    },
  },
}
