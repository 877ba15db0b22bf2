import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { Player } from '../playerRecords'

/** Over the player, by what the user may do in the player's teams. */
export type PlayerRights = {
  playerTeamIds: string[]
  /** Those that the user administers. */
  adminPlayerTeamIds: string[]
  hasMedicalPermissions: boolean
  hasParamedicalPermissions: boolean
  /** Medical or paramedical. */
  hasSomeMedicalPermissions: boolean
}

export type PlayerState = PlayerRights & {
  /** Null until the first load succeeds. */
  player: Player | null
}

export type PlayerActions = {
  /** Loads the player unless there is one, or anew when forced. Rejects on failure. */
  onGetPlayer: (force?: boolean) => Player
}

export type PlayerInputs = {
  playerId: string
  /** Leaves the screen. */
  onExit: () => void
}

export type PlayerValue = PlayerInputs & StoreValue<PlayerState, PlayerActions>

/** The player whose screen is open. */
export const PlayerContext = createStoreContext<PlayerValue>()

export const usePlayer = <Slice>(select: (player: PlayerValue) => Slice): Slice => useStoreSlice(PlayerContext, select)
