import { DashboardSnapshotEntityType, GameContext } from '#/model/enums'

type Context = GameContext | null | undefined

/** What snapshots are attached to; none to an official game. */
export const findDashoardEntityTypeFromGameCtx = (context: Context): DashboardSnapshotEntityType | null => {
  switch (context) {
    case GameContext.Performance:
      return DashboardSnapshotEntityType.GameV2
    case GameContext.Scouting:
      return DashboardSnapshotEntityType.ScoutingGameV2
    case GameContext.Analysis:
      return DashboardSnapshotEntityType.OpponentAnalysis
    default:
      return null
  }
}

/** Part of every key under which snapshots of the game are kept. */
export const getSnapshotGamePartialKey = (gameId: string): string => `${gameId}-assignment_link`

export const getSnapshotGameKey = (gameId: string, context?: Context): string =>
  ['game_v2', context, getSnapshotGamePartialKey(gameId)].filter(Boolean).join('-')

export const SNAPSHOTS_GAME_COUNT = 50
