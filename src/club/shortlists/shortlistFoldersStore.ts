/*
 * Configures the store that keeps the account's shortlist folders as one tree, null until loaded.
 * Loading replaces the whole tree; the other actions put single changes into it through the pure
 * functions of shortlistTree, which return a new root. Both lookup maps are derived from the tree,
 * so no action has to update them.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetShortlistFolders, onUpdateShortlist, onUpdateShortlistFolder } from '#/api/services/scouting'
import { noOp } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'
import type { ShortlistFoldersActions, ShortlistFoldersDerived, ShortlistFoldersState } from './ShortlistFoldersContext'
import {
  createRootFolder,
  editShortlistInformations,
  editShortlistSharing,
  getFlattenShortlistFoldersMap,
  getShortlistFolderMapping,
  type Shared,
  updateShortlistSharingFolder,
} from './shortlistTree'

export type ShortlistFoldersProps = { dao: APIClient; accountSubscriptionId: string | null }

/**
 * Borrowed from createRootFolder's parameter, so the request's type follows what that function
 * accepts.
 */
type Answer = Parameters<typeof createRootFolder>[0]

/** The screens show their own error. */
const managed = { isErrorManaged: true, rejectPromiseOnError: true }

export const shortlistFoldersConfig: StoreConfig<
  ShortlistFoldersState,
  ShortlistFoldersProps,
  ShortlistFoldersActions,
  ShortlistFoldersDerived
> = {
  name: 'ShortlistFolders',
  getInitialState: () => ({ folders: null }),
  getOwner: ({ accountSubscriptionId }) => [accountSubscriptionId],
  derivedState: {
    foldersMap: { getDeps: ({ s }) => [s.folders], get: ({ s }) => getFlattenShortlistFoldersMap(s.folders) },
    shortlistFolderMap: { getDeps: ({ s }) => [s.folders], get: ({ s }) => getShortlistFolderMapping(s.folders) },
  },
  actions: {
    onGetFolders: {
      ...managed,
      // The service answers with loose folders and shortlists. They are wrapped in one root here,
      // before the effects store them, so that the state has a single tree to walk.
      getPromise: async ({ p: { dao, accountSubscriptionId } }) =>
        createRootFolder(await onGetShortlistFolders<Answer>(dao, accountSubscriptionId)),
      effects: ({ res }) => ({ folders: res }),
    },
    // Changes the local tree only and sends no request. While no tree is loaded there is nothing
    // to edit, and the result is null.
    onUpdateShortlistInformations: ({ s: { folders }, args: [shortlistId, { playerCount }] }) =>
      folders && { folders: editShortlistInformations(folders, shortlistId, playerCount) },
    onUpdateFolderSharing: {
      ...managed,
      getPromise: ({ p: { dao, accountSubscriptionId }, args: [folderId, payload] }) =>
        onUpdateShortlistFolder<Shared>(dao, accountSubscriptionId, folderId, payload),
      // The sharing is taken from the service's answer rather than from the payload, so the tree
      // shows what the service returned.
      effects: ({ s: { folders }, res }) => folders && { folders: updateShortlistSharingFolder(folders, res) },
    },
    onUpdateShortlistSharing: {
      ...managed,
      getPromise: async ({ s, p: { dao, accountSubscriptionId }, a, args: [shortlistId, payload] }) => {
        // The change is sent first, so a failure here rejects before any tree is loaded.
        const shared = await onUpdateShortlist<Shared>(dao, accountSubscriptionId, shortlistId, payload)
        // An open shortlist hears of its sharing through the tree, which only the lists of shortlists load.
        if (!s.folders) await a.onGetFolders().catch(noOp)
        // A failed load of the tree is swallowed above, because the sharing has been saved by then
        // and the caller should still get its answer.
        return shared
      },
      effects: ({ s: { folders }, res }) => folders && { folders: editShortlistSharing(folders, res) },
    },
  },
}
