import type { ScoutingUser } from '#/club/scouting/ScoutingContext'
import type { FullTextUnifiedDataType, OfficialSource } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { createStoreContext, useStoreSlice } from '#/store/storeContext'
import type { StoreValue } from '#/store/useLocalStore'

/** Somebody whom a scout has entered. */
export type ScoutingPlayer = {
  korvelUserId: string
  firstName?: string | null
  lastName?: string | null
  nickName?: string | null
  shirtNumber?: number | null
  positionGroupId?: string | null
}

/** What somebody picked in a search that was opened to choose. */
export type SelectedSearchResult = {
  id: string
  label: string
  type?: FullTextUnifiedDataType | 'game'
  /** For teams. */
  teamData?: Maybe<{
    id?: string
    name?: Maybe<string>
    countryCode?: Maybe<string>
    ageCategory?: Maybe<string>
    competitionType?: Maybe<string>
    gender?: Maybe<string>
    logoUrl?: Maybe<string>
    isOfficial?: boolean
  }>
  /** For competitions. */
  competitionData?: Maybe<{
    id?: string
    name?: Maybe<string>
    /** The country by its code or, without one, by its id. */
    countryCode?: Maybe<string>
    countryId?: Maybe<string>
    format?: Maybe<string>
    type?: Maybe<string>
    logoUrl?: Maybe<string>
    isOfficial?: boolean
  }>
  /** For clubs. */
  clubData?: Maybe<{
    name?: Maybe<string>
    countryCode?: Maybe<string>
    countryLabel?: Maybe<string>
    logoUrl?: Maybe<string>
    isOfficial?: boolean
  }>
  /** For players. */
  playerData?: Maybe<{
    userId: string
    firstName?: Maybe<string>
    lastName?: Maybe<string>
    positionGroupId?: Maybe<string>
    nickName?: Maybe<string>
    shirtNumber?: Maybe<number>
    birthDate?: Maybe<string>
    laterality?: Maybe<string>
    nationalityCountryCode?: Maybe<string>
    gender?: Maybe<string>
  }>
  /** Whose games were searched for it. */
  fromUser?: ScoutingUser | null
}

export type SearchEntity = SelectedSearchResult & { type: FullTextUnifiedDataType }

export type SearchFilters = {
  /** Searched besides the account's own data. */
  sources: OfficialSource[]
  includeAccountData: boolean
  types: FullTextUnifiedDataType[]
}

export type SearchMapItem = {
  /** A search has answered. */
  isDirty: boolean
  searchTxt: string
  /** The text of the last search that was started. */
  prevSearchTxt: string
  searchEntities: SearchEntity[]
  filters: SearchFilters
}

export type SearchState = {
  availableOfficialSources: OfficialSource[]
  /** By search id: the global search, or a search opened to choose. */
  searchMap: Record<string, SearchMapItem | undefined>
  /** By the key that the search was opened with. */
  selectionMap: Record<string, SelectedSearchResult | undefined>
}

export type SearchActions = {
  /** Prepares the search of a screen that opens. */
  onInitialize: (searchId: string, types?: FullTextUnifiedDataType[] | null, text?: string | null) => void
  onSearchByTxt: (searchId: string, text: string) => void
  /** Without a text it searches again. */
  onSearchScouting: (
    searchId: string,
    text?: string | null,
    types?: FullTextUnifiedDataType[] | null,
    /** What is known of those found is loaded anew. */
    force?: boolean,
  ) => { query: string; results: SearchEntity[] }
  onChangeFilters: (searchId: string, filters: Partial<SearchFilters>) => void
  onRefresh: (searchId: string) => unknown
  /** The global search stays. */
  onRemoveSearchMapItem: (searchId: string) => void
  onSetSelectionMap: (selectionId: string, selection: SelectedSearchResult, fromUser?: ScoutingUser | null) => void
  onRemoveSelectionInMap: (selectionId: string) => void
}

export type SearchValue = StoreValue<SearchState, SearchActions>

/** All that a screen needs that sends the user to choose something. */
export type SearchPicks = {
  selectionMap: SearchValue['selectionMap']
  onRemoveSelectionInMap: (selectionId: string) => void
}

/** The full-text search of the scouting service, and what was picked in it for another screen. */
export const SearchContext = createStoreContext<SearchValue>()

export const useSearch = <Slice>(select: (search: SearchValue) => Slice): Slice => useStoreSlice(SearchContext, select)
