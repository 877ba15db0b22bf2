import { translate } from '#/i18n/toolkit'
import { AssignmentStatusPicker, type StatusPickerProps } from './AssignmentStatusPicker'
import {
  getAssignmentTaskStatusColor,
  getAssignmentTaskStatusIcon,
  getAssignmentTaskStatusOptions,
} from './assignmentStatuses'

/** How far the scout is. */
export const GameScoutAssignmentTaskStatus = (props: StatusPickerProps) => (
  <AssignmentStatusPicker
    {...props}
    title={translate('game.assignments.task_status.label')}
    options={getAssignmentTaskStatusOptions()}
    iconName={getAssignmentTaskStatusIcon(props.status)}
    color={getAssignmentTaskStatusColor(props.status)}
    chipVariant="contained"
  />
)
