/*
 * Defines what the page of one scouted player shares with its tabs: the inputs, the loaded state
 * and the actions in one flat value. Components read it through a selector.
 */
import type { ScoutingPlayerRecord } from '#/api/services/scouting'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type ScoutingPlayerInputs = { userId: string; onGoBack: () => void }

export type ScoutingPlayerState = {
  /**
   * Null until the first answer, and again after the user id changes, so readers have to allow for
   * it.
   */
  rawPlayer: ScoutingPlayerRecord | null
  upcomingTeamGames: GameSearchItem[]
}

export type ScoutingPlayerActions = {
  onGetPlayer: () => ScoutingPlayerRecord
  onLazyGetTeamCalendar: (force?: boolean) => GameSearchItem[]
}

export type ScoutingPlayerValue = ScoutingPlayerInputs & StoreValue<ScoutingPlayerState, ScoutingPlayerActions>

/** The scouted player whose page is open. */
export const ScoutingPlayerContext = createStoreContext<ScoutingPlayerValue>()

export const useScoutingPlayer = <Slice>(select: (player: ScoutingPlayerValue) => Slice): Slice =>
  useStoreSlice(ScoutingPlayerContext, select)
