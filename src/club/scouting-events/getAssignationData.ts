/*
 * Flattens an assignment for the calendar, lifting three travel statuses to the same level as the
 * others.
 */
import type { AssignationData } from '#/club/events/eventRecords'
import type { ScoutEvent } from './scoutEventRecords'

/** The statuses of an assignment as the calendar has them. */
export const getAssignationData = (scoutEvent: ScoutEvent): AssignationData => {
  // Travel details may be null, and destructuring null would throw, hence the empty object. Only
  // the report type is turned into null when absent; the statuses can stay undefined.
  const { reportType, taskStatus, validationStatus, travelInformations } = scoutEvent
  const { ticketStatus, accommodationStatus, travelStatus } = travelInformations ?? {}
  return {
    reportType: reportType ?? null,
    taskStatus,
    validationStatus,
    ticketStatus,
    accommodationStatus,
    travelStatus,
  }
}
