import type { TeamSeasonPlayer } from '#/api/services/players'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type { TeamSeasonPlayer }
export type PlayerMap = Record<string, TeamSeasonPlayer | undefined>

export type PlayersState = {
  /** Of the season that the user has chosen. */
  players: TeamSeasonPlayer[]
  playersMap: PlayerMap
  /** Of the last season in which the account has teams. */
  currentSeasonPlayersMap: PlayerMap
  /** By team id; a player of several teams is in each. */
  currentSeasonTeamPlayersMap: Record<string, TeamSeasonPlayer[] | undefined>
}

export type PlayersDerivedState = {
  /** The chosen season's players by user id. */
  usersMap: PlayerMap
}

/** All reject on failure. Lazy ones load what isn't there, or anew when forced. */
export type PlayersActions = {
  onGetPlayers: () => TeamSeasonPlayer[]
  onLazyGetPlayers: (force?: boolean) => TeamSeasonPlayer[] | undefined
  onGetCurrentSeasonPlayers: () => TeamSeasonPlayer[]
  /** Gives nothing when the players are there. */
  onLazyGetCurrentSeasonPlayers: (force?: boolean) => TeamSeasonPlayer[] | undefined
  onUpdatePlayerStatus: (playerId: string, status: string) => { status?: string | null } | null
}

export type PlayersValue = StoreValue<PlayersState, PlayersActions, PlayersDerivedState>

/** The players whom a coach looks after; nobody else has any. */
export const PlayersContext = createStoreContext<PlayersValue>()

export const usePlayers = <Slice>(select: (players: PlayersValue) => Slice): Slice =>
  useStoreSlice(PlayersContext, select)
