import type { GamePlayer } from '#/club/games/gameRecords'
import { translateShortUserName } from '#/i18n/labels'
import { compareBy, compareTexts } from '#/model/compareTexts'
import { PlayerCompositionStatus } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'

/** The key of players without status or position group. */
export const UNKNOWN = 'UNKNOWN'

export type PlayerGroups<Player = GamePlayer> = Record<string, Player[] | undefined>

const byShortName = compareBy(({ participant }: GamePlayer) => translateShortUserName(participant.userInfo))

/** The ids of position groups are compared as texts. */
const byGroupAndName = (one: GamePlayer, other: GamePlayer) =>
  compareTexts(one.positionGroupId, other.positionGroupId) || byShortName(one, other)

const group = <Player extends GamePlayer>(
  players: Maybe<Player[]>,
  getKey: (player: Player) => string,
  compare: (one: Player, other: Player) => number,
) => {
  const groups: Record<string, Player[]> = {}
  for (const player of players ?? []) {
    const key = getKey(player)
    groups[key] ??= []
    groups[key].push(player)
  }
  for (const members of Object.values(groups)) members.sort(compare)
  return groups
}

/** Whoever has no status counts as convened, unless the unknown ones are kept apart. */
export const groupPlayersByStatus = <Player extends GamePlayer>(
  players: Maybe<Player[]>,
  keepUnknown = false,
): PlayerGroups<Player> =>
  group(players, ({ status }) => status || (keepUnknown ? UNKNOWN : PlayerCompositionStatus.Convened), byGroupAndName)

/** The groups come in the order of their numbers, the unknown one last. */
export const groupPlayersByPositionGroup = <Player extends GamePlayer>(
  players: Maybe<Player[]>,
): PlayerGroups<Player> => group(players, ({ positionGroupId }) => positionGroupId || UNKNOWN, byShortName)
