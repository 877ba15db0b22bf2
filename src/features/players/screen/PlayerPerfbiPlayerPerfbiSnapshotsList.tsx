import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { usePlayer } from './PlayerContext'

/** The tab of a player with the reports about him. */
export const PlayerPerfbiPlayerPerfbiSnapshotsList = () => {
  const userId = usePlayer(({ player }) => player?.userId)
  return userId ? <PerfbiSnapshotsTab entity={{ id: userId, type: DashboardSnapshotEntityType.Player }} /> : null
}
