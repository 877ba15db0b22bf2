/*
 * Translates between a choice of staff and the user ids behind it, in both directions. One
 * function expands a choice into ids, the other looks at stored or preselected ids and finds the
 * choice that describes them. Both are pure and take the available staff and the connected user as
 * arguments.
 */
import { StaffSelection, type TrainingSession } from '#/club/training/trainingRecords'

type Id = string | null | undefined

export const TRAINING_DEFAULT_STAFF_SELECTION = StaffSelection.NotSpecified

/** The user ids that a choice of staff stands for. */
export const computeDefaultEventStaff = (
  selection: StaffSelection | null | undefined,
  availableStaffIds: string[],
  connectedUserId: Id,
  preselectedStaffIds?: string[] | null,
): string[] => {
  // Ids of staff who are no longer available are dropped for Specific: with a and b available, a
  // preselection of b and c gives just b.
  switch (selection) {
    case StaffSelection.All:
      return availableStaffIds
    case StaffSelection.Myself:
      return connectedUserId ? [connectedUserId] : []
    case StaffSelection.Specific:
      return (preselectedStaffIds ?? []).filter((id) => availableStaffIds.includes(id))
    default:
      return []
  }
}

/** The choice that gives a stored event's staff, or those preselected for a new event. */
export const computeDefaultEventStaffSelection = (
  connectedUserId: Id,
  availableStaffIds: string[],
  event?: Pick<TrainingSession, 'staff'> | null,
  preselectedStaffIds?: string[] | null,
): StaffSelection => {
  const chosenIds = (event ? event.staff?.map(({ id }) => id) : preselectedStaffIds) ?? []
  if (chosenIds.length === 0) return StaffSelection.NotSpecified
  // Tested before the comparison with the available staff, so where the user is the one available
  // member, choosing him gives Myself and not All.
  if (chosenIds.length === 1 && chosenIds[0] === connectedUserId) return StaffSelection.Myself
  return availableStaffIds.every((id) => chosenIds.includes(id)) ? StaffSelection.All : StaffSelection.Specific
}
