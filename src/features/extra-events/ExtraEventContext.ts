/*
 * Shares the store of one event with the components below its provider, which each select the
 * slice they need.
 */
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ExtraEventRecord } from './extraEventRecords'

export type ExtraEventState = { event: ExtraEventRecord | null }

export type ExtraEventActions = {
  onGetExtraEvent: () => ExtraEventRecord
  onDeleteExtraEvent: () => void
}

/**
 * The id stands beside the state, so it is known even while the event is still null.
 */
export type ExtraEventValue = StoreValue<ExtraEventState, ExtraEventActions> & { eventId: string }

/** The event that the screen shows. */
export const ExtraEventContext = createStoreContext<ExtraEventValue>()

export const useExtraEvent = <Slice>(select: (event: ExtraEventValue) => Slice): Slice =>
  useStoreSlice(ExtraEventContext, select)
