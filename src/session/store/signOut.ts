/*
 * Signs the user out, either on request or when a request fails with the session's token. onLogout
 * runs one clean-up at a time, held in `running`, then replaces the session's state with defaults
 * and a fresh client. What its promise gives steers the later hooks: true after a clean-up, false
 * when the session was signed out already, undefined for a call that only waited.
 * onHandleAuthenticationError compares tokens before it calls onLogout.
 */
import { answerWithin } from '#/api/answerWithin'
import { decodeToken } from '#/api/decodeToken'
import { initTranslator, translate } from '#/i18n/app'
import { alert } from '#/platform/alert'
import { clearFileCache } from '#/platform/fileCache'
import type { AppContextState, AppContextValue } from '#/session/AppContext'
import { noOp, stopSavingUserPreferences } from '#/session/PreferenceManager'
import { unregisterForPushNotificationsAsync } from '#/session/pushNotifications'
import { LocalStorage } from '#/session/storage/LocalStorage'
import { OfflineStorage } from '#/session/storage/OfflineStorage'
import { endRunningChain } from './chain'
import { PROFILE_ACTIONS, type SessionActions } from './inputs'
import { createNextClient, getDefaultProfile } from './state'
import { removeTokens } from './tokens'

const stepTimeout = 5000

/** Every step runs, whatever becomes of the others. */
const cleanUp = async (
  { dao }: AppContextState,
  { onUnRegisterNotification }: Pick<AppContextValue, 'onUnRegisterNotification'>,
) => {
  const steps: (() => unknown)[] = [
    onUnRegisterNotification,
    removeTokens,
    () => dao.end(),
    OfflineStorage.deleteAllOfflineData,
    LocalStorage.onResetLocalStorageLogout,
    unregisterForPushNotificationsAsync,
    clearFileCache,
    stopSavingUserPreferences,
    // The sign-in screen speaks the device's language again.
    () => initTranslator(),
  ]
  // Starting a step inside then() turns a synchronous throw into a rejection, which noOp swallows.
  // The steps go one by one, so that onUnRegisterNotification gets its turn before the tokens are
  // removed and the client is ended.
  for (const step of steps) await answerWithin(stepTimeout, Promise.resolve().then(step)).catch(noOp)
  return true
}

let running: Promise<boolean> | null = null

export const signOutActions: Pick<SessionActions, 'onLogout' | 'onHandleAuthenticationError'> = {
  onLogout: {
    preEffects: ({ s }) => ({
      isSignout: true,
      accountStatus: s.accountStatus === 'logout' ? 'logout' : 'processing',
    }),
    getPromise: ({ s, p, a }) => {
      // The first call does the work and tells the user; the others wait for it.
      if (running) return running.then(noOp)
      try {
        p.onCloseAllModal?.()
      } catch (error) {
        console.warn('A modal cannot be closed', error)
      }
      if (s.accountStatus === 'logout') return Promise.resolve(false)
      endRunningChain()
      // No await stands between the check of `running` and this assignment, so a call made during
      // the clean-up finds the promise. It is cleared at the end, or the next sign-out would only
      // wait for a finished one.
      running = cleanUp(s, a).finally(() => {
        running = null
      })
      return running
    },
    effects: ({ s, res }) => {
      if (res === undefined) return null
      return {
        ...getDefaultProfile(),
        dao: createNextClient(s.dao),
        connectedUserId: null,
        connectedPlayerId: null,
        isSignout: true,
        accountStatus: 'logout',
        sessionId: null,
        initialHomeTab: null,
      }
    },
    sideEffects: ({ res, args: [tellUser, isBackOfficeToken], clearError }) => {
      if (res === undefined) return
      PROFILE_ACTIONS.forEach(clearError)
      // A button may hand over its press event.
      if (res && tellUser === true) {
        alert('', translate(isBackOfficeToken ? 'errors.unauthorized.ql' : 'errors.unauthorized.user'))
      }
    },
  },

  onHandleAuthenticationError: {
    isErrorManaged: true,
    // If token A fails after the client has moved on to B, 'A' !== 'B' gives null and B's session
    // stays.
    getPromise: ({ s, a, args: [token] }) => {
      // The failure of a request that outlived its session ends no other one.
      if (!token || token !== s.dao.token) return null
      return a.onLogout(true, Boolean(decodeToken(token)?.qlUsername))
    },
  },
}
