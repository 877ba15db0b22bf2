import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ScoutingStatusDefinition, ScoutingStatusOption } from './status/playerStatuses'

export type PlayerStatusesState = {
  /** In the account's own order. */
  allScoutingPlayerStatuses: ScoutingStatusDefinition[]
  allScoutingPlayerStatusesMap: Record<string, ScoutingStatusDefinition | undefined>
  allScoutingStatusesOptionMap: Record<string, ScoutingStatusOption | undefined>
}

export type PlayerStatusesDerived = {
  /** Those that can still be chosen. */
  availableScoutingStatusesOptions: ScoutingStatusOption[]
}

/** All reject on failure. */
export type PlayerStatusesActions = {
  onGetScoutingPlayerStatuses: () => ScoutingStatusDefinition[]
  onLazyGetScoutingPlayerStatuses: (force?: boolean) => ScoutingStatusDefinition[]
  /** Replaces the account's list. */
  onPatchScoutingPlayerStatuses: (payload: object) => ScoutingStatusDefinition[]
}

export type PlayerStatusesValue = StoreValue<PlayerStatusesState, PlayerStatusesActions, PlayerStatusesDerived>

/** What an account calls the players that it scouts: each keeps a list of its own. */
export const ScoutingPlayerStatusesContext = createStoreContext<PlayerStatusesValue>()

export const useScoutingPlayerStatuses = <Slice>(select: (statuses: PlayerStatusesValue) => Slice): Slice =>
  useStoreSlice(ScoutingPlayerStatusesContext, select)
