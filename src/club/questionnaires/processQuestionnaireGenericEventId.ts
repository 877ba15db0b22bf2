/*
 * Picks between an event's own id and its generic id according to the event type, with null where
 * no questionnaire applies.
 */
import { CalendarEventTypes } from '#/model/enums'

type Id = string | null | undefined

const answeredByGenericEvent: string[] = [
  CalendarEventTypes.ScoutingEvent,
  CalendarEventTypes.GameV2,
  CalendarEventTypes.Training,
  CalendarEventTypes.PlayerSession,
  CalendarEventTypes.PlayerMonitoring,
]
const withoutQuestionnaire: string[] = [
  CalendarEventTypes.Event,
  CalendarEventTypes.Course,
  CalendarEventTypes.UserReview,
  CalendarEventTypes.Birthday,
  CalendarEventTypes.PerformanceTest,
  CalendarEventTypes.Busy,
  CalendarEventTypes.Gathering,
]

/** The id under which an event's questionnaire and answers are kept. */
export const processQuestionnaireGenericEventId = (eventType: string, eventId: Id, genericEventId: Id) => {
  if (eventType === CalendarEventTypes.Game) return eventId ?? null
  if (answeredByGenericEvent.includes(eventType)) return genericEventId ?? null
  // A type in neither list falls back to the generic id first and then to the event's own, so a
  // new type gets an id unless it is listed above.
  return withoutQuestionnaire.includes(eventType) ? null : genericEventId || eventId || null
}
