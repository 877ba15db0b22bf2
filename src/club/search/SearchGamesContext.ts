import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import type { FullTextUnifiedDataType, GameLookup } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

export type SearchGamesState = {
  /** Those to come, then the past ones. */
  games: GameSearchItem[]
  pastGames: GameSearchItem[]
  futureGames: GameSearchItem[]
  /** Of one search, unless it says otherwise. */
  numberOfGames: number
  /** Parts the past from the future. */
  refDate: string
}

type Id = string | null
type Type = FullTextUnifiedDataType | null

/** All reject on failure. An entity left out is that of the provider. */
export type SearchGamesActions = {
  onSearchGame: (entityId?: Id, entityType?: Type, lookup?: GameLookup, limit?: number | null) => GameSearchItem[]
  onLazySearchAllGames: (
    force?: boolean,
    entityId?: Id,
    entityType?: Type,
    pastCount?: number,
    futureCount?: number,
  ) => GameSearchItem[]
  onChangeParams: (numberOfGames?: number, refDate?: string) => void
}

export type SearchGamesValue = StoreValue<SearchGamesState, SearchGamesActions>

/** The official games of a player, a team or a competition. Each screen that shows some has its own. */
export const SearchGamesContext = createStoreContext<SearchGamesValue>()

export const useSearchGames = <Slice>(select: (games: SearchGamesValue) => Slice): Slice =>
  useStoreSlice(SearchGamesContext, select)
