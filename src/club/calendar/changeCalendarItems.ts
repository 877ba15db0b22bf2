/*
 * Applies a user's answer, a new assignment status or a removal to the calendar's lists without
 * mutating them. The three updates go through one helper that finds the event in each list, merges
 * a partial change into its additional data and returns new lists. Removal filters the lists and
 * both dot maps with a single predicate, so that cards and dots stay in step.
 */
import type { AssignationData, CalendarEvent, CalendarEventData } from '#/club/events/eventRecords'
import type { CalendarEventTypes, PlayerConvocationStatus, QuestionnairePhase } from '#/model/enums'
import type { CalendarDotMap, UserCalendarItem } from './calendarRecords'

// What happened to one event, told to the agenda and to today's events alike.

type Lists = { events: UserCalendarItem[]; todayEvents: UserCalendarItem[] }
type Dots = { eventDots: CalendarDotMap; eventDotsFiltered: CalendarDotMap }

/**
 * Changes the first event that matches and leaves later matches alone. The other items keep their
 * identity.
 */
const changeFirst = (
  items: UserCalendarItem[],
  matches: (event: CalendarEvent) => boolean,
  change: (data: CalendarEventData) => Partial<CalendarEventData>,
) => {
  const index = items.findIndex(({ event }) => matches(event))
  // An event that is absent from a list leaves that very array in place, so its reference doesn't
  // change.
  if (index === -1) return items
  const { event, ...item } = items[index]
  const additionalData = { ...event.additionalData, ...change(event.additionalData) }
  const changed = { ...item, event: { ...event, additionalData } }
  return items.map((other, position) => (position === index ? changed : other))
}

/**
 * The event may be in one list, in both or in neither, so each is searched on its own.
 */
const changeLists = (
  { events, todayEvents }: Lists,
  ...change: Parameters<typeof changeFirst> extends [unknown, ...infer Rest] ? Rest : never
): Lists => ({
  events: changeFirst(events, ...change),
  todayEvents: changeFirst(todayEvents, ...change),
})

export const answerAttendance = (
  lists: Lists,
  eventId: string,
  eventType: CalendarEventTypes,
  invitationStatus: PlayerConvocationStatus,
): Lists =>
  changeLists(
    lists,
    ({ id, type }) => id === eventId && type === eventType,
    () => ({ invitationStatus }),
  )

/** An id may belong to events of several types: the one with an assignment is meant. */
export const updateEventStatus = (lists: Lists, eventId: string, key: keyof AssignationData, value: unknown): Lists =>
  changeLists(
    lists,
    ({ id, additionalData }) => id === eventId && Boolean(additionalData.assignationData),
    ({ assignationData }) => ({ assignationData: { ...assignationData, [key]: value } }),
  )

export const answerQuestionnaire = (
  lists: Lists,
  eventId: string,
  questionnaireId: string,
  phase: QuestionnairePhase,
): Lists => {
  // Id and phase must both match: answering q1 for PRE leaves an entry q1 for POST open.
  const isAnswered = ({ id, type }: { id: string; type: QuestionnairePhase }) =>
    id === questionnaireId && type === phase
  return changeLists(
    lists,
    ({ id, additionalData }) => id === eventId && Boolean(additionalData.questionnaires?.some(isAnswered)),
    ({ questionnaires }) => ({
      questionnaires: questionnaires?.map((questionnaire) =>
        isAnswered(questionnaire) ? { ...questionnaire, participation: true } : questionnaire,
      ),
    }),
  )
}

/**
 * Items and dots both carry these ids, which lets one predicate serve for both.
 */
type Ids = { eventId: string; uid: string }

/** Days left without dots go too. */
const removeDots = (dots: CalendarDotMap, isRemoved: (ids: Ids) => boolean): CalendarDotMap =>
  Object.fromEntries(
    Object.entries(dots)
      .map(([day, dotsOfDay]) => [day, dotsOfDay.filter((dot) => !isRemoved(dot))] as const)
      .filter(([, dotsOfDay]) => dotsOfDay.length > 0),
  )

/**
 * Unlike the updates above, this drops every match and returns new arrays even when nothing was
 * removed.
 */
export const removeEvent = (
  { events, todayEvents, eventDots, eventDotsFiltered }: Lists & Dots,
  isRemoved: (ids: Ids) => boolean,
): Lists & Dots => ({
  events: events.filter((item) => !isRemoved(item)),
  todayEvents: todayEvents.filter((item) => !isRemoved(item)),
  eventDots: removeDots(eventDots, isRemoved),
  eventDotsFiltered: removeDots(eventDotsFiltered, isRemoved),
})
