/*
 * Translates between a stored attendance and the single id that screens work with. A stored
 * attendance has a base status and, if the account defined its own, a customStatusId.
 * getAttendanceId reduces the pair to one id and computeAttendanceForInput restores it by looking
 * the id up in the account's statuses. The filters decide what is offered, and the last two
 * functions derive the group and the fitting minutes from an id.
 */
import type { AccountAttendanceStatus } from '#/club/account/AccountGenericStatusesContext'
import type { StoredAttendance } from '#/club/training/trainingRecords'
import { AttendanceStatus, type GenericEventType } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'

type Id = string | null | undefined
type Statuses = AccountAttendanceStatus[] | null | undefined

/** What screens show and edit of a stored attendance. */
export const getAttendanceId = (attendance: StoredAttendance | null | undefined): string | undefined =>
  attendance?.customStatusId ?? attendance?.status

/**
 * Lenient on both sides: without a wanted event type every status fits, and a status with no or an
 * empty list of types fits every event.
 */
const isForEventType = (status: AccountAttendanceStatus, eventType: GenericEventType | null | undefined) => {
  const eventTypes = status.attendanceStatusInformation?.eventTypes
  return !eventType || !eventTypes?.length || eventTypes.includes(eventType)
}

/**
 * Keeps disabled statuses, unlike filterAttendanceStatus below, so its result is suited to looking
 * up ids that are already stored.
 */
export const filterAttendanceStatusByEventType = (statuses: Statuses, eventType?: GenericEventType | null) =>
  (statuses ?? []).filter((status) => isForEventType(status, eventType))

/** The account's statuses that are offered. One that is out of use stays with whoever has it. */
export const filterAttendanceStatus = (
  statuses: Statuses,
  eventType?: GenericEventType | null,
  group?: AttendanceStatus | null,
  currentId?: Id,
) =>
  filterAttendanceStatusByEventType(statuses, eventType).filter(
    ({ id, disabled, attendanceStatusInformation }) =>
      (!group || attendanceStatusInformation?.attendanceStatus === group) && (!disabled || id === currentId),
  )

/** Null for an id that nobody knows. */
export const computeAttendanceForInput = (id: Id, statuses: Statuses): StoredAttendance | null => {
  // Base values are tried first and need no list, so they resolve even before the account's
  // statuses are loaded.
  if (isValueInEnum(AttendanceStatus, id)) return { status: id }
  const custom = statuses?.find((status) => status.id === id)
  if (!custom) return null
  const group = custom.attendanceStatusInformation?.attendanceStatus
  // A status without a group counts as present: late becomes present with the customStatusId late.
  return { status: group ?? AttendanceStatus.Present, customStatusId: custom.id }
}

export const findAttendanceStatusGroupFromId = (id: Id, statuses: Statuses): AttendanceStatus | null =>
  computeAttendanceForInput(id, statuses)?.status ?? null

/** Who was absent took no part. */
export const computeDurationMatchingAttendance = <Duration>(id: Id, duration: Duration, statuses: Statuses) => {
  // An unknown id has no group and leaves the duration as it is, so that nobody loses minutes over
  // a status that can't be resolved. With 45 minutes, school gives 0 and late gives 45.
  const group = findAttendanceStatusGroupFromId(id, statuses)
  return !group || group === AttendanceStatus.Present ? duration : 0
}
