/*
 * Turns a scout's event into the short description that navigation and questionnaires pass around.
 * The plain form uses the event's own id for the questionnaire as well and leaves the account
 * subscription null. The second form builds on it and adds the parent.
 */
import { CalendarEventTypes, GameContext } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'
import { convertGenericEventTypeToCalendarType } from '#/session/PreferenceManager'
import type { ScoutEvent } from './scoutEventRecords'

/** The event as screens of questionnaires know it. */
export const convertScoutEventToEventInfo = ({ event }: ScoutEvent): EventInfo => ({
  eventId: event.id,
  questionnaireEventId: event.id,
  accountSubscriptionId: null,
  label: event.title,
  date: event.startDate,
  type: CalendarEventTypes.ScoutingEvent,
  gameContext: GameContext.Scouting,
})

/** The same with the game to which the event belongs. */
export const getScoutEventInfoWithParent = (scoutEvent: ScoutEvent, gameGroupingId?: string | null): EventInfo => {
  // The parent is filled only when there is one and its type converts to a calendar type;
  // otherwise it is null. A null grouping id becomes undefined, while genericEventId still holds
  // the parent's own id.
  const { parent } = scoutEvent.event
  const type = convertGenericEventTypeToCalendarType(parent?.type)
  return {
    ...convertScoutEventToEventInfo(scoutEvent),
    parent: parent && type ? { type, genericEventId: parent.id, eventId: gameGroupingId ?? undefined } : null,
  }
}
