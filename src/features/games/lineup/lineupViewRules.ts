import dayjs, { type ConfigType } from 'dayjs'
import type { GamePlayer, GamePlayerPosition, GameV2, LineupViewType } from '#/club/games/gameRecords'
import { getUserId } from '#/club/games/teamSheets'
import type { GameSide } from '#/model/enums'

/** A team's name pins its side or lets it go. */
export const toggleSide = (viewType: LineupViewType | null | undefined, side: GameSide): LineupViewType =>
  viewType === side ? 'all' : side

/** On the pitch, any team leaves a pinned view. */
export const toggleSideOnPitch = (viewType: LineupViewType | null, side: GameSide): LineupViewType =>
  !viewType || viewType === 'all' ? side : 'all'

/** Before the day of the game, coaches convene first, unless they compose on the pitch already. */
export const shouldShowStarterFirst = ({ event }: GameV2, isPitchShown: boolean, now: ConfigType) =>
  isPitchShown || !event.startDate || !dayjs(event.startDate).isAfter(dayjs(now).endOf('day'))

export const mapPlayersByUser = (players: GamePlayer[]): Record<string, GamePlayer | undefined> =>
  Object.fromEntries(players.map((player) => [getUserId(player), player]))

export const mapPlayersByPosition = (
  positions: GamePlayerPosition[],
  players: Record<string, GamePlayer | undefined>,
): Record<string, GamePlayer | undefined> =>
  Object.fromEntries(positions.map(({ userId, positionId }) => [positionId, players[userId]]))
