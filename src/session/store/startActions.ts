/*
 * Leads a session from app start, sign-in or a handed-over token to the status 'connected'. These
 * entries meet in onInitProfile, and from there the side effects of one action call the next:
 * onGetProfile, onCheckMultiAccount, onProcessProfile, onProcessAfterProfile. An empty result
 * stops the chain, and so does 'account-selection', where the user has to choose first. The steps
 * pass the profile on through `rawProfile` in the state, while the tokens are kept both in the
 * client and in storage.
 */
import { ANSWER_TIMEOUT, answerWithin } from '#/api/answerWithin'
import { onGetProfile, onLogin } from '#/api/auth'
import { decodeToken } from '#/api/decodeToken'
import { FailedToFetch, getError } from '#/api/errors'
import { guid } from '#/api/guid'
import { translate as translateApp } from '#/i18n/app'
import { formatLocaleFull, getLocale } from '#/i18n/locales'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import type { AppContextState } from '#/session/AppContext'
import { initUserPreferences, noOp } from '#/session/PreferenceManager'
import {
  findPreferredAccount,
  getUserAccounts,
  type PreferredAccount,
  shouldSelectAccount,
} from '#/session/profile/accounts'
import { onGetFeatureAccess } from '#/session/profile/featureAccess'
import type { RawProfile } from '#/session/profile/processProfile'
import { LocalStorage } from '#/session/storage/LocalStorage'
import { OfflineStorage } from '#/session/storage/OfflineStorage'
import { getTokenFromLocalStorage } from '#/session/storage/tokenHelpers'
import { withinSession } from './chain'
import { getEnvironment, getEnvironmentWord, getEnvironmentWordOfClient, pointClientAt } from './environments'
import { PROFILE_ACTIONS, type SessionActions } from './inputs'
import { profileReducer } from './profileReducer'
import { createNextClient } from './state'
import { getUserId, readTokens, saveTokens } from './tokens'

export const PREFERRED_ACCOUNT_KEY = 'preferredClubId'
export const SESSION_ID_KEY = 'kvsessionid'
const lockerModeCodeKey = 'lockerModeCode'

export const fetchProfile = async ({ dao }: Pick<AppContextState, 'dao'>) => {
  const profile = await answerWithin(ANSWER_TIMEOUT, onGetProfile<RawProfile>(dao))
  // A hotel's sign-in page answers with status 200 too.
  if (!profile || typeof profile !== 'object') throw new Error('The answer is no profile')
  return profile
}

/** The copy of another user is as good as none. */
const readOwnProfile = async ({ dao }: Pick<AppContextState, 'dao'>) => {
  const copy = await OfflineStorage.getOfflineProfile()
  // The first check matters when the token can't be read: getUserId is undefined then, and a copy
  // without an owner would otherwise count as a match.
  return copy?.ownerId && copy.ownerId === getUserId(dao) ? copy : null
}

/**
 * Offline, the user's own copy comes first and the network is tried only without one. Online it is
 * the other way round, and only a FailedToFetch falls back to the copy. Any other error, such as
 * an answer that is no profile, goes to the caller.
 */
const getAvailableProfile = async (session: Pick<AppContextState, 'dao' | 'isNetworkConnected'>) => {
  const copy = session.isNetworkConnected ? null : await readOwnProfile(session)
  if (copy) return copy
  try {
    return await fetchProfile(session)
  } catch (error) {
    // The device may not have noticed yet that it is offline.
    const lastCopy = getError(error) instanceof FailedToFetch ? await readOwnProfile(session) : null
    if (!lastCopy) throw error
    return lastCopy
  }
}

const confirmSignOut = () =>
  new Promise<boolean>((resolve) => {
    alert(translate('logout'), `${translate('sign_in_link')} ${translate('profile.logout_message')}`, [
      { text: translate('cancel'), style: 'cancel', onPress: () => resolve(false) },
      { text: translate('logout'), onPress: () => resolve(true) },
    ])
  })

const tellInvalidToken = () => alert('', translateApp('errors.invalid_token'))

export const startActions: Pick<
  SessionActions,
  | 'onValidateAppVersion'
  | 'onInitApplication'
  | 'onInitProfile'
  | 'onGetProfile'
  | 'onCheckMultiAccount'
  | 'onProcessProfile'
  | 'onProcessAfterProfile'
  | 'onLogin'
  | 'onLoginSso'
  | 'onConnectMe'
> = {
  onValidateAppVersion: {
    isErrorManaged: true,
    rejectPromiseOnError: true,
    // Takes the environment from storage, as `isQA` in the state starts as false until
    // onInitApplication has read the tokens. Whatever isn't 'qa', nothing stored included, counts
    // as the other environment.
    getPromise: async ({ p }) => {
      const stored = await getTokenFromLocalStorage()
      const { applicationId, baseUri } = getEnvironment(stored?.env === 'qa')
      return p.onValidateAppVersion(applicationId, baseUri)
    },
  },

  onInitApplication: {
    isErrorManaged: true,
    getPromise: async () => {
      // Reads through the queue of saves and removals, so a save that is still under way is
      // finished first.
      const stored = await readTokens()
      if (!stored) throw new Error('The stored tokens cannot be read')
      return { ...stored, hasProfile: Boolean(await OfflineStorage.getOfflineProfile()) }
    },
    effects: ({ res }) => ({ isQA: res.env === 'qa' }),
    // The error handler and the address are set before the tokens, so that the first request of
    // onInitProfile already has both. With no readable token, a stored profile decides: with one,
    // a full sign-out clears the device; without one, the status alone changes.
    sideEffects: ({ s, a, res: { token, refreshToken, hasProfile }, clearError }) => {
      PROFILE_ACTIONS.forEach(clearError)
      s.dao.setOnHandleAuthenticationError(a.onHandleAuthenticationError)
      pointClientAt(s.dao, s.isQA)
      if (token && decodeToken(token)) {
        s.dao.setTokens(token, refreshToken ?? '')
        a.onInitProfile()
      } else if (hasProfile) {
        // The tokens were lost without a sign-out, and with them whose everything on this device is.
        a.onLogout()
      } else {
        a.onSetAccountStatus('logout')
      }
    },
    errorSideEffects: ({ a }) => a.onLogout(),
  },

  onInitProfile: {
    isErrorManaged: true,
    preEffects: () => ({ accountStatus: 'processing' }),
    getPromise: ({ s: { dao } }) =>
      withinSession(async () => {
        const claims = decodeToken(dao.token)
        if (!claims) throw new Error('The access token cannot be read')
        // A failed refresh is ignored, and the start goes on with the token at hand.
        if (claims.aclsInToken === true) await dao.onRefreshToken().catch(noOp)
        return initUserPreferences(dao)
      }),
    effects: ({ res }) => res && { isImpersonated: res.readonly },
    sideEffects: ({ a, res }) => res && a.onGetProfile(),
  },

  onGetProfile: {
    isErrorManaged: true,
    preEffects: () => ({ accountStatus: 'processing' }),
    // Only a literal true reuses the held profile, and only if there is one: onGetProfile(true)
    // with `rawProfile` null still loads it.
    getPromise: ({ s, args: [useHeldProfile] }) =>
      withinSession(() => (useHeldProfile === true && s.rawProfile) || getAvailableProfile(s)),
    effects: ({ s, res }) => {
      if (!res) return null
      const locale = formatLocaleFull(res.userProfile?.locale ?? s.locale)
      return { locale, localeShort: getLocale(locale), rawProfile: res, lastAppRefresh: new Date().toISOString() }
    },
    sideEffects: ({ s, a, res }) => {
      if (!res) return
      // Stored under the user id of the present token, which readOwnProfile compares before it
      // hands out the copy.
      OfflineStorage.setOfflineProfile(res, getUserId(s.dao))
      a.onCheckMultiAccount()
    },
  },

  onCheckMultiAccount: {
    preEffects: () => ({ accountStatus: 'processing' }),
    getPromise: ({ s: { rawProfile } }) =>
      withinSession(async () => {
        const preferred: PreferredAccount | null = await LocalStorage.getJSON(PREFERRED_ACCOUNT_KEY)
        const accounts = getUserAccounts(rawProfile as RawProfile)
        const { type, sportId, accountSubscriptionId, clubId } = preferred ?? {}
        // A stored preference counts only while it matches one of the present accounts. If
        // shouldSelectAccount says true and nothing is stored, `isKnown` is null and `mustChoose`
        // true: the status becomes 'account-selection', and onProcessProfile waits for the choice.
        // With a match, `mustChoose` is false and the stored ids are passed on.
        const isKnown = preferred && findPreferredAccount(accounts, type, sportId, accountSubscriptionId, clubId)
        return { accounts, preferred, mustChoose: shouldSelectAccount(accounts) && !isKnown }
      }),
    effects: ({ res }) =>
      res && {
        accountAvailables: res.accounts,
        accountStatus: res.mustChoose ? 'account-selection' : 'processing',
      },
    sideEffects: ({ a, res }) => {
      if (!res || res.mustChoose) return
      a.onProcessProfile(res.preferred?.accountSubscriptionId, res.preferred?.clubId, res.preferred?.sportId)
    },
    // Processing fails for the same reason, where the splash screen can tell it.
    errorSideEffects: ({ a }) => a.onProcessProfile(),
  },

  onProcessProfile: {
    isErrorManaged: true,
    preEffects: () => ({ accountStatus: 'processing' }),
    getPromise: ({ s, args }) => withinSession(() => profileReducer(s, s.rawProfile as RawProfile, ...args)),
    effects: ({ res }) => res,
    sideEffects: ({ a, res, args: [accountSubscriptionId, clubId, sportId] }) => {
      if (!res) return
      // A call without ids, as after a failed account check, leaves the stored preference as it
      // was. The type comes from the processed profile, since the arguments don't carry it.
      if (accountSubscriptionId || clubId || sportId) {
        const { profileUserType: type } = res
        LocalStorage.setJSON(PREFERRED_ACCOUNT_KEY, { type, accountSubscriptionId, clubId, sportId })
      }
      a.onProcessAfterProfile()
    },
  },

  onProcessAfterProfile: {
    isErrorManaged: true,
    getPromise: ({ s }) =>
      withinSession(async () => {
        const featureAccess = await onGetFeatureAccess(s, s.isQA)
        const [sessionId, lockerModeCode] = await Promise.all([
          LocalStorage.getOrSetString(SESSION_ID_KEY, guid()),
          LocalStorage.getString(lockerModeCodeKey),
        ])
        return { featureAccess, sessionId, lockerModeEnabled: Boolean(lockerModeCode) }
      }),
    // The status changes in the same update as the feature access and the session id, so a view
    // that waits for 'connected' finds them filled.
    effects: ({ res }) => res && { ...res, accountStatus: 'connected' },
  },

  onLogin: {
    isErrorManaged: true,
    rejectPromiseOnError: true,
    getPromise: ({ s, args: [principal, credential] }) => onLogin(s.dao, principal, credential),
    sideEffects: ({ s, a, res: { jwtToken, refreshToken } }) => {
      // The save isn't awaited, but it is queued at once: a sign-out that follows removes the
      // tokens after they were written, not before.
      saveTokens(jwtToken, refreshToken, getEnvironmentWord(s.isQA))
      s.dao.setTokens(jwtToken, refreshToken)
      a.onInitProfile()
    },
  },

  onLoginSso: {
    isErrorManaged: true,
    rejectPromiseOnError: true,
    getPromise: async ({ s, a, args: [token, refreshToken] }) => {
      await saveTokens(token, refreshToken, getEnvironmentWord(s.isQA))
      s.dao.setTokens(token, refreshToken ?? '')
      await a.onInitProfile()
    },
  },

  onConnectMe: {
    isErrorManaged: true,
    getPromise: async ({ s, p, a, args: [token, refreshToken, env] }) => {
      let { dao } = s
      const isColdStart = s.accountStatus === null
      // For each way out that leaves the session alone. On a cold start nothing has been started
      // yet, so the usual start has to run; later the running session just goes on.
      const keepSession = () => (isColdStart ? a.onInitApplication() : undefined)
      if (!decodeToken(token)) {
        tellInvalidToken()
        return keepSession()
      }
      if (isColdStart) {
        // The stored session has to be signed out with its own tokens, where it was signed in.
        const stored = await getTokenFromLocalStorage()
        pointClientAt(dao, stored?.env === 'qa')
        dao.setTokens(stored?.token ?? '', stored?.refreshToken ?? '')
        // Takes away the launch image, which could hide the question.
        a.onSetAccountStatus('processing')
      }
      // On a cold start the client has just been given the stored token, so this also recognises a
      // link for the user who is signed in already.
      if (token === dao.token) return keepSession()
      // Asks only if the client holds a readable token. Otherwise there is no session to lose, and
      // the sign-in goes ahead without a question.
      if (decodeToken(dao.token) && !(await confirmSignOut())) return keepSession()

      // Has to be finished before the new tokens are saved, since the clean-up removes tokens and
      // offline data whoever they belong to.
      await a.onLogout()
      // `dao` is still the old client here. A given `env` wins; if it is missing or empty, the
      // environment of the old client is kept, so undefined with a client at 'qa' gives true.
      const isQA = (env || getEnvironmentWordOfClient(dao)) === 'qa'
      dao = createNextClient(dao)
      // Puts the new client into the state before onInitProfile runs, as that action takes its
      // client from there and needs the one that receives the tokens below.
      a.onSetValues({ dao, isQA, accountStatus: 'processing' })
      pointClientAt(dao, isQA)
      dao.setTokens(token, refreshToken ?? '')
      dao.setOnHandleAuthenticationError(a.onHandleAuthenticationError)
      const { applicationId, baseUri } = getEnvironment(isQA)
      p.onInitParse(applicationId, baseUri).catch(noOp)
      await LocalStorage.deleteValue(SESSION_ID_KEY)
      await saveTokens(token, refreshToken, getEnvironmentWord(isQA))
      await a.onInitProfile()
    },
    errorSideEffects: ({ a }) => {
      tellInvalidToken()
      a.onLogout()
    },
  },
}
