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

/** The most days on which one event shows; the agenda walks no more days either. */
export const CALENDAR_LIMIT_EVENTS = 500
/** Width of the agenda's date column. */
export const EVENT_DATE_WIDTH = 63
/** Monday. */
export const DEFAULT_ISO_START_WEEK = 1

export const CalendarDisplay = { Week: 'week', Month: 'month' } as const
export type CalendarDisplay = (typeof CalendarDisplay)[keyof typeof CalendarDisplay]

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
  invitedUsers?: { user: { id: string }; status: InvitationStatus }[] | null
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

/** An event as the agenda shows it. */
export type UserCalendarItem = {
  event: CalendarEvent
  eventId: string
  /** Unique among all items. */
  uid: string
  title: string | null
  startDate: string
  endDate?: string | null
  subtitle: string
  color: string | undefined
  /** It can't be opened. */
  notPressable: boolean
  /** It is greyed and inactive. */
  disabled: boolean
  /** The sides for which a copy of the event came. */
  target: CalendarTarget[]
  isInvited: boolean
}

/** An event on one day of the month grid. */
export type CalendarDot = {
  eventId: string
  uid: string
  color: string | undefined
  /** The event's start, on its later days too. */
  date: string
  type: CalendarEventTypes
  /** Null when the account doesn't know the type. */
  sessionType: string | null
  teamIds: string[]
  isPlayer: boolean
}

/** Dots by local day, "YYYY-MM-DD". */
export type CalendarDotMap = Record<string, CalendarDot[]>

export type CalendarFilters = {
  /** Also show teams outside the account. */
  otherTeams: boolean
  teamIds: string[]
  /** Colour trainings and sessions by their session type. */
  sessionColor: boolean
  /** None shows all. */
  sessionTypes: string[]
  displaySize: 'small' | 'large'
  eventTypes: CalendarEventTypes[]
  gameContext: 'all' | GameContext | null
  scoutEventContext: 'all' | 'game' | 'player' | null
  scoutingReportType: 'all' | ScoutingReportType | null
  onlyInvited: boolean
}

export type CalendarTeam = { id: string; name: string; clubId?: string; clubName?: string }

/** Dates in ISO 8601. */
export type CalendarSeason = {
  id: string
  name: string
  startDate: string
  endDate: string
  extendedStartDate?: string
  extendedEndDate?: string
}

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
