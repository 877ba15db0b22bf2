/*
 * Holds an account's scouting statuses in three shapes that are replaced together: the list, a map
 * by id, and a map of ready choices in the user's language. Loading and patching both put the
 * server's whole answer in place of what was held, then tell onLoaded. The lazy action decides
 * whether a load is needed and goes through the plain one.
 */
import type { APIClient } from '#/api/APIClient'
import type { Id } from '#/api/operation'
import { getAccountStatuses, updateAccountStatuses } from '#/api/scoutingOperations'
import type { StoreConfig } from '#/store/useLocalStore'
import type {
  PlayerStatusesActions,
  PlayerStatusesDerived,
  PlayerStatusesState,
} from '../ScoutingPlayerStatusesContext'
import { type ScoutingStatusDefinition, trasnformScoutingPlayerStatusOptionMap } from './playerStatuses'

export type PlayerStatusesInputs = {
  /** Loads the statuses without waiting for a screen that needs them. */
  loadOnMount?: boolean
  /**
   * Called after a load or a patch that went through, with an empty list when the answer had none.
   */
  onLoaded?: (statuses: ScoutingStatusDefinition[]) => void
}

export type PlayerStatusesProps = PlayerStatusesInputs & {
  dao: APIClient
  accountSubscriptionId: string | null
  locale: string
  /**
   * When false, loading gives an empty list without a request.
   */
  canListStatuses: boolean
}

type Answer = { statuses?: ScoutingStatusDefinition[] | null }

export const getScoutingPlayerStatuses = (dao: APIClient, accountSubscriptionId: Id) =>
  getAccountStatuses<Answer>(dao, { accountSubscriptionId })

export const patchScoutingPlayerStatuses = (dao: APIClient, accountSubscriptionId: Id, payload: object) =>
  updateAccountStatuses<Answer>(dao, { accountSubscriptionId, payload })

/**
 * Builds all three shapes from one list, so they can't disagree. The choices are made for the
 * given locale here, not when they are read.
 */
const holdStatuses = (statuses: ScoutingStatusDefinition[], locale: string): PlayerStatusesState => ({
  allScoutingPlayerStatuses: statuses,
  allScoutingPlayerStatusesMap: Object.fromEntries(statuses.map((status) => [status.id, status])),
  allScoutingStatusesOptionMap: trasnformScoutingPlayerStatusOptionMap(statuses, locale),
})

/** The pickers show their own error. */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }

export const playerStatusesConfig: StoreConfig<
  PlayerStatusesState,
  PlayerStatusesProps,
  PlayerStatusesActions,
  PlayerStatusesDerived
> = {
  name: 'ScoutingPlayerStatuses',
  getInitialState: ({ locale }) => holdStatuses([], locale),
  // The locale counts beside the account because the held choices were built for it.
  getOwner: ({ accountSubscriptionId, locale }) => [accountSubscriptionId, locale],
  onPropsChange: {
    getDeps: ({ accountSubscriptionId, loadOnMount }) => [accountSubscriptionId, loadOnMount],
    onMount: true,
    // Forced, so that a change of account loads anew even while statuses are held. Nothing is
    // loaded without an account.
    sideEffects: ({ p, a }) => p.loadOnMount && p.accountSubscriptionId && a.onLazyGetScoutingPlayerStatuses(true),
  },
  derivedState: {
    availableScoutingStatusesOptions: {
      // The list alone is enough to watch, as holdStatuses replaces the choices along with it.
      getDeps: ({ s }) => [s.allScoutingPlayerStatuses],
      // Disabled statuses stay in the maps, so a player who has one can still be shown with it,
      // but they aren't offered. A status without choices adds nothing.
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
        return (await getScoutingPlayerStatuses(dao, accountSubscriptionId)).statuses ?? []
      },
      effects: ({ p, res }) => holdStatuses(res, p.locale),
      sideEffects: ({ p, res }) => p.onLoaded?.(res),
    },
    onPatchScoutingPlayerStatuses: {
      ...managed,
      getPromise: async ({ p: { dao, accountSubscriptionId }, args: [payload] }) =>
        (await patchScoutingPlayerStatuses(dao, accountSubscriptionId, payload)).statuses ?? [],
      effects: ({ p, res }) => holdStatuses(res, p.locale),
      sideEffects: ({ p, res }) => p.onLoaded?.(res),
    },
    onLazyGetScoutingPlayerStatuses: {
      ...managed,
      // Only a literal true forces a load. An empty list counts as not loaded, so an account
      // without statuses asks again on each call. Without the permission, what is held comes back
      // and onLoaded isn't called.
      getPromise: async ({ s: { allScoutingPlayerStatuses: statuses }, p, a, args: [force] }) =>
        p.canListStatuses && (force === true || statuses.length === 0)
          ? ((await a.onGetScoutingPlayerStatuses()) ?? [])
          : statuses,
    },
  },
}
