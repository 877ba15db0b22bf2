/*
 * Picks the dense or the detailed card for one assignment and puts a question before its deletion.
 * Both cards take the props declared here, so a caller changes the layout with isDense alone. The
 * other callbacks go through unchanged.
 */
import type { AssignmentStatusKey } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { translate } from '#/i18n/toolkit'
import { askToDelete } from '#/ui/components/askToDelete'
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

/**
 * Hands onDelete to the dialog instead of calling it, so the press on the button doesn't delete by
 * itself.
 */
const confirmDeletion = (onDelete: () => void) =>
  askToDelete({
    title: translate('game.assignments.delete_assignment'),
    message: translate('game.assignments.delete_assignment_confirmation'),
    answer: translate('delete'),
    onDelete,
  })

/** One scout's assignment to a game. */
export const GameScoutAssignmentCard = ({ isDense, ...props }: AssignmentCardProps & { isDense?: boolean }) => {
  const Card = isDense ? GameScoutAssignmentCardDense : GameScoutAssignmentCardDetailed
  // onDelete has to come after the spread to replace the one in props. The other way round, the
  // card would get the caller's own callback and skip the question.
  return <Card {...props} onDelete={() => confirmDeletion(props.onDelete)} />
}
