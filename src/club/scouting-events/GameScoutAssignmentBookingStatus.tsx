/*
 * Gives the shared status picker the choices and colours of bookings. One component serves several
 * kinds of booking, told apart by the icon and label they pass.
 */
import { translate } from '#/i18n/toolkit'
import { AssignmentStatusPicker, type StatusPickerProps } from './AssignmentStatusPicker'
import { getAssignmentBookingStatusColor, getAssignmentBookingStatusOptions } from './assignmentStatuses'

type Props = StatusPickerProps & {
  /** Of what is booked. */
  iconName?: string
  label?: string
}

/**
 * The default label applies only when none is given, and the choices include the one that clears
 * the status.
 */
export const GameScoutAssignmentBookingStatus = ({
  iconName,
  label = translate('game.assignments.booking_status.label'),
  ...props
}: Props) => (
  <AssignmentStatusPicker
    {...props}
    title={label}
    options={getAssignmentBookingStatusOptions(false, iconName)}
    iconName={iconName}
    color={getAssignmentBookingStatusColor(props.status)}
  />
)
