import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { EventType, EventTypeMap } from './eventRecords'

export type EventTypesAnswer = { types?: EventType[]; defaultId?: string | null }
type TypesOfAccount = { defaultSessionType: string | null; sessionTypesMap: EventTypeMap }

export type EventTypesState = {
  /** The id of the account's default session type. */
  defaultSessionType: string | null
  /** Also those that the account has put out of use. */
  allSessionTypes: EventType[]
  sessionTypesMap: EventTypeMap
  /** A player's session types in each of the player's accounts, by account subscription id. */
  playerSessionTypesAccountMap: Record<string, TypesOfAccount | undefined>
  monitoringTypes: EventType[]
  monitoringTypesMap: EventTypeMap
}

export type EventTypesDerivedState = {
  /** Those in use. */
  sessionTypes: EventType[]
}

/** Each gives the types and rejects when they can't be loaded. Lazy ones load only what isn't there. */
export type EventTypesActions = {
  onGetTrainingTypes: () => EventTypesAnswer
  onLazyGetTrainingTypes: () => EventTypesAnswer | undefined
  onGetPlayerSessionTypes: (accountSubscriptionId: string) => EventTypesAnswer
  onLazyGetPlayerSessionTypes: (accountSubscriptionId: string) => EventTypesAnswer | undefined
  onGetMonitoringEventTypes: () => EventTypesAnswer
  onLazyGetMonitoringEventTypes: () => EventTypesAnswer | undefined
}

export type EventTypesValue = StoreValue<EventTypesState, EventTypesActions, EventTypesDerivedState>

/** The kinds of trainings, player sessions and monitoring events. */
export const EventTypesContext = createStoreContext<EventTypesValue>()

export const useEventTypes = <Slice>(select: (types: EventTypesValue) => Slice): Slice =>
  useStoreSlice(EventTypesContext, select)
