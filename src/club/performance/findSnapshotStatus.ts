/*
 * Looks up the status of a snapshot by id, among the hpt or the scouting statuses as the mode of
 * its dashboard decides; undefined if none matches.
 */
import type { GenericStatus, GenericStatuses } from '#/club/account/AccountGenericStatusesContext'
import type { LightDashboard } from './dashboardRecords'
import type { PerfbiSnapshot } from './PerfbiSnapshotContext'
import { getStatusType } from './snapshotOptions'

export const findSnapshotStatus = (
  { statusId }: PerfbiSnapshot,
  dashboard: LightDashboard | undefined,
  statusMap: GenericStatuses['statuses'],
): GenericStatus | undefined => statusMap[getStatusType(dashboard?.mode)]?.find(({ id }) => id === statusId)
