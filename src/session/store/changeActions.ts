/*
 * Changes a session that already exists: its season, account, sport, language, environment or
 * network state, up to a full reload. Simple entries return a patch of the state; the others split
 * the work into a patch before the wait, the wait itself, a patch from its result and follow-up
 * calls. Work that may be overtaken by a sign-out runs in withinSession, so its late result is
 * dropped.
 */
import dayjs from 'dayjs'
import { ANSWER_TIMEOUT, answerWithin } from '#/api/answerWithin'
import { AuthenticationError } from '#/api/errors'
import { guid } from '#/api/guid'
import { updateProfile } from '#/api/operations'
import { initTranslator, translate } from '#/i18n/app'
import { formatLocaleFull, getLocale } from '#/i18n/locales'
import { noOp, userPreferences } from '#/session/PreferenceManager'
import { getUserAccounts, type PreferredAccount, shouldSelectAccount } from '#/session/profile/accounts'
import { onGetFeatureAccess } from '#/session/profile/featureAccess'
import { LocalStorage } from '#/session/storage/LocalStorage'
import { OfflineStorage } from '#/session/storage/OfflineStorage'
import { setEnvToLocalStorage } from '#/session/storage/tokenHelpers'
import { endRunningChain, withinSession } from './chain'
import { getEnvironment, getEnvironmentWord, pointClientAt } from './environments'
import type { SessionActions } from './inputs'
import { profileReducer, SEASON_PREFERENCE } from './profileReducer'
import { fetchProfile, PREFERRED_ACCOUNT_KEY, SESSION_ID_KEY } from './startActions'
import { createNextClient, getInitialState } from './state'
import { getUserId } from './tokens'

export const changeActions: Pick<
  SessionActions,
  | 'onSeasonChange'
  | 'onChangeAccount'
  | 'onSelectAccount'
  | 'onCancelChangeAccount'
  | 'onChangeSport'
  | 'onRefreshProfile'
  | 'onSwitchEnv'
  | 'onSetAccountStatus'
  | 'onSetValues'
  | 'onRefreshSessionId'
  | 'onNetworkStatusChange'
  | 'onSetIsImpersonated'
  | 'onChangeLocale'
  | 'onLockerModeChange'
  | 'onReloadApplication'
> = {
  onSeasonChange: {
    isErrorManaged: true,
    // The season enters the state before the profile is fetched, because profileReducer prefers
    // the state's season to the remembered one.
    preEffects: ({ args: [seasonId] }) => ({ seasonId, initialHomeTab: 'Calendar', isSwitchingSeason: true }),
    getPromise: async ({ a }) => {
      await a.onGetProfile(true)
    },
    effects: () => ({ isSwitchingSeason: false }),
    sideEffects: ({ args: [seasonId] }) => {
      userPreferences.set(SEASON_PREFERENCE, seasonId)
    },
  },

  onChangeAccount: ({ s: { rawProfile } }) => {
    const accounts = rawProfile ? getUserAccounts(rawProfile) : []
    if (!shouldSelectAccount(accounts)) return null
    return { accountAvailables: accounts, accountStatus: 'account-selection', initialHomeTab: null }
  },

  onSelectAccount: {
    // The ids of the account being left are cleared; onProcessProfile gets the new ones from the
    // arguments, not from the state.
    effects: () => ({
      accountStatus: 'processing',
      connectedPlayerId: null,
      connectedUserId: null,
      accountSubscriptionId: null,
    }),
    sideEffects: ({ a, args }) => a.onProcessProfile(...args),
  },

  onCancelChangeAccount: () => ({ accountStatus: 'connected', initialHomeTab: 'Menu' }),

  onChangeSport: {
    effects: ({ args: [sportId] }) => ({ initialHomeTab: null, accountStatus: 'processing', sportId }),
    sideEffects: ({ s, a, args: [sportId] }) => {
      // A player may move to any player account with that sport. Others stay with a coach account
      // of the same subscription and club, so a sport that only another club offers finds nothing,
      // and then the sport alone is passed on.
      const account = s.accountAvailables.find(({ type, sportIds, accountSubscriptionId, club }) => {
        if (!sportIds.includes(sportId)) return false
        if (s.profileUserType === 'player') return type === 'player'
        return type === 'coach' && accountSubscriptionId === s.accountSubscriptionId && club.clubId === s.club?.clubId
      })
      a.onProcessProfile(account?.accountSubscriptionId, account?.club.clubId, sportId)
    },
  },

  onRefreshProfile: {
    rejectPromiseOnError: true,
    // A failure that arrives after the session has ended becomes undefined here, so the sign-out
    // below can't hit whoever signed in next.
    getPromise: ({ s }) =>
      withinSession(async (isCurrent) => {
        await s.dao.onRefreshToken()
        const rawProfile = await fetchProfile(s)
        // Without this check the profile of somebody who has signed out would be written to the
        // device again.
        if (!isCurrent()) return undefined
        await OfflineStorage.setOfflineProfile(rawProfile, getUserId(s.dao))
        // The ids with which the account was opened find it again; those that it holds now may find another one.
        const opened: PreferredAccount | null = await LocalStorage.getJSON(PREFERRED_ACCOUNT_KEY)
        // profileReducer also changes the language of the whole app, so it must not run for a
        // session that ended during the read.
        if (!isCurrent()) return undefined
        const profile = profileReducer(s, rawProfile, opened?.accountSubscriptionId, opened?.clubId, opened?.sportId)
        // The new profile is laid over s, which still holds the previous one, so that access is
        // worked out for the account just opened.
        return { ...profile, featureAccess: await onGetFeatureAccess({ ...s, ...profile }, s.isQA) }
      }),
    effects: ({ res }) => res,
    errorSideEffects: ({ a, error }) => {
      // Other failures, such as a lost network, leave the session open.
      if (error instanceof AuthenticationError) a.onLogout()
    },
  },

  onSwitchEnv: {
    // The sign-out comes first, while the client still points at the environment that its tokens
    // and push registration belong to.
    getPromise: async ({ a }) => {
      await a.onLogout()
    },
    effects: ({ args: [isQA] }) => ({ isQA }),
    sideEffects: ({ s: { dao }, p, args: [isQA] }) => {
      const { applicationId, baseUri } = getEnvironment(isQA)
      pointClientAt(dao, isQA)
      // Neither this call nor the next is awaited: this one catches its own failures, and those of
      // the next are dropped.
      setEnvToLocalStorage(getEnvironmentWord(isQA))
      p.onInitParse(applicationId, baseUri).catch(noOp)
    },
  },

  onSetAccountStatus: ({ args: [accountStatus] }) => ({ accountStatus }),

  onSetValues: ({ args: [values] }) => values,

  onRefreshSessionId: {
    isErrorManaged: true,
    getPromise: async () => {
      const sessionId = guid()
      await LocalStorage.setString(SESSION_ID_KEY, sessionId)
      return sessionId
    },
    effects: ({ res }) => ({ sessionId: res }),
  },

  onNetworkStatusChange: ({ args: [isNetworkConnected] }) => ({ isNetworkConnected }),

  onSetIsImpersonated: {
    effects: ({ args: [isImpersonated] }) => ({ isImpersonated }),
    sideEffects: ({ args: [isImpersonated] }) => {
      userPreferences.readonly = isImpersonated
    },
  },

  onChangeLocale: {
    getPromise: ({ s, args: [locale] }) =>
      answerWithin(ANSWER_TIMEOUT, updateProfile(s.dao, { payload: { locale: formatLocaleFull(locale) } })),
    effects: ({ s: { rawProfile }, args }) => {
      const locale = formatLocaleFull(args[0])
      // The language is changed in a copy of the raw profile too, so that it agrees with the
      // session. Without a user profile the raw profile stays as it is.
      const userProfile = rawProfile?.userProfile && { ...rawProfile.userProfile, locale }
      return {
        locale,
        localeShort: getLocale(locale),
        rawProfile: rawProfile && userProfile ? { ...rawProfile, userProfile } : rawProfile,
      }
    },
    sideEffects: ({ s, a }) => {
      dayjs.locale(s.locale ?? undefined)
      initTranslator(s.locale, s.isRefereeAccount)
      s.dao.setLocale(s.locale ?? '')
      a.onGetProfile(true)
    },
    getErrorMessage: () => translate('errors.change_locale'),
  },

  onLockerModeChange: ({ args: [lockerModeEnabled] }) => ({ lockerModeEnabled }),

  onReloadApplication: {
    preEffects: () => ({ accountStatus: 'processing' }),
    getPromise: ({ s: { dao } }) => {
      // Has to precede withinSession, or the reload would count itself as overtaken. If the
      // session is number 4 it becomes 5, and the reload goes on only while it is still 5; a
      // second reload makes it 6 and the first one gives undefined.
      endRunningChain()
      return withinSession(async () => {
        // It may use up the tokens on the device: the new client has to start with those that it brings.
        await dao.pendingRefresh?.catch(noOp)
        return true
      })
    },
    effects: ({ s: { dao, isNetworkConnected }, res }) => {
      // Overtaken by a sign-out or another reload: the state is theirs to set.
      if (!res) return null
      return { ...getInitialState(), dao: createNextClient(dao), isNetworkConnected, accountStatus: 'processing' }
    },
    sideEffects: ({ a, res }) => res && a.onInitApplication(),
  },
}
