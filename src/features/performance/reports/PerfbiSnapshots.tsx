/*
 * Connects the list of reports to the shared snapshot context, the account's statuses and a local
 * store. The key built from the entity selects one entry of the shared map; the same key goes to
 * the local store along with the requests. What comes out of both is passed to the view, which
 * does the drawing. The entry is removed when the key changes or the component unmounts.
 */
import { useEffect } from 'react'
import { useAccountGenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import { type SnapshotEntity, type SnapshotLink, usePerfbiSnapshots } from '#/club/performance/PerfbiSnapshotContext'
import type { OpenSnapshot } from '#/club/performance/PerfbiSnapshotItem'
import { isSnapshotPlayer } from '#/club/performance/snapshotStore'
import { useNavigatorContext } from '#/navigation/NavigatorContext'
import { useSdk } from '#/session/SdkContext'
import { useLocalStore } from '#/store/useLocalStore'
import type { ManageSharing } from './PerfbiSnapshotMenu'
import { PerfbiSnapshotsView } from './PerfbiSnapshotsView'
import { configPerfbiSnapshots } from './snapshotsStore'

export type PerfbiSnapshotsLinks = {
  /** What the reports are about; all reports without it. */
  entity?: SnapshotEntity | null
  /** Absent where the user can't create any. */
  onPressCreateSnapshot?: (() => void) | null
  onNavigateToSnapshot: OpenSnapshot
  onNavigateToManageSharing: ManageSharing
  onPressEntityLinked: (link: SnapshotLink) => void
}

/** The reports that the user may see, page by page. */
export const PerfbiSnapshots = (props: PerfbiSnapshotsLinks) => {
  const { entity } = props
  const session = useSdk()
  // Computed from the session and passed to both the store and the view.
  const isPlayer = isSnapshotPlayer(session)
  // Type and id together keep entities of different types apart when their ids are equal; without
  // an entity the key is "all".
  const keyId = entity ? `${entity.type}-${entity.id}` : 'all'
  const { reloadSnapshotsView } = useNavigatorContext()
  const { statuses, onLazyGetAccountGenericStatuses } = useAccountGenericStatuses((store) => ({
    statuses: store.accountGenericStatuses?.statuses,
    onLazyGetAccountGenericStatuses: store.onLazyGetAccountGenericStatuses,
  }))
  // The three named values are used here; the remaining functions are gathered in requests and
  // handed to the local store.
  const { entry, dashboardFilters, onRemoveSnapshotMapItem, ...requests } = usePerfbiSnapshots((store) => ({
    entry: store.snapshotsMap[keyId],
    dashboardFilters: store.dashboardFilters,
    onRemoveSnapshotMapItem: store.onRemoveSnapshotMapItem,
    onGetPerfbiSnapshots: store.onGetPerfbiSnapshots,
    onGetPerfbiDashboardForFilters: store.onGetPerfbiDashboardForFilters,
    onMarkSnapshotAsUnread: store.onMarkSnapshotAsUnread,
    onDeleteSnapshot: store.onDeleteSnapshot,
  }))
  // The current entry is passed in as a prop, so the local store works from the shared list under
  // the same key.
  const { state, actions, loadingMap, errorMap } = useLocalStore(configPerfbiSnapshots, {
    keyId,
    entry,
    entity,
    isPlayer,
    reloadSnapshotsView,
    onLazyGetAccountGenericStatuses,
    ...requests,
  })
  // The effect does nothing but return its cleanup, which removes the entry under the key it was
  // created with. The void keeps the cleanup from returning a value. A changing
  // onRemoveSnapshotMapItem would also trigger the removal.
  useEffect(() => () => void onRemoveSnapshotMapItem(keyId), [keyId, onRemoveSnapshotMapItem])

  return (
    <PerfbiSnapshotsView
      {...props}
      {...state}
      {...actions}
      entry={entry}
      dashboardFilters={dashboardFilters}
      loadingMap={loadingMap}
      errorMap={errorMap}
      isPlayer={isPlayer}
      statusMap={statuses ?? {}}
      connectedUserId={session.connectedUserId}
    />
  )
}
