/*
 * Brings games and scouting events into one shape that describes the event behind a report. Both
 * share the same basic fields and differ in who may edit, in the parent and in where the
 * questionnaire comes from. A missing record gives null.
 */
import type { GameV2 } from '#/club/games/gameRecords'
import type { ScoutEvent } from '#/club/scouting-events/scoutEventRecords'
import { CalendarEventTypes, DashboardSnapshotEntityType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { convertGenericEventTypeToCalendarType } from '#/session/PreferenceManager'
import type { SnapshotLink } from './PerfbiSnapshotContext'

/** The event that a report was made for. */
export type SnapSessionInfo = {
  /**
   * False for a game; for a scouting event true only if the user is one of its scouts.
   */
  canBeEdited: boolean
  eventId: string
  genericEventId: string
  type: CalendarEventTypes
  label?: string | null
  date?: string | null
  /**
   * The event that this one belongs to; a game has none.
   */
  parent: { genericEventId: string; type: CalendarEventTypes | null; eventId?: string } | null
  questionnaire: { id?: string; label?: string | null } | null
  /**
   * The record itself, not a copy, so changing it would change the source.
   */
  rawEvent: object
}

type EventRecord = Pick<ScoutEvent['event'], 'id' | 'title' | 'startDate'>

/**
 * One id fills both fields, as these records have no separate generic one.
 */
const describeEvent = ({ id, title, startDate }: EventRecord) => ({
  eventId: id,
  genericEventId: id,
  label: title,
  date: startDate,
})

export const transformGameV2ToSnapSessionInfo = (game: Maybe<GameV2>): SnapSessionInfo | null =>
  game
    ? {
        ...describeEvent(game.event),
        canBeEdited: false,
        type: CalendarEventTypes.GameV2,
        parent: null,
        questionnaire: game.questionnaireId ? { id: game.questionnaireId, label: game.questionnaireLabel } : null,
        rawEvent: game,
      }
    : null

export const transformScoutEventToSnapSessionInfo = (
  assignment: Maybe<ScoutEvent>,
  userId: Maybe<string>,
  links: Maybe<SnapshotLink[]>,
): SnapSessionInfo | null => {
  if (!assignment) return null
  const { event, scouts, questionnaire } = assignment
  // The parent gives only a generic id and a type. The id of the game is taken from the links of
  // the report, and stays undefined if they name no scouting game.
  const game = links?.find(({ type }) => type === DashboardSnapshotEntityType.ScoutingGameV2)
  return {
    ...describeEvent(event),
    canBeEdited: scouts.some(({ id }) => id === userId),
    type: CalendarEventTypes.ScoutingEvent,
    parent: event.parent
      ? {
          genericEventId: event.parent.id,
          type: convertGenericEventTypeToCalendarType(event.parent.type),
          eventId: game?.id,
        }
      : null,
    questionnaire: questionnaire ? { id: questionnaire.id, label: questionnaire.label } : null,
    rawEvent: assignment,
  }
}
