import type { PerfbiSnapshot } from '#/club/performance/PerfbiSnapshotContext'
import type { AssignmentStatusKey } from '#/club/scouting-events/GameScoutAssignmentStatuses'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { DashboardSnapshotEntityType } from '#/model/enums'

type Id = string | null | undefined

/** The chosen one first, then the latest. */
export const sortAssignments = (assignments: ScoutEvent[] | null | undefined, preSelectedId: Id): ScoutEvent[] => {
  const isChosen = ({ event }: ScoutEvent) => Number(Boolean(preSelectedId) && event.id === preSelectedId)
  return [...(assignments ?? [])].sort(
    (one, other) =>
      isChosen(other) - isChosen(one) ||
      Date.parse(other.event.startDate ?? '') - Date.parse(one.event.startDate ?? ''),
  )
}

/** Of which assignment a report was made. */
export const findAssignmentId = ({ links }: PerfbiSnapshot): string | undefined =>
  links?.find(({ type }) => type === DashboardSnapshotEntityType.ScoutingEvent)?.id

/** How many reports were made of each assignment. */
export const countSnapshots = (snapshots: PerfbiSnapshot[] | undefined): Record<string, number | undefined> => {
  const counts: Record<string, number | undefined> = {}
  for (const snapshot of snapshots ?? []) {
    const id = findAssignmentId(snapshot)
    if (id) counts[id] = (counts[id] ?? 0) + 1
  }
  return counts
}

const statusKeys: AssignmentStatusKey[] = [
  'taskStatus',
  'validationStatus',
  'ticketStatus',
  'accommodationStatus',
  'travelStatus',
]

/** The statuses of an assignment that are being saved. The game's store names each by assignment and status. */
export const getSavedStatuses = (
  assignmentId: string,
  running: { readonly [id: string]: boolean | undefined },
): Partial<Record<AssignmentStatusKey, boolean>> =>
  Object.fromEntries(statusKeys.map((key) => [key, Boolean(running[`${assignmentId}_${key}`])]))

/** Whoever owns the assignment, or keeps the owner's calendar. */
export const canAdminAssignment = (
  { scouts }: ScoutEvent,
  connectedUserId: Id,
  deletable: { id: string }[] | undefined,
): boolean => {
  const owner = scouts[0]?.id
  return Boolean(owner) && (owner === connectedUserId || Boolean(deletable?.some(({ id }) => id === owner)))
}
