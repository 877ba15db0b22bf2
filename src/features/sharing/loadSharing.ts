/*
 * Fetches the current sharing of one record, whatever its type. Notes and snapshots are requested
 * by their id, while shortlists and their folders are looked up in the folder tree, which is
 * loaded as a whole.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetNote } from '#/api/services/notes'
import { getPerfbiSnapshot } from '#/api/services/performance'
import { onGetShortlistFolders } from '#/api/services/scouting'
import type { EntitySharing } from '#/club/sharing/sharingRecords'
import { createRootFolder, getAllShortlist, getCurrentFolder } from '#/club/shortlists/shortlistTree'
import type { RouteParams } from '#/navigation/routes'

/**
 * The only part of a record that is read here; each level may be missing.
 */
type Shared = { sharing?: EntitySharing | null } | null | undefined
type SharedRecord = Pick<RouteParams['SharingEditor'], 'entityId' | 'entityType'> & {
  dao: APIClient
  accountSubscriptionId: string | null
}

const loadRecord = async ({ dao, accountSubscriptionId, entityId, entityType }: SharedRecord): Promise<Shared> => {
  if (entityType === 'note') return onGetNote<Shared>(dao, accountSubscriptionId, entityId)
  // Whatever is neither a note nor part of the shortlist tree is taken for a snapshot.
  if (entityType !== 'shortlist' && entityType !== 'shortlist-folder')
    return getPerfbiSnapshot<Shared>(dao, accountSubscriptionId, entityId)
  const root = createRootFolder(await onGetShortlistFolders(dao, accountSubscriptionId))
  // A shortlist that isn't found gives undefined, which `loadSharing` turns into an empty sharing,
  // not an error.
  return entityType === 'shortlist'
    ? getAllShortlist(root).find(({ id }) => id === entityId)
    : getCurrentFolder(root, entityId)
}

/** With whom a record is shared by now: colleagues may have changed it. */
export const loadSharing = async (record: SharedRecord): Promise<EntitySharing> =>
  (await loadRecord(record))?.sharing ?? {}
