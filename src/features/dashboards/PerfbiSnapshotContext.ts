import type { DashboardSnapshotEntityType } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** A saved report of a dashboard. */
export type PerfbiSnapshot = {
  id: string
  title?: string | null
  dashboardId?: string | null
  createdAt: string
  read?: boolean
  isDraft?: boolean
  statusId?: string | null
  mode?: string | null
  sharing?: { owner?: { id: string } | null; connectedUserRole?: string | null } | null
  links?: object[] | null
  [field: string]: unknown
}
export type SnapshotEntity = { id: string; type: DashboardSnapshotEntityType }

/** One list of snapshots, loaded page by page. */
export type SnapshotMapEntry = {
  entity?: SnapshotEntity | null
  snapshots: PerfbiSnapshot[]
  dashboardMap: Record<string, { dashboardId: string; label?: string; type?: string; mode?: string } | undefined>
  page: number
  pageSize: number
  totalSnapshots: number
  totalPage: number
  lastGetDate: string
}

export type PerfbiSnapshotFilterValues = {
  startDate: string | null
  endDate: string | null
  selectedStatuses: string[]
  readStatus: string
  visibility: string
  selectedOwnerIds: string[]
  dashboardTemplateId: string | null
  dashboardContexts: string[]
  dashboardType: string | null
  mode: string | null
  flowMode: string | null
  isDraft: boolean | 'finished' | null
}

export type PerfbiSnapshotState = {
  /** By a key that the reader of the list chooses. */
  snapshotsMap: Record<string, SnapshotMapEntry | undefined>
  /** The report that the back end made of an entity's answers, as it was last looked up. */
  automaticSnapshot: { entity: SnapshotEntity; snapshot: PerfbiSnapshot } | null
}

export type PerfbiSnapshotActions = {
  /** Rejects on failure. */
  onGetPerfbiSnapshots: (
    key: string,
    page: number,
    filters: PerfbiSnapshotFilterValues,
    entity?: SnapshotEntity | null,
    pageSize?: number,
  ) => void
  /** Waits the milliseconds before it asks; answers from what it holds unless forced. Rejects on failure. */
  onLazyGetAutomaticSnapshot: (
    entity: SnapshotEntity,
    parentEntity: SnapshotEntity | null,
    force: boolean,
    wait: number,
    isDraftAnnounced: boolean,
  ) => PerfbiSnapshot | null | undefined
  onRemoveSnapshotMapItem: (key: string) => void
  /** Drops every list whose key contains the text. */
  onRemoveSnapshotMapItemWithPartialKey: (partialKey: string) => void
}

export type PerfbiSnapshotValue = StoreValue<PerfbiSnapshotState, PerfbiSnapshotActions>

const doNothing = async () => undefined
const noCalls = {
  onGetPerfbiSnapshots: {},
  onLazyGetAutomaticSnapshot: {},
  onRemoveSnapshotMapItem: {},
  onRemoveSnapshotMapItemWithPartialKey: {},
}

/** The lists of snapshots that screens show. It rests until its provider is built. */
export const PerfbiSnapshotContext = createStoreContext<PerfbiSnapshotValue>({
  snapshotsMap: {},
  automaticSnapshot: null,
  onGetPerfbiSnapshots: doNothing,
  onLazyGetAutomaticSnapshot: doNothing,
  onRemoveSnapshotMapItem: doNothing,
  onRemoveSnapshotMapItemWithPartialKey: doNothing,
  loading: false,
  loadingMap: {},
  errorMap: {},
  loadingParallelMap: noCalls,
  errorParallelMap: noCalls,
})

export const usePerfbiSnapshots = <Slice>(select: (snapshots: PerfbiSnapshotValue) => Slice): Slice =>
  useStoreSlice(PerfbiSnapshotContext, select)
