/*
 * Reads the device's push registrations from local storage and offers two repairs: registering
 * again and removing old registrations. Each repair calls a function from the props, and on
 * success reads its part of the storage again, so the state shows what is really stored and not
 * what the repair was expected to leave. The config is exported in pieces, initial state and
 * actions, for a component to pass to the store.
 */
import { translate } from '#/i18n/toolkit'
import {
  getNotifTokensFromLocalStorage,
  getUnregisteredNotifTokensFromLocalStorage,
  type NotifTokensRecord,
  type UnregisteredNotifToken,
} from '#/session/storage/pushTokens'
import type { StoreActions } from '#/store/useLocalStore'

export type NotificationTokensState = {
  currentNotificationToken: NotifTokensRecord | null
  /** Registrations of earlier sessions that are still to be removed. */
  oldNotificationTokens: UnregisteredNotifToken[] | null
  /** Of this visit. */
  tokenNotificationRefreshed: boolean
}

export type NotificationTokensProps = {
  /** Gives nothing when the device wasn't registered. */
  onResynchTokenNotification: () => Promise<string | null | undefined>
  /**
   * The result itself isn't used; only whether the promise succeeds counts.
   */
  onUnregistedOldTokens: () => Promise<unknown>
}

export type NotificationTokensActions = {
  onGetNotifCurrentToken: () => NotifTokensRecord | null
  onGetOldNotifTokens: () => UnregisteredNotifToken[] | null
  onRefreshTokenNotification: () => void
  onRemoveOldTokens: () => void
}

/**
 * The old tokens start as an empty list, while a read that finds nothing may set them to null, so
 * readers have to cope with both.
 */
export const getInitialState = (): NotificationTokensState => ({
  currentNotificationToken: null,
  oldNotificationTokens: [],
  tokenNotificationRefreshed: false,
})

export const actionsDiagnosis: StoreActions<
  NotificationTokensState,
  NotificationTokensProps,
  NotificationTokensActions
> = {
  onGetNotifCurrentToken: {
    isErrorManaged: true,
    getPromise: getNotifTokensFromLocalStorage,
    effects: ({ s, res }) => ({ ...s, currentNotificationToken: res }),
  },
  onGetOldNotifTokens: {
    isErrorManaged: true,
    getPromise: getUnregisteredNotifTokensFromLocalStorage,
    effects: ({ s, res }) => ({ ...s, oldNotificationTokens: res }),
  },
  onRefreshTokenNotification: {
    getPromise: async ({ p }) => {
      // A registration can end without an error and still give no token. Throwing turns that into
      // a failure, so the effect below doesn't mark the token as refreshed and the error message
      // is used.
      if (!(await p.onResynchTokenNotification())) throw new Error('The device was not registered')
    },
    effects: ({ s }) => ({ ...s, tokenNotificationRefreshed: true }),
    // The new registration may differ from the one on display, so it is read again.
    sideEffects: ({ a }) => a.onGetNotifCurrentToken(),
    getErrorMessage: () => translate('profile.diagnosis.error_resynch_notification_token'),
  },
  onRemoveOldTokens: {
    getPromise: ({ p }) => p.onUnregistedOldTokens(),
    // Some registrations may remain after the removal, and reading the list again shows exactly
    // those.
    sideEffects: ({ a }) => a.onGetOldNotifTokens(),
    getErrorMessage: () => translate('profile.diagnosis.error_unregister_old_notifications_tokens'),
  },
}
