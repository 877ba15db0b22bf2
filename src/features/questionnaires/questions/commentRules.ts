/*
 * Holds the rules for comments: how long one may be for each kind of event, and which suggested
 * texts are offered.
 */
import type { CommentSuggestion } from '#/club/questionnaires/questionnaireRecords'
import { CalendarEventTypes, GameContext } from '#/model/enums'
import type { EventInfo } from '#/navigation/routes'

/** How long a comment may be. */
export const computeDefaultMaxLength = (eventInfo: Pick<EventInfo, 'type' | 'gameContext'> | null | undefined) => {
  switch (eventInfo?.type) {
    case CalendarEventTypes.PlayerMonitoring:
    case CalendarEventTypes.Game:
      return 1000
    case CalendarEventTypes.ScoutingEvent:
      return 10_000
    case CalendarEventTypes.GameV2:
      // The longer limit holds for the scouting context alone; without a context a game of this
      // type gets 5000.
      return eventInfo.gameContext === GameContext.Scouting ? 10_000 : 5000
    default:
      return 5000
  }
}

/**
 * Suggestions with a null or empty text are dropped before the ids are given, so ids have no gaps:
 * the texts "a", "" and "b" give ids 0 and 1.
 */
export const computeCommentOptions = (
  suggestions: CommentSuggestion[] | null | undefined,
  add: (text: string) => void,
) =>
  (suggestions ?? [])
    .flatMap(({ defaultText }) => defaultText || [])
    .map((text, id) => ({ id, text, iconName: 'creation', action: () => add(text) }))
