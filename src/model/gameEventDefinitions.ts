import { GameEventTypeDefinition, SportId } from './enums'

/** The events that a user may add to a team's game, in menu order. */
export const AvailableEventsBySports: { readonly [sportId: string]: readonly GameEventTypeDefinition[] | undefined } = {
  [SportId.Football]: [
    GameEventTypeDefinition.RED_CARDS,
    GameEventTypeDefinition.YELLOW_CARDS,
    GameEventTypeDefinition.SUBSTITUTION,
    GameEventTypeDefinition.GOAL_CONCEDED,
    GameEventTypeDefinition.GOALS,
    GameEventTypeDefinition.SHOT_CONCEDED,
    GameEventTypeDefinition.SHOT,
    GameEventTypeDefinition.DECISIVE_STOPS,
    GameEventTypeDefinition.OPP_LINEUPS,
  ],
}
