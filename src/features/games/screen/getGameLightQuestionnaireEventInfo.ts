/*
 * Describes to a questionnaire screen which event it concerns: the game when no assignment id is
 * given, otherwise the child whose event has that id. Both results carry the game's context and
 * the caller's subscription id.
 */
import type { GameV2 } from '#/club/games/gameRecords'
import { CalendarEventTypes } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'

type Id = string | null | undefined
export type QuestionnaireEventInfo = { eventInfo: EventInfo; questionnaireId?: string | null }

/** The questionnaire of a game, or of one scout's assignment to it. */
export const getGameLightQuestionnaireEventInfo = (
  game: GameV2,
  assignmentEventId: Id,
  accountSubscriptionId: Id,
): QuestionnaireEventInfo => {
  // The game has two ids: event.id becomes the eventId, and its own eventId becomes the
  // questionnaireEventId.
  const { event, eventId, context, questionnaireId } = game
  if (!assignmentEventId) {
    return {
      eventInfo: {
        eventId: event.id,
        questionnaireEventId: eventId,
        label: event.title,
        date: event.startDate,
        type: CalendarEventTypes.GameV2,
        gameContext: context,
        accountSubscriptionId,
      },
      questionnaireId,
    }
  }
  // An id that matches no child still gives a result, with a null questionnaireEventId and no
  // questionnaireId.
  const assignment = game.children?.find((child) => child.event.id === assignmentEventId)
  return {
    eventInfo: {
      eventId: assignment?.event.id ?? '',
      questionnaireEventId: assignment?.event.id ?? null,
      label: assignment?.event.title,
      date: assignment?.event.startDate,
      type: CalendarEventTypes.ScoutingEvent,
      gameContext: context,
      accountSubscriptionId,
      parent: { type: CalendarEventTypes.GameV2, genericEventId: eventId, eventId: event.id },
    },
    questionnaireId: assignment?.questionnaire?.id,
  }
}
