/*
 * Shows the reports linked to the current game, with a button to create one where that is
 * possible. The game's context decides the entity type, and a context without a type leaves the
 * tab empty.
 */
import { findDashoardEntityTypeFromGameCtx } from '#/club/performance/gameSnapshots'
import { extractGameV2LinkedEntities } from '#/club/performance/linkedEntities'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { GameContext } from '#/model/enums'
import { useSdk } from '#/session/SdkContext'
import { useGameV2 } from '../GameV2Context'

const useCreateParamsForGameSnapshot = () => {
  const { allTeamsMap } = useSdk()
  const game = useGameV2((store) => store.game)
  // The empty object covers a missing game, as this hook runs before the component can return
  // early.
  return game ? extractGameV2LinkedEntities(game, allTeamsMap) : {}
}

/** The tab of a game with the reports about it. Only the account's own games get new ones here. */
export const GameReportsRoot = () => {
  const game = useGameV2((store) => store.game)
  const createParams = useCreateParamsForGameSnapshot()
  const openWizard = useOpenSnapshotWizard()
  const type = findDashoardEntityTypeFromGameCtx(game?.context)
  if (!game || !type) return null
  const { id, title } = game.event
  // The wizard itself may be unavailable. In both cases the tab gets no handler, rather than one
  // that does nothing.
  const canCreate = openWizard && game.context === GameContext.Performance
  return (
    <PerfbiSnapshotsTab
      entity={{ id, type, label: title ?? undefined }}
      onPressCreateSnapshot={canCreate ? () => openWizard(createParams) : undefined}
    />
  )
}
