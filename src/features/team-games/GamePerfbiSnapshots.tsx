import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { useLegacyGame } from './LegacyGameContext'

/** The tab of a game with the reports about it. */
export const GamePerfbiSnapshots = () => (
  <PerfbiSnapshotsTab entity={{ id: useLegacyGame((store) => store.gameId), type: DashboardSnapshotEntityType.Game }} />
)
