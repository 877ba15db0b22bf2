import { openSnapshot } from '#/club/performance/openSnapshot'
import type { SnapshotEntity } from '#/club/performance/PerfbiSnapshotContext'
import { PerfDashboardMode, type SharingRole } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { ManageSharing } from './PerfbiSnapshotMenu'
import { PerfbiSnapshots } from './PerfbiSnapshots'
import { useOpenLinkedEntity } from './useOpenLinkedEntity'

const toRoles = (shares: { id: string; role: SharingRole }[] | undefined) =>
  Object.fromEntries((shares ?? []).map(({ id, role }) => [id, role]))

const openSharing: ManageSharing = (entityId, mode, sharing) => {
  const isScouting = mode === PerfDashboardMode.Scouting
  Navigation.onNavigate('SharingEditor', {
    entityId,
    entityType: isScouting ? 'snapshot-scouting' : 'snapshot-hpt',
    preSelectedUserIds: toRoles(sharing?.users?.map(({ user, role }) => ({ id: user.id, role }))),
    preSelectedGroupIds: toRoles(sharing?.groups?.map(({ group, role }) => ({ id: group.id, role }))),
    hidePlayerSection: isScouting,
  })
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
