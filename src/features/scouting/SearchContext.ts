import { createStoreContext, useStoreSlice } from '#/store/storeContext'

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
  /** For teams. */
  teamData?: { logoUrl?: string | null } | null
  /** For competitions. */
  competitionData?: { logoUrl?: string | null; countryId?: string | null } | null
  /** For players. */
  playerData?: {
    userId: string
    firstName?: string | null
    lastName?: string | null
    positionGroupId?: string | null
    nickName?: string | null
    shirtNumber?: number | null
  } | null
}

export type SearchValue = {
  /** By the key that the search was opened with. */
  selectionMap: Record<string, SelectedSearchResult | undefined>
  onRemoveSelectionInMap: (selectionId: string) => void
}

/** Hands back what was picked in the global search. It rests until its provider is built. */
export const SearchContext = createStoreContext<SearchValue>({
  selectionMap: {},
  onRemoveSelectionInMap: () => undefined,
})

export const useSearch = <Slice>(select: (search: SearchValue) => Slice): Slice => useStoreSlice(SearchContext, select)
