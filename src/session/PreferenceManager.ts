import type { APIClient } from '#/api/APIClient'
import { answerWithin } from '#/api/answerWithin'
import { onCreateUpdateUserPreference, onGetUserPreferences } from '#/api/services/account'
import { CalendarEventTypes, GenericEventType } from '#/model/enums'
import { isTokenIsImpersonnated } from './storage/tokenHelpers'

/** For the failure of a request that nobody waits for. */
export const noOp = () => undefined

type Preferences = Record<string, unknown>
type WriteThrough = (key: string, value: unknown) => Promise<unknown>

/** The user's settings that follow from device to device: read at once, written through to the back end. */
export class PreferenceManager {
  prefs: Preferences = {}
  /** Changes stay in memory: a back-office user must not change the settings of the account. */
  readonly = false
  onSetCallback: WriteThrough | undefined
  /** Tells an answer that arrives after the next `init` that it is out of date. */
  initCount = 0

  constructor(prefs?: Preferences, onSetCallback?: WriteThrough) {
    this.init(prefs, onSetCallback)
  }

  init(prefs: Preferences = {}, onSetCallback?: WriteThrough) {
    this.prefs = prefs
    this.onSetCallback = onSetCallback
    this.initCount += 1
  }

  /** Null counts as a value. A generated default is stored as the transform gives it, and transformed at each reading. */
  get<Value>(key: string, transform: ((value: Value) => Value) | null | undefined, getDefault: () => Value): Value
  get<Value = unknown>(key: string, transform?: (value: Value | undefined) => Value): Value | undefined
  get(key: string, transform?: ((value: unknown) => unknown) | null, getDefault?: () => unknown): unknown {
    const stored = this.prefs[key]
    const generated = stored === undefined ? getDefault?.() : undefined
    const value = stored === undefined ? generated : stored
    const result = transform ? transform(value) : value
    if (generated !== undefined && generated !== null) this.set(key, result)
    return result
  }

  async set(key: string, value: unknown): Promise<void> {
    this.prefs[key] = value
    if (!this.readonly) await this.onSetCallback?.(key, value)
  }
}

export const userPreferences = new PreferenceManager()

const isRecord = (answer: unknown): answer is Preferences =>
  typeof answer === 'object' && answer !== null && !Array.isArray(answer)

/** At sign-out: the values may stay, but the next user must not be given them. */
export const stopSavingUserPreferences = () => userPreferences.init(userPreferences.prefs)

/** The start of the session waits for them, and does without them. */
const loadTimeout = 15_000

/**
 * Loads the preferences of the client's user. Until that has succeeded, changes stay in memory: they could overwrite what
 * the back end holds, or reach another user.
 */
export const initUserPreferences = async (dao: APIClient): Promise<PreferenceManager> => {
  const { token } = dao
  stopSavingUserPreferences()
  const { initCount } = userPreferences
  const answer = await answerWithin(loadTimeout, onGetUserPreferences(dao)).catch(noOp)
  if (userPreferences.initCount !== initCount) return userPreferences

  if (isRecord(answer)) {
    userPreferences.init({ ...answer }, (key, value) => onCreateUpdateUserPreference(dao, key, value).catch(noOp))
  } else {
    console.warn('UserPreferences: cannot load user preferences. User preferences will not be saved.')
    userPreferences.init()
  }
  userPreferences.readonly = isTokenIsImpersonnated(token)
  return userPreferences
}

/** Names one profile of a user within a preference that holds a value for each. */
export const generateProfileKeyPref = (
  userId?: string | null,
  profileUserType?: string | null,
  sportId?: string | null,
  accountSubscriptionId?: string | null,
  clubId?: string | null,
) => [userId, profileUserType, sportId, accountSubscriptionId, clubId].map((part) => part || '-').join('_')

const calendarTypes: Record<GenericEventType, CalendarEventTypes> = {
  [GenericEventType.Game]: CalendarEventTypes.GameV2,
  [GenericEventType.ScoutingEvent]: CalendarEventTypes.ScoutingEvent,
  [GenericEventType.Training]: CalendarEventTypes.Training,
  [GenericEventType.PlayerMonitoring]: CalendarEventTypes.PlayerMonitoring,
  [GenericEventType.PlayerSession]: CalendarEventTypes.PlayerSession,
}

export const convertGenericEventTypeToCalendarType = (type: string | null | undefined): CalendarEventTypes | null =>
  calendarTypes[type as GenericEventType] ?? null
