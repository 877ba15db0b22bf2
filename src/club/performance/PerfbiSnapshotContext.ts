import type { SharingInput } from '#/api/services/notes'
import type { EntitySharing } from '#/club/sharing/sharingRecords'
import type { DashboardSnapshotEntityType, ReportFlowMode } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { LightDashboard } from './dashboardRecords'

/** What a report is about: an event, its players, teams ... */
export type SnapshotLink = {
  id: string
  type: DashboardSnapshotEntityType
  label?: string | null
  teamId?: string | null
  date?: string | null
  /** The scouting event to show within its game. */
  linkedEventId?: string | null
}

/** A saved report of a dashboard. */
export type PerfbiSnapshot = {
  id: string
  title?: string | null
  revisionId?: string | null
  dashboardId?: string | null
  createdAt: string
  read?: boolean
  isDraft?: boolean
  statusId?: string | null
  mode?: ReportFlowMode | null
  reportFlowId?: string | null
  sharing?: EntitySharing | null
  links?: SnapshotLink[] | null
}
export type SnapshotEntity = { id: string; type: DashboardSnapshotEntityType; label?: string }

export type SnapshotDashboard = LightDashboard & { dashboardId: string }

/** One list of snapshots, loaded page by page. */
export type SnapshotMapEntry = {
  entity?: SnapshotEntity | null
  snapshots: PerfbiSnapshot[]
  dashboardMap: Record<string, SnapshotDashboard | undefined>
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
  isDraft: 'all' | 'draft' | 'finished' | null
}

export type PerfbiSnapshotState = {
  /** By a key that the reader of the list chooses. */
  snapshotsMap: Record<string, SnapshotMapEntry | undefined>
  /** The report that the back end made of an entity's answers, as it was last looked up. */
  automaticSnapshot: { entity: SnapshotEntity; parentEntity?: SnapshotEntity | null; snapshot: PerfbiSnapshot } | null
  /** Whose automatic report was asked for last. */
  lookedUpEntity: SnapshotEntity | null
  /** The templates that a list can be narrowed to. */
  dashboardFilters: (LightDashboard & { id: string })[]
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
  /** Rejects on failure. */
  onGetPerfbiDashboardForFilters: () => (LightDashboard & { id: string })[]
  /** Rejects on failure. */
  onUpdateSnapshotSharing: (snapshotId: string, payload: SharingInput) => EntitySharing
  /** Rejects on failure. */
  onMarkSnapshotAsUnread: (snapshotId: string) => void
  onLocallyMarkSnapshotAsRead: (snapshotId: string) => void
  /** Tells a failure, and rejects. */
  onChangeSnapshotStatus: (snapshotId: string, statusId: string) => void
  /** Submits a draft. Tells a failure, and rejects. */
  onFinalizeSnapshot: (snapshotId: string) => PerfbiSnapshot | null
  /** Rejects on failure. */
  onDeleteSnapshot: (snapshotId: string) => void
  onCleanSnapshotMap: () => void
  onRemoveSnapshotMapItem: (key: string) => void
  /** Drops every list whose key contains the text. */
  onRemoveSnapshotMapItemWithPartialKey: (partialKey: string) => void
}

export type PerfbiSnapshotValue = StoreValue<PerfbiSnapshotState, PerfbiSnapshotActions> & {
  /** The draft that is being submitted. */
  loadingFinalizeSnapshotId: string | null
}

const doNothing = async () => undefined
const actionNames = [
  'onGetPerfbiSnapshots',
  'onLazyGetAutomaticSnapshot',
  'onGetPerfbiDashboardForFilters',
  'onUpdateSnapshotSharing',
  'onMarkSnapshotAsUnread',
  'onLocallyMarkSnapshotAsRead',
  'onChangeSnapshotStatus',
  'onFinalizeSnapshot',
  'onDeleteSnapshot',
  'onCleanSnapshotMap',
  'onRemoveSnapshotMapItem',
  'onRemoveSnapshotMapItemWithPartialKey',
] as const satisfies (keyof PerfbiSnapshotActions)[]
const forEachAction = <Value>(value: Value) =>
  Object.fromEntries(actionNames.map((name) => [name, value])) as Record<keyof PerfbiSnapshotActions, Value>

/** The lists of snapshots that screens show. Outside its provider it rests, as in tests of single views. */
export const PerfbiSnapshotContext = createStoreContext<PerfbiSnapshotValue>({
  snapshotsMap: {},
  automaticSnapshot: null,
  lookedUpEntity: null,
  dashboardFilters: [],
  loadingFinalizeSnapshotId: null,
  ...forEachAction(doNothing),
  loading: false,
  loadingMap: {},
  errorMap: {},
  loadingParallelMap: forEachAction({}),
  errorParallelMap: forEachAction({}),
})

export const usePerfbiSnapshots = <Slice>(select: (snapshots: PerfbiSnapshotValue) => Slice): Slice =>
  useStoreSlice(PerfbiSnapshotContext, select)
