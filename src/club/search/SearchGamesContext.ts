import type { GameSearchItem } from '#/club/scouting-players/upcomingGames'
import type { FullTextUnifiedDataType, GameLookup } from '#/model/enums'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

type Sides = { home?: number | null; away?: number | null }
export type FoundEntityGame = GameSearchItem & { eventId: string; score?: Sides | null; penaltyScore?: Sides | null }

export type SearchGamesState = {
  /** Those to come, then the past ones. */
  games: FoundEntityGame[]
  pastGames: FoundEntityGame[]
  futureGames: FoundEntityGame[]
  /** Of one search, unless it says otherwise. */
  numberOfGames: number
  /** Parts the past from the future. */
  refDate: string
}

type Id = string | null
type Type = FullTextUnifiedDataType | null

/** All reject on failure. An entity left out is that of the provider. */
export type SearchGamesActions = {
  onSearchGame: (entityId?: Id, entityType?: Type, lookup?: GameLookup, limit?: number | null) => FoundEntityGame[]
  onLazySearchAllGames: (
    force?: boolean,
    entityId?: Id,
    entityType?: Type,
    pastCount?: number,
    futureCount?: number,
  ) => FoundEntityGame[]
  onChangeParams: (numberOfGames?: number, refDate?: string) => void
}

export type SearchGamesValue = StoreValue<SearchGamesState, SearchGamesActions>

/** The official games of a player, a team or a competition. Each screen that shows some has its own. */
export const SearchGamesContext = createStoreContext<SearchGamesValue>()

export const useSearchGames = <Slice>(select: (games: SearchGamesValue) => Slice): Slice =>
  useStoreSlice(SearchGamesContext, select)
