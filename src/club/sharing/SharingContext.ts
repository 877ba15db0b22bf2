import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { SharingEntity, SharingMode } from './sharingEntities'

export type SharingState = {
  /** The side of the product from which the entities are. */
  mode: SharingMode | null
  sharingEntities: SharingEntity[]
}

/** Both reject on failure. */
export type SharingActions = {
  onGetAllSharingEntities: (mode: SharingMode) => SharingEntity[]
  /** Asks only for what isn't there yet, unless forced. */
  onLazyGetAllSharingEntities: (mode: SharingMode, force?: boolean) => SharingEntity[]
}

export type SharingValue = StoreValue<SharingState, SharingActions>

/** With whom the signed-in user can share something. */
export const SharingContext = createStoreContext<SharingValue>()

export const useSharing = <Slice>(select: (sharing: SharingValue) => Slice): Slice =>
  useStoreSlice(SharingContext, select)
