import type { GameV2 } from '#/club/games/gameRecords'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { useSdk } from '#/session/SdkContext'
import { extractScoutingEventLinkedEntities } from './linkedEntities'
import { openSnapshot } from './openSnapshot'
import { PerfbiGenerateSnapshotButton } from './PerfbiGenerateSnapshotButton'
import type { PerfbiSnapshot } from './PerfbiSnapshotContext'
import { chooseEventSnapshot } from './snapshotLinks'
import { useOpenSnapshotWizard } from './useOpenSnapshotWizard'

type Props = {
  scoutEvent: ScoutEvent
  /** The game from which the event was opened. */
  game?: GameV2 | null
  /** Those that were made of the event. */
  snapshots: PerfbiSnapshot[] | undefined
  isLoading?: boolean
  /** Before another screen opens. */
  onLeave?: () => void
}

/** The report of a scouting event's answers, or the way to one. */
export const PerfbiEventQuestionnaireSnapshotButton = ({ scoutEvent, game, isLoading, onLeave, ...props }: Props) => {
  const { allTeamsMap } = useSdk()
  const openWizard = useOpenSnapshotWizard()
  const snapshot = chooseEventSnapshot(props.snapshots)
  return (
    <PerfbiGenerateSnapshotButton
      shouldSee
      snapshotId={snapshot?.id}
      isAuto={Boolean(snapshot?.reportFlowId)}
      isDraft={snapshot?.isDraft}
      isLoading={isLoading}
      onNavigateToGenerateSnapshot={() => {
        onLeave?.()
        openWizard?.(extractScoutingEventLinkedEntities(scoutEvent, allTeamsMap, game))
      }}
      onNavigateToSnapshot={(id, shouldFinalize) => {
        onLeave?.()
        openSnapshot(id, snapshot?.title, shouldFinalize)
      }}
    />
  )
}
