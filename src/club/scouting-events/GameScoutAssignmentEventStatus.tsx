import { translate } from '#/i18n/toolkit'
import { AssignmentStatusPicker, type StatusPickerProps } from './AssignmentStatusPicker'
import {
  getAssignmentValidationStatusColor,
  getAssignmentValidationStatusOptions,
  VALIDATION_ICON,
} from './assignmentStatuses'

/** Whether the assignment is approved. */
export const GameScoutAssignmentEventStatus = (props: StatusPickerProps) => (
  <AssignmentStatusPicker
    {...props}
    title={translate('game.assignments.validation_status.label')}
    options={getAssignmentValidationStatusOptions()}
    iconName={VALIDATION_ICON}
    color={getAssignmentValidationStatusColor(props.status)}
  />
)
