/*
 * Translates cards, goals, shots and line-ups into theme colours. Null means that no colour can be
 * told, and the icon that asked chooses its own fallback.
 */
import type { GameEventRecord } from '#/api/helpers/gameEvents'
import { CardType, GameEventTypeDefinition } from '#/model/enums'
import { kvColor } from '#/ui/theme/kvColor'

type Value = string | null | undefined

const cardColors: Record<string, string | undefined> = {
  [CardType.Yellow]: kvColor.yellow.main,
  [CardType.Red]: kvColor.red.main,
  [CardType.Green]: kvColor.green.main,
  [CardType.White]: '#ffffff',
  [CardType.Blue]: kvColor.blue.main,
}

/**
 * A missing type and one that isn't in the table both end in null.
 */
export const retrieveCardColorFromType = (cardType: Value) => cardColors[cardType ?? ''] ?? null

/** Green for the own side's goals and shots. */
export const retrieveBallColor = (teamId: Value, event: Pick<GameEventRecord, 'teamId'>) => {
  // Without an own team neither side can be called the opponent, so no colour is claimed.
  if (!teamId) return null
  return event.teamId === teamId ? kvColor.green.main : kvColor.red.main
}

export const retriveLineupDefinitionColor = (event: { typeDefinition?: Value }) =>
  event.typeDefinition === GameEventTypeDefinition.OPP_LINEUPS ? kvColor.red.main : kvColor.blue.main
