import { extractLegacyGameLinkedEntities } from '#/club/performance/linkedEntities'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { useLegacyGame } from './LegacyGameContext'

/** The tab of a game with the reports about it. */
export const GamePerfbiSnapshots = () => {
  const { gameId, game, gameSide } = useLegacyGame((store) => ({
    gameId: store.gameId,
    game: store.game,
    gameSide: store.gameSide,
  }))
  const openWizard = useOpenSnapshotWizard()
  return (
    <PerfbiSnapshotsTab
      entity={{ id: gameId, type: DashboardSnapshotEntityType.Game }}
      onPressCreateSnapshot={game && openWizard && (() => openWizard(extractLegacyGameLinkedEntities(game, gameSide)))}
    />
  )
}
