import type { APIClient } from '#/api/APIClient'
import { getAccountStatuses } from '#/api/scoutingOperations'
import type { StoreConfig } from '#/store/useLocalStore'
import type {
  PlayerStatusesActions,
  PlayerStatusesDerived,
  PlayerStatusesState,
} from '../ScoutingPlayerStatusesContext'
import { createStatusOption, type ScoutingStatusDefinition } from './playerStatuses'

export type PlayerStatusesProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  locale: string
  canListStatuses: boolean
}

type Answer = { statuses?: ScoutingStatusDefinition[] | null }

/** The pickers show their own error. */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }

export const playerStatusesConfig: StoreConfig<
  PlayerStatusesState,
  PlayerStatusesProps,
  PlayerStatusesActions,
  PlayerStatusesDerived
> = {
  name: 'ScoutingPlayerStatuses',
  getInitialState: () => ({
    allScoutingPlayerStatuses: [],
    allScoutingPlayerStatusesMap: {},
    allScoutingStatusesOptionMap: {},
  }),
  getOwner: ({ accountSubscriptionId, locale }) => [accountSubscriptionId, locale],
  derivedState: {
    availableScoutingStatusesOptions: {
      getDeps: ({ s }) => [s.allScoutingPlayerStatuses],
      get: ({ s }) =>
        s.allScoutingPlayerStatuses.flatMap(({ id, disabled }) =>
          disabled ? [] : (s.allScoutingStatusesOptionMap[id] ?? []),
        ),
    },
  },
  actions: {
    onGetScoutingPlayerStatuses: {
      ...managed,
      getPromise: async ({ p: { dao, accountSubscriptionId, canListStatuses } }) => {
        if (!canListStatuses) return []
        return (await getAccountStatuses<Answer>(dao, { accountSubscriptionId })).statuses ?? []
      },
      effects: ({ p, res }) => ({
        allScoutingPlayerStatuses: res,
        allScoutingPlayerStatusesMap: Object.fromEntries(res.map((status) => [status.id, status])),
        allScoutingStatusesOptionMap: Object.fromEntries(
          res.map((status) => [status.id, createStatusOption(status, p.locale)]),
        ),
      }),
    },
    onLazyGetScoutingPlayerStatuses: {
      ...managed,
      getPromise: async ({ s: { allScoutingPlayerStatuses: statuses }, p, a, args: [force] }) =>
        p.canListStatuses && (force === true || statuses.length === 0)
          ? ((await a.onGetScoutingPlayerStatuses()) ?? [])
          : statuses,
    },
  },
}
