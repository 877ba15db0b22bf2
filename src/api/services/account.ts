/*
 * Wraps the requests behind a user's own settings and sign-in help: notification preferences,
 * keyed preferences, a forgotten password, the single sign-on check and the activity log. Most
 * functions only place their arguments in the parameter object of a caller and return its promise.
 * Three requests are declared here with `operation`, and the two that serve sign-in also run
 * inside answerWithin. Only checkDomainSso interprets failures; elsewhere they reach the caller as
 * they come.
 */
import type { APIClient } from '#/api/APIClient'
import { ANSWER_TIMEOUT, answerWithin } from '#/api/answerWithin'
import { ApplicationError, HttpError } from '#/api/errors'
import { operation } from '#/api/operation'
import {
  createOrUpdateUserPreference,
  deleteUserNotificationPreferences,
  deleteUserPreference,
  getUserNotificationPreferences,
  getUserPreferences,
  listNotificationCenterModules,
  searchActivityLog,
  upsertUserNotificationPreferences,
} from '#/api/operations'

export type NotificationCategory = { id: string; label: string; description?: string | null; isTeamBased?: boolean }
export type NotificationModule = {
  id: string
  label: string
  description?: string | null
  categories?: NotificationCategory[] | null
}
export type CategoryPreference = { disabled?: boolean; types?: string[]; excludedTeamIds?: string[] }
/**
 * Categories can be absent, null or lack an entry, so a reader needs a fallback at each level
 * before looking at `disabled`.
 */
export type ModulePreference = {
  disabled?: boolean
  categoryPreferences?: Record<string, CategoryPreference | null | undefined> | null
}
/** By module id; without an entry everything is on. */
export type ModulePreferences = Record<string, ModulePreference | null | undefined>
export type NotificationPreferences = { modulePreferences?: ModulePreferences | null }

/** Preference key, such as "mobile.app.calendar.filters", to its value. */
export type UserPreferences = Record<string, unknown>

/**
 * `product` may be null but can't be left out, so a caller has to decide on it.
 */
export type ForgottenPasswordRequest = { username: string; locale: string; product: string | null }

/**
 * A POST without a payload: the user id in the path says all, and `body: false` declares that.
 */
const launchTestNotification = operation(
  'onLaunchTestNotification',
  'POST',
  '/notifications/users/{userId}/diagnostic',
  { body: false },
)
const requestNewPassword = operation('sendForgottenPasswordEmail', 'POST', '/sso/passwords/forgotten')
const checkDomain = operation('checkDomainSso', 'GET', '/sso/saml/check', { query: ['domain'] })

export const getNotificationsCenterModules = (
  dao: APIClient,
  locale?: string | null,
): Promise<{ modules?: NotificationModule[] | null }> => listNotificationCenterModules(dao, { locale })

export const getConnectedUserNotificationsPrefs = (dao: APIClient): Promise<NotificationPreferences> =>
  getUserNotificationPreferences(dao)

/**
 * The preferences go out exactly as given; nothing is merged here with what was read earlier.
 */
export const updateConnectedUserNotificationsPrefs = (dao: APIClient, payload: NotificationPreferences) =>
  upsertUserNotificationPreferences(dao, { payload })

export const deleteConnectedUserNotificationsPrefs = (dao: APIClient) => deleteUserNotificationPreferences(dao)

/** Asks the back end to push a test notification to the user's devices. */
export const onLaunchTestNotification = (dao: APIClient, userId: string) => launchTestNotification(dao, { userId })

export const onGetUserPreferences = (dao: APIClient): Promise<UserPreferences> => getUserPreferences(dao)

/** The payload is the bare value of the preference. */
export const onCreateUpdateUserPreference = (dao: APIClient, id: string, payload: unknown) =>
  createOrUpdateUserPreference(dao, { id, payload })

/**
 * The id becomes one encoded segment of the path, so a slash in it travels as %2F. An id of "." or
 * ".." makes the call reject.
 */
export const onDeleteUserPreference = (dao: APIClient, id: string) => deleteUserPreference(dao, { id })

export const sendForgottenPasswordEmail = (dao: APIClient, payload: ForgottenPasswordRequest) =>
  answerWithin(ANSWER_TIMEOUT, requestNewPassword(dao, { payload }))

/** True when the users of an e-mail domain sign in by single sign-on, nothing when they use a password. */
export const checkDomainSso = async (dao: APIClient, domain: string): Promise<true | undefined> => {
  // The answer's content is ignored: that the request succeeds is itself the yes.
  try {
    // Typed input is evened out first, so " Example.ORG " asks about "example.org".
    await answerWithin(ANSWER_TIMEOUT, checkDomain(dao, { domain: domain.toLowerCase().trim() }))
    return true
  } catch (failure) {
    // These two statuses are the back end's way to say no. Another one, such as 500, skips both
    // tests, since the second leaves out every HttpError, and is thrown.
    if (failure instanceof HttpError && (failure.status === 400 || failure.status === 404)) return undefined
    // Success with a body that can't be read is still a yes.
    if (failure instanceof ApplicationError && !(failure instanceof HttpError)) return true
    // Rethrowing keeps "could not find out" apart from undefined, which callers read as "uses a
    // password".
    throw failure
  }
}

/**
 * The type of an activity is the caller's claim and isn't checked at run time. `logs` may be null
 * or absent, so default it before looping.
 */
export const onGetActivities = <Activity = unknown>(
  dao: APIClient,
  accountSubscriptionId: string | null | undefined,
  payload: object,
): Promise<{ logs?: Activity[] | null }> => searchActivityLog(dao, { accountSubscriptionId, payload })
