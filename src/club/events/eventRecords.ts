import type {
  CalendarEventTypes,
  CalendarTarget,
  GameContext,
  GameSide,
  GenericConvocationResponseStatus,
  PlayerConvocationStatus,
  QuestionnairePhase,
  ScoutingReportType,
  TaskStatus,
  ValidationStatus,
} from '#/model/enums'

/** Of a convocation; some services answer in the generic words. */
export type InvitationStatus = PlayerConvocationStatus | GenericConvocationResponseStatus

export type EventQuestionnaire = { id: string; type: QuestionnairePhase; participation?: boolean | null }

/** The statuses of a scouting assignment. */
export type AssignationData = {
  reportType?: ScoutingReportType | null
  taskStatus?: TaskStatus | null
  validationStatus?: ValidationStatus | null
  ticketStatus?: string | null
  accommodationStatus?: string | null
  travelStatus?: string | null
}

export type CalendarEventData = {
  team?: { id: string; name?: string | null } | null
  /** The session type of a training or player session, the monitoring type of a monitoring event. */
  sessionType?: string | null
  gameContext?: GameContext | null
  gameSide?: GameSide | null
  isUserInvited?: boolean | null
  /** The user's own answer. */
  invitationStatus?: InvitationStatus | null
  /** Without a user where his account was deleted. */
  invitedUsers?: { user?: { id: string } | null; status: InvitationStatus }[] | null
  questionnaires?: EventQuestionnaire[] | null
  assignationData?: AssignationData | null
  /** The player of a player session. */
  playerId?: string | null
  playerSession?: { firstName?: string | null; lastName?: string | null } | null
  /** What a scouting event belongs to. */
  parent?: { id?: string; type?: string | null; groupingId?: string | null; label?: string | null } | null
  accountSubscriptionId?: string | null
  /** The generic event, which holds the answers to questionnaires. */
  eventId?: string | null
  analytics?: { analyzed?: boolean | null; url?: string | null; playerUrl?: string | null } | null
}

/** An event as the calendar search answers it. One event may come twice, as a player and as a coach see it. */
export type CalendarEvent = {
  /** Unique among the events of its type only. */
  id: string
  type: CalendarEventTypes
  label?: string | null
  /** ISO 8601, in UTC with milliseconds: dates are sorted as text. */
  startDate: string
  endDate?: string | null
  target?: CalendarTarget | null
  /** Team ids, when `additionalData.team` is missing. */
  teams?: string[] | null
  additionalData: CalendarEventData
}

export type CalendarTeam = { id: string; name: string; clubId?: string; clubName?: string }

/** A kind of training, player session or monitoring event. */
export type EventType = {
  id: string
  label: string
  color?: string | null
  defaultColor?: string | null
  /** A whole SVG document. */
  svg?: string | null
  activeInAccount?: boolean
  order?: number
}
export type EventTypeMap = Record<string, EventType | undefined>
