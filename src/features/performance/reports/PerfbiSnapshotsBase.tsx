/*
 * Supplies the list of reports with its navigation: opening a report, editing its sharing and
 * following a linked entity.
 */
import { openSnapshot } from '#/club/performance/openSnapshot'
import type { SnapshotEntity } from '#/club/performance/PerfbiSnapshotContext'
import { openSharingEditor } from '#/club/sharing/openSharingEditor'
import { PerfDashboardMode } from '#/model/enums'
import type { ManageSharing } from './PerfbiSnapshotMenu'
import { PerfbiSnapshots } from './PerfbiSnapshots'
import { useOpenLinkedEntity } from './useOpenLinkedEntity'

const openSharing: ManageSharing = (entityId, mode) => {
  // Any mode other than Scouting, including a missing one, leads to the "snapshot-hpt" editor. The
  // flag is passed on as well as the editor's name.
  const isScouting = mode === PerfDashboardMode.Scouting
  openSharingEditor(isScouting ? 'snapshot-scouting' : 'snapshot-hpt', entityId, isScouting)
}

type Props = { entity?: SnapshotEntity | null; onPressCreateSnapshot?: (() => void) | null }

/** The reports about something, or all of them, with what they lead to. */
export const PerfbiSnapshotsBase = (props: Props) => (
  <PerfbiSnapshots
    {...props}
    onNavigateToSnapshot={openSnapshot}
    onNavigateToManageSharing={openSharing}
    onPressEntityLinked={useOpenLinkedEntity()}
  />
)
