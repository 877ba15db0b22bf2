import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'
import type { PlayerCareer } from './careerRecords'

export type PlayerCareerState = { [List in keyof PlayerCareer]-?: NonNullable<PlayerCareer[List]> } & {
  /** Whose career it is; null before the first. */
  currentUserId: string | null
  /** The games that the history is to show alone. */
  selectedGameIds: string[]
}

/** Both loads reject on failure. */
export type PlayerCareerActions = {
  onGetPlayerCareer: (userId: string) => PlayerCareer
  /** Loads unless the user's career is there. */
  onLazyGetPlayerCareer: (userId: string) => PlayerCareer | undefined
  onSetSelectedGameIds: (gameIds: string[]) => void
}

export type PlayerCareerValue = StoreValue<PlayerCareerState, PlayerCareerActions>

/** A player's career, loaded once for all the tabs of a screen. */
export const PlayerCareerContext = createStoreContext<PlayerCareerValue>()

export const usePlayerCareer = <Slice>(select: (career: PlayerCareerValue) => Slice): Slice =>
  useStoreSlice(PlayerCareerContext, select)
