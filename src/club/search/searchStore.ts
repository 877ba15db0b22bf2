/*
 * Keeps one search item for each search id, and the picks made for other screens. Typed text is
 * stored by `onSearchByTxt`, which starts `onSearchScouting` if the text differs from the last one
 * searched. That action first writes text and filters to the item, then builds the request from
 * the item, and stores the answer only if the item still waits for that text. Changed filters and
 * a refresh take the same way but skip the comparison. The filters of the global search are also
 * kept in the user's preferences.
 */
import type { APIClient } from '#/api/APIClient'
import { onSearchScoutingData } from '#/api/services/scouting'
import { FullTextUnifiedDataType, type SportId } from '#/model/enums'
import { userPreferences } from '#/session/PreferenceManager'
import { retrieveAvailableOfficialSources } from '#/session/profile/featureAccess'
import type { PermissionMap } from '#/session/profile/permissions'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { SearchActions, SearchEntity, SearchFilters, SearchMapItem, SearchState } from './SearchContext'
import {
  createSearchItem,
  DEFAULT_SEARCH_ENTITY_TYPES,
  GLOBAL_SEARCH_ID,
  getSearchLimit,
  openSearchItem,
  transformFiltersToInput,
} from './searchRules'

export type SearchProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  sportId: SportId | null
  permissions: PermissionMap | null
  /** Asked for what the service knows of players and teams beside their names. */
  onFindEntities?: (playerIds: string[], teamIds: string[], force?: boolean) => void
}

const filtersPreference = 'mobile.app.search.global.filters'

export const getInitialItemState = (
  { accountSubscriptionId }: SearchProps,
  { availableOfficialSources }: SearchState,
  searchId: string,
): SearchMapItem => {
  // Only the global search of an account with a subscription starts from stored filters; the
  // others start with every available source and the default types.
  const isKept = accountSubscriptionId && searchId === GLOBAL_SEARCH_ID
  const stored = isKept ? userPreferences.get<Partial<SearchFilters> | null>(filtersPreference) : null
  return createSearchItem(availableOfficialSources, stored)
}

const without = <Value>(entries: Record<string, Value>, id: string) =>
  Object.fromEntries(Object.entries(entries).filter(([key]) => key !== id))

type StepContext = { s: Readonly<SearchState>; p: SearchProps }

/**
 * For an unknown id the item is made up on the spot and isn't in the map until `changeItem` writes
 * it.
 */
const getItem = ({ s, p }: StepContext, searchId: string) =>
  s.searchMap[searchId] ?? getInitialItemState(p, s, searchId)

/** Changes the search, or begins it. */
const changeItem = (context: StepContext, searchId: string, changes: Partial<SearchMapItem>) => ({
  searchMap: { ...context.s.searchMap, [searchId]: { ...getItem(context, searchId), ...changes } },
})

export const searchConfig: StoreConfig<SearchState, SearchProps, SearchActions> = {
  name: 'SearchContext',
  getInitialState: ({ permissions }) => ({
    availableOfficialSources: retrieveAvailableOfficialSources(permissions),
    searchMap: {},
    selectionMap: {},
  }),
  // Joined into a string, equal lists of sources compare as equal, which separate arrays would not
  // by identity.
  getOwner: ({ accountSubscriptionId, sportId, permissions }) => [
    accountSubscriptionId,
    sportId,
    retrieveAvailableOfficialSources(permissions).join(),
  ],
  actions: {
    onInitialize: {
      effects: ({ s, p, args: [searchId, types, text] }) => {
        const fresh = getInitialItemState(p, s, searchId)
        // An empty list of types counts as none given.
        const wanted = types?.length ? types : DEFAULT_SEARCH_ENTITY_TYPES
        const current = s.searchMap[searchId] ?? fresh
        const item = openSearchItem(current, fresh, s.availableOfficialSources, wanted, text ?? '')
        return { searchMap: { ...s.searchMap, [searchId]: item } }
      },
      sideEffects: ({ s, a, clearError, args: [searchId, , text] }) => {
        // Another screen's search has failed, not this one's.
        clearError('onSearchScouting')
        // Passes the text as stored, already trimmed. If the item was kept with this text as its
        // last search, no new request follows.
        if (text) a.onSearchByTxt(searchId, s.searchMap[searchId]?.searchTxt ?? '')
      },
    },

    onSearchByTxt: {
      // Only the text changes here, so the earlier results stay until another answer replaces
      // them, even when the text is emptied.
      effects: ({ s, p, args: [searchId, text] }) => changeItem({ s, p }, searchId, { searchTxt: text.trim() }),
      sideEffects: ({ s, a, args: [searchId] }) => {
        const { searchTxt, prevSearchTxt } = s.searchMap[searchId] ?? {}
        // 'cas' followed by 'cas ' searches once.
        if (searchTxt && searchTxt !== prevSearchTxt) a.onSearchScouting(searchId, searchTxt)
      },
    },

    onSearchScouting: {
      isErrorManaged: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      // Runs before the request. `prevSearchTxt` is set at the start and not on the answer, so the
      // same text typed meanwhile starts no second request, and `effects` can tell which text the
      // item waits for. Types given here stay in the item's filters for later searches.
      preEffects: ({ s, p, args: [searchId, text, types] }) => {
        const item = getItem({ s, p }, searchId)
        const searchTxt = (text ?? item.searchTxt).trim()
        const filters = types?.length ? { ...item.filters, types } : item.filters
        return changeItem({ s, p }, searchId, { searchTxt, prevSearchTxt: searchTxt, filters })
      },
      getPromise: ({ s, p, args: [searchId] }) => {
        // Reads what `preEffects` has just written, so a call without a text or types uses the
        // stored ones.
        const { searchTxt: query, filters } = getItem({ s, p }, searchId)
        if (!query) return null
        const input = transformFiltersToInput(query, filters, p.sportId)
        const answer = onSearchScoutingData<SearchEntity>(p.dao, input, getSearchLimit(filters.types))
        // The query travels with the results, because the item's text may have changed by the time
        // they arrive.
        return answer.then(({ results }) => ({ query, results: results ?? [] }))
      },
      // If the item was removed, the comparison fails; without it `changeItem` would create the
      // item again. An item reopened after 'river' was searched has an empty `prevSearchTxt` and
      // stays as it is too.
      effects: ({ s, p, args: [searchId], res: { query, results } }) =>
        // The screen that asked may have closed, and another one opened under the same id.
        s.searchMap[searchId]?.prevSearchTxt === query
          ? changeItem({ s, p }, searchId, { searchEntities: results, isDirty: true })
          : null,
      // Passes on the ids of players and teams only; for competitions nothing more is asked.
      sideEffects: ({ p, res: { results }, args: [, , , force] }) => {
        const listIds = (type: FullTextUnifiedDataType) =>
          results.filter((result) => result.type === type).map(({ id }) => id)
        p.onFindEntities?.(listIds(FullTextUnifiedDataType.Player), listIds(FullTextUnifiedDataType.Team), force)
      },
    },

    onChangeFilters: {
      // Merges, so a caller may give only the filters that change.
      effects: ({ s, p, args: [searchId, filters] }) =>
        changeItem({ s, p }, searchId, { filters: { ...getItem({ s, p }, searchId).filters, ...filters } }),
      sideEffects: ({ s, a, args: [searchId] }) => {
        const { searchTxt, filters } = s.searchMap[searchId] ?? {}
        // Calls the search directly, since the text is the same as before and `onSearchByTxt`
        // would skip it.
        if (searchTxt) a.onSearchScouting(searchId, searchTxt)
        // Stores the merged filters and not just the change, also when there is no text to search.
        if (searchId === GLOBAL_SEARCH_ID) userPreferences.set(filtersPreference, filters)
      },
    },

    onRefresh: {
      isErrorManaged: true,
      // The nulls stand for the stored text and types, and the last argument forces the data of
      // those found to load anew. Without a text the result is empty and nothing is requested.
      getPromise: async ({ s, a, args: [searchId] }) =>
        s.searchMap[searchId]?.searchTxt.trim() ? a.onSearchScouting(searchId, null, null, true) : [],
    },

    onRemoveSearchMapItem: ({ s, args: [searchId] }) =>
      searchId === GLOBAL_SEARCH_ID ? null : { searchMap: without(s.searchMap, searchId) },

    // The argument replaces a `fromUser` inside the selection, even if it is left out.
    onSetSelectionMap: ({ s, args: [selectionId, selection, fromUser] }) => ({
      selectionMap: { ...s.selectionMap, [selectionId]: { ...selection, fromUser } },
    }),

    // An unknown id returns null, which spares a new map with the same content.
    onRemoveSelectionInMap: ({ s, args: [selectionId] }) =>
      selectionId in s.selectionMap ? { selectionMap: without(s.selectionMap, selectionId) } : null,
  },
}
