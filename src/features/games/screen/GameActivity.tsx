/*
 * Shows the activity feed for the current game, picking the entity type from the game's context
 * and the id from its event.
 */
import { ActivityCenterRootBase } from '#/features/activity/ActivityCenterRootBase'
import { EntityType, GameContext } from '#/model/enums'
import { useGameV2 } from '../GameV2Context'

/**
 * Contexts left out here, such as official, fall back to the scouting type below, as does a game
 * that isn't loaded yet.
 */
const types: Partial<Record<GameContext, EntityType>> = {
  [GameContext.Analysis]: EntityType.GameV2HptAnalysis,
  [GameContext.Performance]: EntityType.GameV2HptPerformance,
}

/** The tab with what people did to the game. */
export const GameActivity = () => {
  const { context, id } = useGameV2(({ game }) => ({ context: game?.context, id: game?.event.id }))
  const type = (context && types[context]) ?? EntityType.GameV2Scouting
  return <ActivityCenterRootBase parameters={{ type, id }} />
}
