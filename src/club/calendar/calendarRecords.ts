import type { CalendarEvent } from '#/club/events/eventRecords'
import type { CalendarEventTypes, CalendarTarget, GameContext, ScoutingReportType } from '#/model/enums'

/** The most days on which one event shows; the agenda walks no more days either. */
export const CALENDAR_LIMIT_EVENTS = 500
/** Width of the agenda's date column. */
export const EVENT_DATE_WIDTH = 63
/** Monday. */
export const DEFAULT_ISO_START_WEEK = 1

export const CalendarDisplay = { Week: 'week', Month: 'month' } as const
export type CalendarDisplay = (typeof CalendarDisplay)[keyof typeof CalendarDisplay]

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

/** Dates in ISO 8601. */
export type CalendarSeason = {
  id: string
  name: string
  startDate: string
  endDate: string
  extendedStartDate?: string
  extendedEndDate?: string
}
