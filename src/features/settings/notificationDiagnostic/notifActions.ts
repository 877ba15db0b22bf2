/*
 * Runs the notification diagnostic as a chain of store actions: permission, push token,
 * registration, then the sending of a test notification. The steps record their outcome in flags
 * of the shared state, and later steps read what earlier ones left there, so their order matters.
 * A step that rejects ends the chain, and the flags after it stay null. Whether the test arrives
 * isn't found out here; that flag is set from outside through onSetReceiveTestNotifications.
 */
import type { APIClient } from '#/api/APIClient'
import { onLaunchTestNotification } from '#/api/services/account'
import { pushService } from '#/platform/pushService'
import { getPushNotificationToken } from '#/session/pushNotifications'
import type { StoreConfig } from '#/store/useLocalStore'
import { scramblePushToken } from '../notifications/scramblePushToken'
import { onCheckNotifDiagAvailability, updateNotifDiagAvailability } from './dailyQuota'

/**
 * Serves as an error message that onTriggerTestNotification throws and then looks for, to tell a
 * used-up quota from other failures.
 */
export const NOTIF_TOO_MANY_REQUESTS = 'TOO_MANY_REQUESTS'

/** A null flag stands for a step that hasn't run. */
export type NotifDiagnosticState = {
  hasGrantedPermissions: boolean | null
  hasRetreivedPushToken: boolean | null
  hasResynchedNotificationToken: boolean | null
  hasSentTestNotifications: boolean | null
  /** False once the wait is over. */
  hasReceiveTestNotifications: boolean | null
  /** The day's tests are used up. */
  tooManyRequests: boolean
  /** As shown, not as the push service gives it. */
  pushToken: string | null
  /** When the last run ended; until the next one may start. */
  lastDiagnosticDate: string | null
}

export type NotifDiagnosticProps = {
  isDeviceCompatible: boolean
  dao: APIClient
  isNetworkConnected: boolean
  connectedUserId: string | null
  /** Gives nothing when the device wasn't registered. */
  onRegisterNotification: () => Promise<string | null | undefined>
}

export type NotifDiagnosticActions = {
  onLaunchDiagnostic: () => void
  onCheckGrantedPermission: () => void
  onRetrievePushToken: () => string
  onResynchNotificationToken: () => void
  onTriggerTestNotification: () => void
  onSetReceiveTestNotifications: (hasArrived: boolean) => void
  onSetLastDiagnosticDate: (date: string | null) => void
}

const getInitialState = (): NotifDiagnosticState => ({
  hasGrantedPermissions: null,
  hasRetreivedPushToken: null,
  hasResynchedNotificationToken: null,
  hasSentTestNotifications: null,
  hasReceiveTestNotifications: null,
  tooManyRequests: false,
  pushToken: null,
  lastDiagnosticDate: null,
})

/**
 * Used for runs that succeed and runs that fail, so the wait before the next one applies to both.
 */
const markEnd = () => ({ lastDiagnosticDate: new Date().toISOString() })

/** The first step that fails ends the run. */
const step = { isErrorManaged: true, rejectPromiseOnError: true } as const

export const notifActions: StoreConfig<NotifDiagnosticState, NotifDiagnosticProps, NotifDiagnosticActions> = {
  name: 'NotificationsDiagnostic',
  getInitialState,
  initialActionsMarkedLoading: ['onLaunchDiagnostic'],
  // Opening the screen starts a run by itself, so it can use up one of the day's tests.
  onMount: ({ a }) => a.onLaunchDiagnostic(),
  actions: {
    onLaunchDiagnostic: {
      isErrorManaged: true,
      preEffects: getInitialState,
      // The state is back at its initial values here, so a flag from an earlier run can't satisfy
      // a later step's check. The awaits keep the steps in sequence, as each may depend on state
      // the one before has written.
      getPromise: async ({ p, a }) => {
        // Ends the run before any step, so the step flags stay null instead of turning false.
        if (!p.isDeviceCompatible || !p.isNetworkConnected) throw new Error('Device not compatible or no network')
        await a.onCheckGrantedPermission()
        await a.onRetrievePushToken()
        await a.onResynchNotificationToken()
        await a.onTriggerTestNotification()
      },
      effects: markEnd,
      errorEffects: markEnd,
    },
    onCheckGrantedPermission: {
      ...step,
      getPromise: async ({ p }) => {
        if (!p.isDeviceCompatible) throw new Error('Device not compatible')
        if (!(await pushService.isPermitted())) throw new Error('Permissions not granted')
      },
      effects: () => ({ hasGrantedPermissions: true }),
      errorEffects: () => ({ hasGrantedPermissions: false }),
    },
    onRetrievePushToken: {
      ...step,
      getPromise: async ({ s }) => {
        if (!s.hasGrantedPermissions) throw new Error('Permissions not granted or not available')
        return getPushNotificationToken()
      },
      // An empty token sets the flag to false without rejecting, so the run goes on to the
      // registration. It then stops at the check for a push token in onTriggerTestNotification.
      effects: ({ res }) => ({
        pushToken: res ? scramblePushToken(res) : null,
        hasRetreivedPushToken: Boolean(res),
      }),
      errorEffects: () => ({ pushToken: null, hasRetreivedPushToken: false }),
    },
    onResynchNotificationToken: {
      ...step,
      // An empty answer is turned into an error, as the callback reports a missing registration
      // without throwing.
      getPromise: async ({ p }) => {
        if (!(await p.onRegisterNotification())) throw new Error('The device was not registered')
      },
      effects: () => ({ hasResynchedNotificationToken: true }),
      errorEffects: () => ({ hasResynchedNotificationToken: false }),
    },
    onTriggerTestNotification: {
      ...step,
      preEffects: () => ({ hasSentTestNotifications: null }),
      getPromise: async ({ s, p: { dao, connectedUserId, isNetworkConnected } }) => {
        if (!s.pushToken || !s.hasGrantedPermissions || !isNetworkConnected || !connectedUserId) {
          throw new Error('Missing parameters')
        }
        // The quota is read before the request and raised only after it succeeded, so a refused or
        // failed send costs none of the day's tests.
        if (!(await onCheckNotifDiagAvailability())) throw new Error(NOTIF_TOO_MANY_REQUESTS)
        await onLaunchTestNotification(dao, connectedUserId)
      },
      effects: () => ({ hasSentTestNotifications: true, tooManyRequests: false }),
      sideEffects: updateNotifDiagAvailability,
      // Only the quota's own message sets tooManyRequests. 'Missing parameters' or a failed
      // request leaves it false.
      errorEffects: ({ error }) => ({
        hasSentTestNotifications: false,
        tooManyRequests: (error as Error).message === NOTIF_TOO_MANY_REQUESTS,
      }),
    },
    onSetReceiveTestNotifications: ({ args: [hasReceiveTestNotifications] }) => ({ hasReceiveTestNotifications }),
    onSetLastDiagnosticDate: ({ args: [lastDiagnosticDate] }) => ({ lastDiagnosticDate }),
  },
}
