/*
 * Decides what an event offers the user: attendance buttons, a past answer, questionnaires, a
 * scout's statuses or analytics. The functions are pure and get the time as an argument. The two
 * attendance rules share `getInvitationStatus` and exclude each other.
 */
import dayjs from 'dayjs'
import type { CalendarEvent, InvitationStatus } from '#/club/events/eventRecords'
import { shouldAnswerQuestionnairePhase } from '#/club/questionnaires/shouldAnswerQuestionnairePhase'
import {
  CalendarEventTypes,
  CalendarTarget,
  GenericConvocationResponseStatus,
  PlayerConvocationStatus,
} from '#/model/enums'

type UserId = string | null | undefined

/**
 * The event's own status wins over the user's entry among the guests. Entries without a user are
 * skipped, as reading their id would throw.
 */
export const getInvitationStatus = (
  { additionalData: { invitationStatus, invitedUsers } }: CalendarEvent,
  userId: UserId,
): InvitationStatus | undefined =>
  invitationStatus || invitedUsers?.find(({ user }) => user && user.id === userId)?.status || undefined

/** Until the end of the event's day. */
export const shouldDisplayAttendance = (event: CalendarEvent, now: string, userId: UserId): boolean =>
  Boolean(getInvitationStatus(event, userId)) && !dayjs(now).isAfter(event.startDate, 'day')

const unanswered: (InvitationStatus | undefined)[] = [
  undefined,
  PlayerConvocationStatus.Pending,
  GenericConvocationResponseStatus.Pending,
]

/**
 * The day after the event "CONFIRMED" gives true and a pending status false. On the day itself
 * both give false, since the buttons still show.
 */
export const shouldDisplayPastAttendance = (event: CalendarEvent, now: string, userId: UserId): boolean =>
  !shouldDisplayAttendance(event, now, userId) && !unanswered.includes(getInvitationStatus(event, userId))

export const shouldDisplayScoutEventGameStatus = ({ type, additionalData }: CalendarEvent): boolean =>
  type === CalendarEventTypes.ScoutingEvent && Boolean(additionalData.assignationData)

export const shouldDisplayGameAnalytics = ({ additionalData }: CalendarEvent): boolean =>
  additionalData.analytics?.analyzed === true

export const shouldAnswerquestionnaire = (event: CalendarEvent, now: string): boolean => {
  // For staff at a game a missing `participation` counts as unanswered too; for others only an
  // explicit false does.
  const isStaffOfGame = event.type === CalendarEventTypes.GameV2 && event.target === CalendarTarget.Coach
  return (event.additionalData.questionnaires ?? []).some(
    ({ participation, type }) =>
      (participation === false || (isStaffOfGame && !participation)) &&
      shouldAnswerQuestionnairePhase(now, event.startDate, type, event.type),
  )
}

const shownInLockerMode: CalendarEventTypes[] = [
  CalendarEventTypes.Game,
  CalendarEventTypes.GameV2,
  CalendarEventTypes.Training,
  CalendarEventTypes.PlayerMonitoring,
]

/**
 * Outside locker mode no event is disabled. Within it, each type that isn't in the list is.
 */
export const shouldDisabledEvent = ({ type }: Pick<CalendarEvent, 'type'>, lockerModeEnabled: boolean): boolean =>
  lockerModeEnabled && !shownInLockerMode.includes(type)
