/*
 * Connects the snapshots view to its data. A local store runs the load and tracks whether it is
 * busy or has failed, while the snapshots themselves are read from the shared snapshot store,
 * under the key that the load passes along. The view is thus fed from two sides, with flags from
 * one and content from the other.
 */
import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import type { OpenSnapshot } from '#/club/performance/PerfbiSnapshotItem'
import { isSnapshotPlayer } from '#/club/performance/snapshotStore'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import { SnapshotWidgetsView } from './SnapshotWidgetsView'
import { configSnapWidget, SNAPSHOTS_WIDGET_KEY } from './snapshotsWidgetStore'

export type SnapshotsWidgetProps = { onPressSnapshot: OpenSnapshot; onPressViewMore: () => void }

/** The newest reports that the user may see. */
export const SnapshotsWidget = (props: SnapshotsWidgetProps) => {
  const session = useSdk()
  const { reloadSnapshotsView } = useNavigatorContext()
  const { statuses, onLazyGetAccountGenericStatuses } = useAccountGenericStatuses((store) => ({
    statuses: store.accountGenericStatuses?.statuses,
    onLazyGetAccountGenericStatuses: store.onLazyGetAccountGenericStatuses,
  }))
  // The entry can be missing, for instance before a first load, so the render below falls back to
  // an empty list and an empty map.
  const { entry, onGetPerfbiSnapshots } = usePerfbiSnapshots((store) => ({
    entry: store.snapshotsMap[SNAPSHOTS_WIDGET_KEY],
    onGetPerfbiSnapshots: store.onGetPerfbiSnapshots,
  }))
  // These values reach configSnapWidget as p. A new reloadSnapshotsView sets off another load
  // there, and the two functions are the calls it makes.
  const { actions, loadingMap, errorMap } = useLocalStore(configSnapWidget, {
    reloadSnapshotsView,
    onLazyGetAccountGenericStatuses,
    onGetPerfbiSnapshots,
  })
  return (
    <SnapshotWidgetsView
      {...props}
      snapshots={entry?.snapshots ?? []}
      dashboardsMap={entry?.dashboardMap ?? {}}
      ctxStatusMap={statuses ?? {}}
      isPlayer={isSnapshotPlayer(session)}
      connectedUserId={session.connectedUserId}
      loading={Boolean(loadingMap.onGetLastPerfbiSnapshots)}
      haveError={Boolean(errorMap.onGetLastPerfbiSnapshots)}
      onGetLastPerfbiSnapshots={actions.onGetLastPerfbiSnapshots}
    />
  )
}
