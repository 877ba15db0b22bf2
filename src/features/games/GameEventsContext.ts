import type { GameEventUserMap, GameTimerState, GenericEventAction } from '#/club/games/gameEventRecords'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type GameEventsState = {
  /** Absent until they are loaded. */
  eventActions?: GenericEventAction[]
  /** Everybody whom the events name. */
  eventUsers?: GameEventUserMap
  timer?: GameTimerState | null
  /** What was saved, or deleted, since the screen opened. */
  changes: { id: string; saved?: GenericEventAction }[]
}

export type GameEventsActions = {
  /** Rejects on failure. `changeCount` is that of its beginning. */
  onGetGameEvents: () => { actions: GenericEventAction[]; users?: GameEventUserMap; changeCount: number }
  onDeleteGameEvent: (actionId: string, actionType: string) => void
  /** Takes over what another screen has saved. */
  onAddOrUpdateEvent: (action: GenericEventAction) => void
  onSetTimer: (timer: GameTimerState | null | undefined) => void
}

export type GameEventsValue = StoreValue<GameEventsState, GameEventsActions> & { accountSubscriptionId?: string | null }

/** The events and the clock of the game of an open game screen. */
export const GameEventsContext = createStoreContext<GameEventsValue>()

export const useGameEvents = <Slice>(select: (events: GameEventsValue) => Slice): Slice =>
  useStoreSlice(GameEventsContext, select)
