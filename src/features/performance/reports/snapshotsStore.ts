/*
 * Configures the store behind the list of reports. The reports themselves live in the context and
 * come in as entry; the store keeps only the filters, the open panels and the page asked for last.
 * Mounting loads the statuses, the first page and the dashboards for the filters, and a new key,
 * new filters or a deletion start the list again at page 0.
 */
import type { GenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import type {
  PerfbiSnapshotFilterValues,
  PerfbiSnapshotValue,
  SnapshotEntity,
  SnapshotMapEntry,
} from '#/club/performance/PerfbiSnapshotContext'
import { initialSnapshotFilters } from '#/club/performance/snapshotFilters'
import { translate } from '#/i18n/toolkit'
import type { StoreConfig } from '#/store/useLocalStore'

export type PerfbiSnapshotsState = {
  filters: PerfbiSnapshotFilterValues
  /** The report whose sheet is open. */
  slideSharingLinks: string | null
  /**
   * An id like the one above, so that the report is always read from the current entry.
   */
  slideMenu: string | null
  showFilters: boolean
  /** The page that was asked for last. */
  requestedPage: number
}

export type PerfbiSnapshotsProps = Pick<
  PerfbiSnapshotValue,
  'onGetPerfbiSnapshots' | 'onGetPerfbiDashboardForFilters' | 'onMarkSnapshotAsUnread' | 'onDeleteSnapshot'
> & {
  /** Under which the context keeps the list. */
  keyId: string
  entry: SnapshotMapEntry | undefined
  entity?: SnapshotEntity | null
  isPlayer: boolean
  reloadSnapshotsView: string | null | undefined
  onLazyGetAccountGenericStatuses: (force?: boolean) => Promise<GenericStatuses | undefined>
}

export type PerfbiSnapshotsActions = {
  onInit: () => void
  onRefresh: () => void
  onGetSnapshots: (page?: number) => void
  onRetry: () => void
  onGetStatuses: (force: boolean) => void
  onGetDashboardForFilters: () => void
  /** Both reject on failure. */
  onMarkAsUnread: (snapshotId: string) => void
  onDeleteSnapshot: (snapshotId: string) => void
  onFiltersChange: (filters: PerfbiSnapshotFilterValues) => void
  onShowSlideSharingLinks: (snapshotId: string) => void
  onShowSlideMenu: (snapshotId: string) => void
  onShowFilters: () => void
  onCloseSlides: () => void
}

type Config = StoreConfig<PerfbiSnapshotsState, PerfbiSnapshotsProps, PerfbiSnapshotsActions>

/**
 * Shared by onInit and onRefresh, which keep separate loading flags: the first shows placeholders,
 * the second the pull-to-refresh spinner.
 */
const loadAll: Config['actions']['onInit'] = {
  isErrorManaged: true,
  getPromise: ({ a }) => Promise.all([a.onGetStatuses(true), a.onGetSnapshots()]),
}

export const configPerfbiSnapshots: Config = {
  name: 'PerfbiSnapshots',
  getInitialState: () => ({
    filters: initialSnapshotFilters,
    slideSharingLinks: null,
    slideMenu: null,
    showFilters: false,
    requestedPage: 0,
  }),
  initialActionsMarkedLoading: ['onInit'],
  onMountDeferred: ({ a }) => {
    a.onInit()
    a.onGetDashboardForFilters()
  },
  onPropsChange: [
    {
      // Reduced to a boolean so that a further page, which changes entry but not its presence,
      // sets off no reload.
      getDeps: ({ keyId, entry }) => [keyId, Boolean(entry)],
      sideEffects: ({ p, a, indices }) => {
        // Index 0 is keyId. A new key needs a full load, even if entry vanished in the same
        // change.
        if (indices.includes(0)) a.onInit()
        // Another list of the same reports was closed, and took them along.
        else if (!p.entry) a.onGetSnapshots()
      },
    },
    {
      getDeps: ({ reloadSnapshotsView }) => [reloadSnapshotsView],
      // An empty value means that no reload is wanted.
      sideEffects: ({ p, a }) => p.reloadSnapshotsView && a.onGetSnapshots(),
    },
  ],
  actions: {
    onInit: loadAll,
    onRefresh: loadAll,
    onGetSnapshots: {
      isErrorManaged: true,
      // Stored before the request starts, because getPromise reads the page from the state and
      // onRetry needs it after a failure.
      preEffects: ({ args: [page = 0] }) => ({ requestedPage: page }),
      getPromise: ({ s, p }) => p.onGetPerfbiSnapshots(p.keyId, s.requestedPage, s.filters, p.entity),
    },
    // With page 0 on show and page 1 failed, only page 1 is asked for again; with no reports at
    // all, the statuses are loaded anew too.
    onRetry: ({ s, p: { entry }, a }) => {
      if (entry?.snapshots.length) a.onGetSnapshots(s.requestedPage)
      else a.onInit()
      return null
    },
    onGetStatuses: {
      isErrorManaged: true,
      // A player gets no statuses, so nothing is requested for him.
      getPromise: ({ p, args: [force] }) => (p.isPlayer ? null : p.onLazyGetAccountGenericStatuses(force)),
    },
    onGetDashboardForFilters: { isErrorManaged: true, getPromise: ({ p }) => p.onGetPerfbiDashboardForFilters() },
    onMarkAsUnread: {
      rejectPromiseOnError: true,
      getPromise: ({ p, args: [id] }) => p.onMarkSnapshotAsUnread(id),
      getErrorMessage: () => translate('perfbi.snapshots.error_mark_unread'),
    },
    onDeleteSnapshot: {
      rejectPromiseOnError: true,
      getPromise: ({ p, args: [id] }) => p.onDeleteSnapshot(id),
      sideEffects: ({ a }) => a.onGetSnapshots(),
      getErrorMessage: () => translate('perfbi.snapshots.error_delete'),
    },
    onFiltersChange: {
      // The filters must be in the state before onGetSnapshots runs, as it takes them from there.
      effects: ({ args: [filters] }) => ({ filters }),
      sideEffects: ({ a }) => a.onGetSnapshots(),
    },
    onShowSlideSharingLinks: ({ args: [slideSharingLinks] }) => ({ slideSharingLinks }),
    onShowSlideMenu: ({ args: [slideMenu] }) => ({ slideMenu }),
    onShowFilters: () => ({ showFilters: true }),
    // Clears all three, so every panel can share this one handler.
    onCloseSlides: () => ({ slideSharingLinks: null, slideMenu: null, showFilters: false }),
  },
}
