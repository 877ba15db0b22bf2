import { positionGroupOrderMap } from '#/club/games/compositionRules'
import type { GamePlayer, GamePlayerPosition } from '#/club/games/gameRecords'
import type { Maybe } from '#/model/Maybe'

const hasUnplaced = (starters: Maybe<GamePlayer[]>, positions: Maybe<GamePlayerPosition[]>) =>
  Boolean(starters?.some(({ participant }) => !positions?.some(({ userId }) => userId === participant.userInfo.id)))

/** A list under the pitch leaves the starters out once all of them stand on it. */
export const shouldShowStarterInList = (
  showStarter: Maybe<boolean>,
  homeStarters: Maybe<GamePlayer[]>,
  awayStarters: Maybe<GamePlayer[]>,
  homePositions: Maybe<GamePlayerPosition[]>,
  awayPositions: Maybe<GamePlayerPosition[]>,
): boolean =>
  showStarter ||
  !(homePositions?.length || awayPositions?.length) ||
  hasUnplaced(homeStarters, homePositions) ||
  hasUnplaced(awayStarters, awayPositions)

/** Sorts in place, where the sport ranks its groups. */
export const sortStarterPositionGroup = (groupIds: string[], sportId?: string | null): string[] => {
  const ranks = positionGroupOrderMap[sportId ?? '']
  return ranks ? groupIds.sort((one, other) => (ranks[one] ?? 1000) - (ranks[other] ?? 1000)) : groupIds
}
