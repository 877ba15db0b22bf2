/*
 * Gathers an event's ids, label and team into route parameters and opens one of two questionnaire
 * screens with them. `opensGrid` decides which from the event's type, its target and the user's
 * role; both screens get the same parameters.
 */
import { processQuestionnaireGenericEventId } from '#/club/questionnaires/processQuestionnaireGenericEventId'
import { CalendarEventTypes, CalendarTarget, GameContext, type QuestionnairePhase } from '#/model/enums'
import { Navigation } from '#/navigation/Navigation'
import type { EventInfo } from '#/navigation/routes'
import type { CalendarEvent } from './eventRecords'

const createEventInfo = ({ id, type, label, startDate, additionalData }: CalendarEvent): EventInfo => {
  // Without a generic event id, the event's own id is passed on in its place. A parent is handed
  // over only if it has both an id and a type.
  const { eventId, accountSubscriptionId, gameContext, parent } = additionalData
  return {
    eventId: id,
    questionnaireEventId: processQuestionnaireGenericEventId(type, id, eventId || id),
    accountSubscriptionId,
    gameContext,
    label,
    type,
    date: startDate,
    parent: parent?.id && parent.type ? { type: parent.type, genericEventId: parent.id } : null,
  }
}

/** The staff see everybody's answers. */
const opensGrid = ({ type, target, additionalData }: CalendarEvent, isCoach: boolean | undefined) =>
  type === CalendarEventTypes.ScoutingEvent ||
  (type === CalendarEventTypes.GameV2 && additionalData.gameContext !== GameContext.Performance) ||
  (isCoach && target === CalendarTarget.Coach)

/** Opens an event's questionnaire to answer it, or the answers of a team. */
export const onNavigateEventQuestionnaire = (
  event: CalendarEvent,
  phase: QuestionnairePhase,
  isCoach: boolean | undefined,
) => {
  const { questionnaires, team } = event.additionalData
  // Only the first questionnaire is opened; without any, `questionnaireId` is `undefined`.
  const params = {
    phase,
    questionnaireId: questionnaires?.[0]?.id,
    eventId: event.id,
    eventInfo: createEventInfo(event),
    teamId: team?.id,
    label: event.label ?? undefined,
  }
  // A training aimed at coaches opens the grid for a coach, but the answering screen for a player.
  if (opensGrid(event, isCoach)) Navigation.onNavigate('QuestionnairePlayerAnswersGrid', params)
  else Navigation.onNavigate('QuestionnaireAnswering', params)
}
