import type { AssignmentStatusKey } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { translate } from '#/i18n/toolkit'
import { alert } from '#/platform/alert'
import type { AssignmentNavigation } from './assignmentNavigation'
import { GameScoutAssignmentCardDense } from './GameScoutAssignmentCardDense'
import { GameScoutAssignmentCardDetailed } from './GameScoutAssignmentCardDetailed'

export type AssignmentCardProps = {
  assignment: ScoutEvent
  connectedUserId: string | null
  /** The user may change the assignment. */
  canAdminEvent: boolean
  /** The user may fill the report. */
  isAssigned: boolean
  hideDeleteEdit?: boolean
  /** The report is in the card itself. */
  displayInlineQuestionnaire: boolean
  loadingStatusMap: Partial<Record<AssignmentStatusKey, boolean>>
  loadingDelete: boolean
  snapshotCount?: number
  navigation: AssignmentNavigation
  onStatusChange: (key: AssignmentStatusKey, status: string | null) => void
  onEdit: () => void
  onDelete: () => void
  onPressQuestionnaire: () => void
}

const askToDelete = (onDelete: () => void) =>
  alert(
    translate('game.assignments.delete_assignment'),
    translate('game.assignments.delete_assignment_confirmation'),
    [
      { text: translate('cancel'), style: 'cancel' },
      { text: translate('delete'), style: 'destructive', onPress: onDelete },
    ],
    { cancelable: true },
  )

/** One scout's assignment to a game. */
export const GameScoutAssignmentCard = ({ isDense, ...props }: AssignmentCardProps & { isDense?: boolean }) => {
  const Card = isDense ? GameScoutAssignmentCardDense : GameScoutAssignmentCardDetailed
  return <Card {...props} onDelete={() => askToDelete(props.onDelete)} />
}
