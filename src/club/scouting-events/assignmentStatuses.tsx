/*
 * Holds the colours, icons and lists of choices for the task, validation and booking statuses of a
 * scouting assignment. The lookups accept a missing or unknown status and fall back to a neutral
 * look. The option builders use the same lookups, so a choice in the list has the colour that the
 * picker shows once it is chosen.
 */
import type { SelectOption } from '#/forms/SelectOption'
import { translate } from '#/i18n/toolkit'
import { BookingStatus, TaskStatus, ValidationStatus } from '#/model/enums'
import { Icon } from '#/ui/components/Icon'
import { kvColor } from '#/ui/theme/kvColor'

/** Stands for "no status" in a list of choices; it is never sent. */
export const NO_DEFINED_VALUE = 'NOT_DEFINED'

type Status = string | null | undefined
type StatusOption = SelectOption<string>

/**
 * These maps are typed as full records, so a status added to an enum doesn't compile until it has
 * an entry here.
 */
const taskColors: Record<TaskStatus, string> = {
  [TaskStatus.Done]: kvColor.green.main,
  [TaskStatus.Canceled]: kvColor.red.main,
  [TaskStatus.InProgress]: kvColor.orange.main,
  [TaskStatus.Todo]: kvColor.blue.main,
}
const taskIcons: Record<TaskStatus, string> = {
  [TaskStatus.Done]: 'checkbox-marked-circle-outline',
  [TaskStatus.Canceled]: 'cancel',
  [TaskStatus.InProgress]: 'circle-slice-5',
  [TaskStatus.Todo]: 'circle-outline',
}
const validationColors: Record<ValidationStatus, string> = {
  [ValidationStatus.Approved]: kvColor.green.main,
  [ValidationStatus.Declined]: kvColor.red.main,
  [ValidationStatus.Pending]: kvColor.orange.main,
}
const bookingColors: Record<BookingStatus, string> = {
  [BookingStatus.Booked]: kvColor.green.main,
  [BookingStatus.Refused]: kvColor.red.main,
  [BookingStatus.Required]: kvColor.orange.main,
  [BookingStatus.OwnArrangement]: kvColor.blue.main,
}

export const VALIDATION_ICON = 'calendar'

export const getAssignmentTaskStatusIcon = (status: Status) => taskIcons[status as TaskStatus] ?? 'circle-outline'
export const getAssignmentTaskStatusColor = (status: Status) => taskColors[status as TaskStatus] ?? kvColor.disabled
export const getAssignmentValidationStatusColor = (status: Status) =>
  validationColors[status as ValidationStatus] ?? kvColor.disabled
/**
 * The casts here only satisfy the index type. A null or unknown status finds no entry and gets the
 * disabled colour.
 */
export const getAssignmentBookingStatusColor = (status: Status) =>
  bookingColors[status as BookingStatus] ?? kvColor.disabled

/**
 * Options are created on each call, so their texts are translated then and not once when the
 * module loads.
 */
const createOption = (value: string, textKey: string, iconName: string, color: string): StatusOption => ({
  value,
  label: translate(textKey),
  icon: <Icon name={iconName} color={color} />,
})

/** The texts are filed with hyphens. */
const getTextKey = (family: string, status: string) => `game.assignments.${family}.${status.replace('_', '-')}`

/**
 * The order in these lists is the order of the choices. Unlike the colour maps they are not
 * checked for completeness, so a new status must be added here by hand to be offered.
 */
const taskStatuses = [TaskStatus.Todo, TaskStatus.InProgress, TaskStatus.Done, TaskStatus.Canceled]
const validationStatuses = [ValidationStatus.Pending, ValidationStatus.Approved, ValidationStatus.Declined]
const bookingStatuses = [
  BookingStatus.OwnArrangement,
  BookingStatus.Booked,
  BookingStatus.Refused,
  BookingStatus.Required,
]

/**
 * The clearing choice comes first and can't be left out, unlike in the two builders below.
 */
export const getAssignmentTaskStatusOptions = (): StatusOption[] => [
  createOption(NO_DEFINED_VALUE, 'not_defined', getAssignmentTaskStatusIcon(null), kvColor.disabled),
  ...taskStatuses.map((status) =>
    createOption(
      status,
      getTextKey('task_status', status),
      getAssignmentTaskStatusIcon(status),
      getAssignmentTaskStatusColor(status),
    ),
  ),
]

/** A required status has no choice that clears it. */
export const getAssignmentValidationStatusOptions = (required = false): StatusOption[] => [
  ...(required ? [] : [createOption(NO_DEFINED_VALUE, 'not_defined', VALIDATION_ICON, kvColor.disabled)]),
  ...validationStatuses.map((status) =>
    createOption(
      status,
      getTextKey('validation_status', status),
      VALIDATION_ICON,
      getAssignmentValidationStatusColor(status),
    ),
  ),
]

/**
 * A given icon replaces the default of every choice, so with 'bed' all of them show a bed and
 * differ by colour and text. Without one, the clearing choice shows 'close' and the others
 * 'circle'. Here the clearing choice reads as not required, where the other two families say not
 * defined.
 */
export const getAssignmentBookingStatusOptions = (required = false, iconName?: string): StatusOption[] => [
  ...(required ? [] : [createOption(NO_DEFINED_VALUE, 'no_required', iconName ?? 'close', kvColor.disabled)]),
  ...bookingStatuses.map((status) =>
    createOption(
      status,
      getTextKey('booking_status', status),
      iconName ?? 'circle',
      getAssignmentBookingStatusColor(status),
    ),
  ),
]
