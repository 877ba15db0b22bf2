/*
 * Holds the types of training sessions and monitoring events for the user's account, and the
 * session types of other accounts by account id. On mount and when permissions change, the lazy
 * actions load what the user may see. A lazy action answers from the state if it can and otherwise
 * calls its plain counterpart, whose `effects` write the answer into the state. Callers get the
 * same shape of answer either way.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetPlayerMonitoringTypes, onGetTrainingTypes } from '#/api/services/trainings'
import { compareLabels } from '#/model/compareTexts'
import type { SportId } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { PermissionMap } from '#/session/profile/permissions'
import type { StoreConfig } from '#/store/useLocalStore'
import type { EventTypesActions, EventTypesAnswer, EventTypesDerivedState, EventTypesState } from './EventTypesContext'
import type { EventType, EventTypeMap } from './eventRecords'

export type EventTypesProps = {
  dao: APIClient
  locale: string
  sportId: SportId | null
  accountSubscriptionId: string | null
  connectedUserId: string | null
  permissions: PermissionMap | null
}

const INDIVIDUAL_SESSION = 'individual'
const OTHER_MONITORING = 'other'

/**
 * Missing types give an empty map; of two types with the same id, the later one stays.
 */
const mapById = (types: Maybe<EventType[]>): EventTypeMap =>
  Object.fromEntries((types ?? []).map((type) => [type.id, type]))

/**
 * The individual type wins over the account's default only while it is in use there. With a
 * default of `team`, an active `individual` gives `individual`, an inactive one gives `team`.
 */
const getDefaultOfPlayer = (sessionTypesMap: EventTypeMap, defaultId: EventTypesAnswer['defaultId']) =>
  sessionTypesMap[INDIVIDUAL_SESSION]?.activeInAccount ? INDIVIDUAL_SESSION : (defaultId ?? null)

/**
 * Sorts a copy by label with `other` last: the subtraction gives 1 or -1 if just one of the two is
 * `other`, and 0 passes the choice on to the labels.
 */
const sortMonitoringTypes = (types: Maybe<EventType[]>) =>
  [...(types ?? [])].sort(
    (one, other) =>
      Number(one.id === OTHER_MONITORING) - Number(other.id === OTHER_MONITORING) || compareLabels(one, other),
  )

/** The screens show their own error. */
const common = { isErrorManaged: true, rejectPromiseOnError: true }

export const configEventTypes: StoreConfig<
  EventTypesState,
  EventTypesProps,
  EventTypesActions,
  EventTypesDerivedState
> = {
  name: 'EventTypes',
  getInitialState: () => ({
    defaultSessionType: null,
    allSessionTypes: [],
    sessionTypesMap: {},
    playerSessionTypesAccountMap: {},
    monitoringTypes: [],
    monitoringTypesMap: {},
  }),
  derivedState: {
    sessionTypes: {
      getDeps: ({ s }) => [s.allSessionTypes],
      // Inactive types are left out here but stay in `allSessionTypes` and `sessionTypesMap`,
      // where a session of such a type can still find its label.
      get: ({ s }) => s.allSessionTypes.filter(({ activeInAccount }) => activeInAccount),
    },
  },
  // The types are translated and belong to one account and sport, so the state must not outlive a
  // change of any of these.
  getOwner: ({ connectedUserId, accountSubscriptionId, sportId, locale }) => [
    connectedUserId,
    accountSubscriptionId,
    sportId,
    locale,
  ],
  onPropsChange: {
    getDeps: ({ permissions }) => [permissions],
    onMount: true,
    sideEffects: ({ p: { permissions }, a }) => {
      // Either right is enough, as trainings and player sessions share one list of types.
      if (permissions?.training || permissions?.player_sessions) a.onLazyGetTrainingTypes()
      if (permissions?.monitoring_player) a.onLazyGetMonitoringEventTypes()
    },
  },
  actions: {
    onGetTrainingTypes: {
      ...common,
      getPromise: ({ p }) => onGetTrainingTypes(p.dao, p.accountSubscriptionId, p.sportId, p.locale),
      effects: ({ res: { types, defaultId = null } }) => ({
        allSessionTypes: types ?? [],
        defaultSessionType: defaultId,
        sessionTypesMap: mapById(types),
      }),
    },

    onLazyGetTrainingTypes: {
      ...common,
      // An empty list counts as not loaded: after a failure, or an answer without types, the next
      // call asks again.
      getPromise: ({ s: { allSessionTypes, defaultSessionType }, a }) =>
        allSessionTypes.length > 0
          ? Promise.resolve({ types: allSessionTypes, defaultId: defaultSessionType })
          : a.onGetTrainingTypes(),
    },

    onGetPlayerSessionTypes: {
      ...common,
      getPromise: ({ p, args: [accountSubscriptionId] }) =>
        onGetTrainingTypes(p.dao, accountSubscriptionId, p.sportId, p.locale),
      // Spreads the state as it is when the answer comes, so accounts loaded at the same time are
      // all kept.
      effects: ({ s, res: { types, defaultId }, args: [accountSubscriptionId] }) => {
        const sessionTypesMap = mapById(types)
        const typesOfAccount = { sessionTypesMap, defaultSessionType: getDefaultOfPlayer(sessionTypesMap, defaultId) }
        return {
          playerSessionTypesAccountMap: { ...s.playerSessionTypesAccountMap, [accountSubscriptionId]: typesOfAccount },
        }
      },
    },

    onLazyGetPlayerSessionTypes: {
      ...common,
      getPromise: ({ s, a, args: [accountSubscriptionId] }) => {
        // Unlike the lists, an account whose answer was empty has an entry here and isn't asked
        // again.
        const known = s.playerSessionTypesAccountMap[accountSubscriptionId]
        if (!known) return a.onGetPlayerSessionTypes(accountSubscriptionId)
        // The list is rebuilt from the map, so ids that look like whole numbers come first in
        // ascending order, whatever the order of the answer.
        const types = Object.values(known.sessionTypesMap).filter((type) => type !== undefined)
        return Promise.resolve({ types, defaultId: known.defaultSessionType })
      },
    },

    onGetMonitoringEventTypes: {
      ...common,
      getPromise: ({ p }) => onGetPlayerMonitoringTypes(p.dao, p.locale),
      effects: ({ res: { types } }) => ({
        monitoringTypes: sortMonitoringTypes(types),
        monitoringTypesMap: mapById(types),
      }),
    },

    onLazyGetMonitoringEventTypes: {
      ...common,
      getPromise: ({ s: { monitoringTypes }, a }) =>
        monitoringTypes.length > 0 ? Promise.resolve({ types: monitoringTypes }) : a.onGetMonitoringEventTypes(),
    },
  },
}
