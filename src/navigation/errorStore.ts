/*
 * Keeps a short log of network and notification errors and a flag for recent connection trouble. A
 * network error is turned into text, dropped if it is a normal answer, passed through
 * `hideSecrets` and put at the head of the list, which the side effect then stores. `onSetErrors`
 * replaces the list without storing it. A failed fetch raises the flag; lowering it is left to the
 * callers of the other actions.
 */
import { FailedToFetch, getError } from '#/api/errors'
import { hideSecrets } from '#/platform/hideSecrets'
import { LocalStorage } from '#/session/storage/LocalStorage'
import type { StoreActions } from '#/store/protocol'

export type ErrorEntry = {
  errorMessage: string
  /** Milliseconds since 1970. */
  timestamp: number
  type: 'network' | 'notification'
}

export type ErrorState = {
  networkErrorInLastMinute: boolean
  lastNetworkErrorTimestamp: number | null
  /** Newest first. */
  lastErrors: ErrorEntry[]
}

/** What the error report shows of a notification. */
export type NotificationContent = {
  title?: string | null
  body?: string | null
  categoryIdentifier?: string | null
  data?: { categoryId?: unknown } | null
}

export type ErrorActions = {
  onReceiveError: (error: unknown) => void
  onReceiveNotificationError: (content?: NotificationContent | null) => void
  onSetErrors: (errors: ErrorEntry[]) => void
  onClearErrors: () => void
  setLastErrorInLastMinute: (hasFailed: boolean) => void
}

export const errorsKey = 'errors'
/** With so many entries kept, a new one takes the place of the oldest. */
const fullListLength = 21

/** Requests whose failure is a normal answer. */
const ignoredErrors = [
  /\/sso\/saml\/check\?domain/,
  /403.*?\/scouting\/account-subscriptions\/[^/]+\/lives\/[^/]+\/link/,
  /403.*?\/scouting\/account-subscriptions\/[^/]+\/lives\?/,
  /403.*?\/scouting\/account-subscriptions\/[^/]+\/fixture\/[^/]+\/with-key/,
  /403.*?\/scouting\/account-subscriptions\/[^/]+\/fixture\/[^/]+\/check/,
  /409.*?\/game\/account-subscriptions\/[^/]+\/context\/[^/]+\/games\/[^/]+/,
  /404.*?\/performance\/account-subscriptions\/[^/]+\/snapshot-generation\/compute\?/,
  /404.*?\/sport-game-descriptors/,
  /404.*?\/account-subscriptions\/[^/]+\/generic-events\/[^/]+\/actions/,
]

/**
 * The patterns carry no `g` flag, so `test` keeps no position between calls and the list can be
 * shared. Those that begin with a status need it to stand before the path in the message.
 */
export const isIgnoredError = (message: string) => ignoredErrors.some((pattern) => pattern.test(message))

export const getInitialState = (): ErrorState => ({
  networkErrorInLastMinute: false,
  lastNetworkErrorTimestamp: null,
  lastErrors: [],
})

const unknownError = 'Error undefined'

/**
 * Takes the `message` if it isn't empty, else the value itself: a thrown string is kept as it is,
 * and an `Error` without a message gives 'Error'. Null and undefined end as `unknownError`.
 */
const getMessage = (error: unknown) => {
  const { message } = (error ?? {}) as { message?: unknown }
  const text = message || error
  return text ? String(text) : unknownError
}

/**
 * Fields that are null or undefined are left out, so a title 'Hi' alone gives {"title":"Hi"}. The
 * `categoryIdentifier` goes before the id inside `data`.
 */
const describeNotification = (content?: NotificationContent | null) => {
  if (!content) return unknownError
  const { title, body, data } = content
  const fields = Object.entries({ title, body, categoryId: content.categoryIdentifier || data?.categoryId, data })
  return JSON.stringify(Object.fromEntries(fields.filter(([, value]) => value !== undefined && value !== null)))
}

/**
 * Copies first, because `sort` works in place and would change the array held in the state.
 */
const sortNewestFirst = (errors: ErrorEntry[]) => [...errors].sort((one, other) => other.timestamp - one.timestamp)

/**
 * Sorting before the cut makes sure that the oldest entry goes: of 21 entries 20 stay behind the
 * new one, and the length remains 21.
 */
const addError = (errors: ErrorEntry[], message: string, type: ErrorEntry['type']): ErrorEntry[] => [
  { errorMessage: hideSecrets(message), timestamp: Date.now(), type },
  ...sortNewestFirst(errors).slice(0, fullListLength - 1),
]

const keepErrors = ({ s }: { s: ErrorState }) => LocalStorage.setJSON(errorsKey, s.lastErrors)

export const errorActions: StoreActions<ErrorState, object, ErrorActions> = {
  onReceiveError: {
    // An ignored error returns before the list or the flag is touched.
    effects: ({ s, args: [error] }) => {
      const message = getMessage(error)
      if (isIgnoredError(message)) return null
      const lastErrors = addError(s.lastErrors, message, 'network')
      // Other errors are logged as 'network' too, but they leave the flag and its timestamp as
      // they were.
      if (!(getError(error) instanceof FailedToFetch)) return { ...s, lastErrors }
      // The new entry stands first, so the state and the log carry the same moment.
      const { timestamp } = lastErrors[0]
      return { networkErrorInLastMinute: true, lastNetworkErrorTimestamp: timestamp, lastErrors }
    },
    // Makes the same check as the effect, so that an ignored error causes no write.
    sideEffects: (context) => (isIgnoredError(getMessage(context.args[0])) ? null : keepErrors(context)),
  },

  onReceiveNotificationError: {
    effects: ({ s, args: [content] }) => ({
      ...s,
      lastErrors: addError(s.lastErrors, describeNotification(content), 'notification'),
    }),
    sideEffects: keepErrors,
  },

  // Filters by the current patterns, so entries that have since become normal answers disappear. A
  // list that is too long is not cut here but by the next error added.
  onSetErrors: ({ s, args: [errors] }) => ({
    ...s,
    lastErrors: sortNewestFirst(errors.filter(({ errorMessage }) => !isIgnoredError(errorMessage))),
  }),

  onClearErrors: {
    effects: getInitialState,
    // The effect resets the flag and its timestamp along with the list; the stored copy has to go
    // as well, or the old entries could be loaded again.
    sideEffects: () => LocalStorage.deleteValue(errorsKey),
  },

  // Keeps the timestamp, so the moment of the last failure is still known once the flag is
  // lowered.
  setLastErrorInLastMinute: ({ s, args: [networkErrorInLastMinute] }) => ({ ...s, networkErrorInLastMinute }),
}
