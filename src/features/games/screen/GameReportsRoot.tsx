import { findDashoardEntityTypeFromGameCtx } from '#/club/performance/gameSnapshots'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { useGameV2 } from '../GameV2Context'

/** The tab of a game with the reports about it. */
export const GameReportsRoot = () => {
  const game = useGameV2((store) => store.game)
  const type = findDashoardEntityTypeFromGameCtx(game?.context)
  if (!game || !type) return null
  const { id, title } = game.event
  return <PerfbiSnapshotsTab entity={{ id, type, label: title ?? undefined }} />
}
