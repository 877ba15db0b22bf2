/*
 * Requests an entity's reports for the card and picks the ones to show. The action writes nothing
 * into its own state: the context keeps the list under keyId, and this store adds only the loading
 * and error flags. The action is marked as loading from the start, so the first render doesn't
 * pass for an empty result.
 */
import type {
  PerfbiSnapshot,
  PerfbiSnapshotActions,
  PerfbiSnapshotFilterValues,
  SnapshotEntity,
  SnapshotMapEntry,
} from '#/club/performance/PerfbiSnapshotContext'
import { initialSnapshotFilters } from '#/club/performance/snapshotFilters'
import { compareTexts } from '#/model/compareTexts'
import type { StoreConfig } from '#/store/useLocalStore'

export type LastSnapshotsProps = {
  /** Under which the context keeps the list. */
  keyId: string
  entry?: SnapshotMapEntry
  entity: SnapshotEntity
  getCount: number
  isLazy?: boolean
  onGetPerfbiSnapshots: PerfbiSnapshotActions['onGetPerfbiSnapshots']
}
type Actions = { onGetSnapshots: () => void }

const finishedSnapshots: PerfbiSnapshotFilterValues = { ...initialSnapshotFilters, isDraft: 'finished' }

export const configPerfbiLastSnapshotsCard: StoreConfig<object, LastSnapshotsProps, Actions> = {
  name: 'PerfbiLastSnapshotsCard',
  getInitialState: () => ({}),
  initialActionsMarkedLoading: ['onGetSnapshots'],
  actions: {
    onGetSnapshots: {
      isErrorManaged: true,
      getPromise: async ({ p: { isLazy, entry, keyId, entity, getCount, onGetPerfbiSnapshots } }) => {
        // An empty list counts as not loaded, so a lazy card asks again when it has no reports.
        if (isLazy && entry?.snapshots.length) return
        await onGetPerfbiSnapshots(keyId, 0, finishedSnapshots, entity, getCount)
      },
    },
  },
}

/**
 * The cut comes after sorting, so three drafts leave no room for a finished report. Sorting works
 * on a copy, which leaves the context's list in its order.
 */
const shownCount = 3

/** Drafts come first, then the newest. */
export const getLastSnapshots = (snapshots: PerfbiSnapshot[]): PerfbiSnapshot[] =>
  [...snapshots]
    .sort(
      (one, other) =>
        Number(other.isDraft ?? false) - Number(one.isDraft ?? false) || compareTexts(other.createdAt, one.createdAt),
    )
    .slice(0, shownCount)
