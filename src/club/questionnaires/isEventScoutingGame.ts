import { CalendarEventTypes, GameContext } from '#/model/enums'

type Info = { type: string; gameContext?: GameContext | null; parent?: { type: string } | null } | null | undefined

export const isEventScoutingEvent = (event: Info): boolean => event?.type === CalendarEventTypes.ScoutingEvent

/** A game that is scouted, or the assignment of a scout to a game. */
export const isEventScoutingGame = (event: Info): boolean => {
  if (event?.type === CalendarEventTypes.GameV2)
    return event.gameContext === GameContext.Scouting || event.gameContext === GameContext.Official
  return isEventScoutingEvent(event) && event?.parent?.type === CalendarEventTypes.GameV2
}
