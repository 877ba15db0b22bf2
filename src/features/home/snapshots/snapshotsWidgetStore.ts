/*
 * Configures the local store that loads the widget's snapshots on mount, and again when
 * reloadSnapshotsView changes to a set value. It keeps no snapshots in its own state. The widget
 * reads them from the shared store and takes only progress and failure from here.
 */
import type { GenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import type { PerfbiSnapshotValue } from '#/club/performance/PerfbiSnapshotContext'
import { initialSnapshotFilters } from '#/club/performance/snapshotFilters'
import { noOp } from '#/session/PreferenceManager'
import type { StoreConfig } from '#/store/useLocalStore'

/**
 * Serves to request the entry and to read it back, so both places must use this constant.
 */
export const SNAPSHOTS_WIDGET_KEY = 'snapshots_widget'
/**
 * Goes out with the request and is also the length at which the view adds its closing card.
 */
export const SHOWN_SNAPSHOTS = 10

type Props = Pick<PerfbiSnapshotValue, 'onGetPerfbiSnapshots'> & {
  /** Changes when reports have come about elsewhere. */
  reloadSnapshotsView: string | null | undefined
  onLazyGetAccountGenericStatuses: (force?: boolean) => Promise<GenericStatuses | undefined>
}

export const configSnapWidget: StoreConfig<object, Props, { onGetLastPerfbiSnapshots: () => void }> = {
  name: 'SnapshotsWidget',
  getInitialState: () => ({}),
  initialActionsMarkedLoading: ['onGetLastPerfbiSnapshots'],
  onMountDeferred: ({ p, a }) => {
    a.onGetLastPerfbiSnapshots()
    // Passes true to force the call. A failure is ignored, since the snapshots can be drawn
    // without these statuses.
    p.onLazyGetAccountGenericStatuses(true).catch(noOp)
  },
  onPropsChange: {
    getDeps: ({ reloadSnapshotsView }) => [reloadSnapshotsView],
    // Null or undefined starts nothing, so clearing the value causes no load.
    sideEffects: ({ p, a }) => p.reloadSnapshotsView && a.onGetLastPerfbiSnapshots(),
  },
  actions: {
    onGetLastPerfbiSnapshots: {
      isErrorManaged: true,
      getPromise: ({ p }) =>
        p.onGetPerfbiSnapshots(SNAPSHOTS_WIDGET_KEY, 0, initialSnapshotFilters, null, SHOWN_SNAPSHOTS),
    },
  },
}
