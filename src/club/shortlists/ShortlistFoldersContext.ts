import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { ShortlistFolder } from './shortlistRecords'
import type { FolderMap, Shared } from './shortlistTree'

export type ShortlistFoldersState = {
  /** The root; null until loaded. */
  folders: ShortlistFolder | null
}

export type ShortlistFoldersDerived = {
  foldersMap: FolderMap
  /** The folder of each shortlist. */
  shortlistFolderMap: Record<string, string | undefined>
}

/** Requests reject on failure. */
export type ShortlistFoldersActions = {
  onGetFolders: () => ShortlistFolder
  onUpdateShortlistInformations: (shortlistId: string, informations: { playerCount: number }) => void
  /** The payload names the users and groups with their roles. */
  onUpdateFolderSharing: (folderId: string, payload: object) => Shared
  onUpdateShortlistSharing: (shortlistId: string, payload: object) => Shared
}

export type ShortlistFoldersValue = StoreValue<ShortlistFoldersState, ShortlistFoldersActions, ShortlistFoldersDerived>

/** The account's shortlists in their folders: one copy for every screen. */
export const ShortlistFoldersContext = createStoreContext<ShortlistFoldersValue>()

export const useShortlistFolders = <Slice>(select: (folders: ShortlistFoldersValue) => Slice): Slice =>
  useStoreSlice(ShortlistFoldersContext, select)
