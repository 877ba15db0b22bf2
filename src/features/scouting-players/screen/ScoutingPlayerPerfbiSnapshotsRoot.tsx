/*
 * Shows the dashboard snapshots of the open player, identified by the user id that the page was
 * opened with.
 */
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { useScoutingPlayer } from './ScoutingPlayerContext'

export const ScoutingPlayerPerfbiSnapshotsRoot = () => (
  <PerfbiSnapshotsTab
    entity={{ id: useScoutingPlayer((player) => player.userId), type: DashboardSnapshotEntityType.ScoutingPlayer }}
  />
)
