import dayjs from 'dayjs'
import type { UserCalendarItem } from '#/club/calendar/calendarRecords'
import { isCoachViewOfPlayerSession } from '#/club/events/eventPresentation'
import type { CalendarEvent, InvitationStatus } from '#/club/events/eventRecords'
import { shouldAnswerQuestionnairePhase } from '#/club/questionnaires/shouldAnswerQuestionnairePhase'
import {
  CalendarTarget,
  GenericConvocationResponseStatus,
  PlayerConvocationStatus,
  type QuestionnairePhase,
} from '#/model/enums'
import {
  shouldAnswerquestionnaire,
  shouldDisplayAttendance,
  shouldDisplayGameAnalytics,
  shouldDisplayPastAttendance,
  shouldDisplayScoutEventGameStatus,
} from './eventFooterRules'

export type FooterItem = Pick<UserCalendarItem, 'event' | 'eventId' | 'target' | 'disabled'>

export type FooterSection = 'pastAttendance' | 'assignation' | 'attendance' | 'questionnaire' | 'analytics'

/** What the user can do about an event, from top to bottom. */
export const getFooterSections = (
  { event, target, disabled }: FooterItem,
  now: string,
  userId: string | null | undefined,
): FooterSection[] => {
  if (disabled) return []
  const flags: Record<FooterSection, boolean> = {
    pastAttendance: shouldDisplayPastAttendance(event, now, userId),
    assignation: shouldDisplayScoutEventGameStatus(event),
    attendance: shouldDisplayAttendance(event, now, userId),
    questionnaire: shouldAnswerquestionnaire(event, now) && !isCoachViewOfPlayerSession(event, target),
    analytics: shouldDisplayGameAnalytics(event),
  }
  return (Object.keys(flags) as FooterSection[]).filter((section) => flags[section])
}

const MINUTE_IN_MS = 60_000

/** When any of the footers last changed: they do so with the day, and with the minute after an event's start. */
export const getFooterTime = (items: readonly Pick<FooterItem, 'event'>[], presentMinute: number): string => {
  const midnight = dayjs(presentMinute).startOf('day').valueOf()
  const last = items.reduce((latest, { event }) => {
    const time = (Math.floor(Date.parse(event.startDate) / MINUTE_IN_MS) + 1) * MINUTE_IN_MS
    return time > latest && time <= presentMinute ? time : latest
  }, midnight)
  return new Date(last).toISOString()
}

export const FOOTER_GAP = 8
export const FOOTER_BOTTOM = 4

const CHIP_HEIGHT = 31
const ROW_HEIGHT = 36
/** A small button's text and the space around it, which outgrow the row where texts are large. */
const BUTTON_TEXT_HEIGHT = 17
const BUTTON_PADDING = 16

export const getSectionHeight = (section: FooterSection, fontScale: number): number =>
  section === 'pastAttendance'
    ? CHIP_HEIGHT * fontScale
    : Math.max(ROW_HEIGHT, BUTTON_TEXT_HEIGHT * fontScale + BUTTON_PADDING)

/** The agenda lays out its rows before it draws them. Give it the time that the footer gets. */
export const getEventFooterHeight = (
  item: FooterItem,
  connectedUserId: string | null | undefined,
  fontScale = 1,
  now = new Date().toISOString(),
): number => {
  const sections = getFooterSections(item, now, connectedUserId)
  const heights = sections.map((section) => getSectionHeight(section, fontScale) + FOOTER_GAP)
  return sections.length > 0 ? heights.reduce((sum, height) => sum + height, FOOTER_BOTTOM) : 0
}

/** The phases whose questionnaire the user hasn't answered yet and may answer now. */
export const getPhasesToAnswer = ({ type, startDate, additionalData }: CalendarEvent, now: string) =>
  (additionalData.questionnaires ?? [])
    .filter((entry) => !entry.participation && shouldAnswerQuestionnairePhase(now, startDate, entry.type, type))
    .map((entry): QuestionnairePhase => entry.type)

export const isPlayerSide = ({ event, target }: Pick<FooterItem, 'event' | 'target'>): boolean =>
  event.target === CalendarTarget.Player || target.includes(CalendarTarget.Player)

type Status = InvitationStatus | null | undefined

export const haveInvitationStatusConfirmed = (isLoading: boolean, status: Status): boolean =>
  !isLoading && (status === PlayerConvocationStatus.Confirmed || status === GenericConvocationResponseStatus.Accepted)

export const haveInvitationStatusRejected = (isLoading: boolean, status: Status): boolean =>
  !isLoading && (status === PlayerConvocationStatus.Denined || status === GenericConvocationResponseStatus.Rejected)
