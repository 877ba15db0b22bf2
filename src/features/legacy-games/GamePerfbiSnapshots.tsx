/*
 * Lists the reports about the open game and offers to create a new one. The game and its side are
 * turned into linked entities, which the wizard then receives as its starting params.
 */
import { extractLegacyGameLinkedEntities, type SnapshotCreateParams } from '#/club/performance/linkedEntities'
import { useOpenSnapshotWizard } from '#/club/performance/useOpenSnapshotWizard'
import { PerfbiSnapshotsTab } from '#/features/performance/reports/PerfbiSnapshotsTab'
import { DashboardSnapshotEntityType } from '#/model/enums'
import { useLegacyGame } from './LegacyGameContext'

/** What a report about the open game is attached to. */
const useCreateParamsForLegacyGameSnapshot = (): SnapshotCreateParams => {
  const { game, gameSide } = useLegacyGame((store) => ({ game: store.game, gameSide: store.gameSide }))
  // Without a game there is no main linked entity, and that is what withholds the create action
  // below.
  return game ? extractLegacyGameLinkedEntities(game, gameSide) : {}
}

/** The tab of a game with the reports about it. */
export const GamePerfbiSnapshots = () => {
  const gameId = useLegacyGame((store) => store.gameId)
  const createParams = useCreateParamsForLegacyGameSnapshot()
  // May be absent, so it is checked before the press handler is built.
  const openWizard = useOpenSnapshotWizard()
  return (
    <PerfbiSnapshotsTab
      entity={{ id: gameId, type: DashboardSnapshotEntityType.Game }}
      onPressCreateSnapshot={createParams.mainLinkedEntity && openWizard && (() => openWizard(createParams))}
    />
  )
}
