import { findDashoardEntityTypeFromGameCtx } from '#/club/performance/gameSnapshots'
import { extractGameV2LinkedEntities } from '#/club/performance/linkedEntities'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { GameContext } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useGameV2 } from '../GameV2Context'

/** The tab of a game with the reports about it. Only the account's own games get new ones here. */
export const GameReportsRoot = () => {
  const { allTeamsMap } = useSdk()
  const game = useGameV2((store) => store.game)
  const openWizard = useOpenSnapshotWizard()
  const type = findDashoardEntityTypeFromGameCtx(game?.context)
  if (!game || !type) return null
  const { id, title } = game.event
  const canCreate = openWizard && game.context === GameContext.Performance
  return (
    <PerfbiSnapshotsTab
      entity={{ id, type, label: title ?? undefined }}
      onPressCreateSnapshot={canCreate ? () => openWizard(extractGameV2LinkedEntities(game, allTeamsMap)) : undefined}
    />
  )
}
