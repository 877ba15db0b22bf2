/*
 * Configures a store that holds the past and the future games of one entity.
 * `onLazySearchAllGames` runs `onSearchGame` once for each side in parallel; each run fills its
 * own list, and the joined answers become `games`. Both sides are cut at the same `refDate`, which
 * stays as it is until `onChangeParams` replaces it and forces a new search.
 */
import type { APIClient } from '#/api/APIClient'
import { NotFoundError } from '#/api/errors'
import { computeSearchGamesInput } from '#/api/helpers/conversions'
import { onSearchAccountGames } from '#/api/services/games'
import type { GameSearchItem } from '#/club/games/gameSearchRecords'
import { type FullTextUnifiedDataType, GameLookup, type SportId } from '#/model/enums'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import type { SearchGamesActions, SearchGamesState } from './SearchGamesContext'

export type SearchGamesProps = {
  dao: APIClient
  accountSubscriptionId: string | null
  sportId: SportId | null
  entityId?: string
  entityType?: FullTextUnifiedDataType
  numberOfGames?: number
  now?: string
}

const defaultNumberOfGames = 10

export const searchGamesConfig: StoreConfig<SearchGamesState, SearchGamesProps, SearchGamesActions> = {
  name: 'SearchGamesContext',
  // A count of 0 is taken as none given and becomes 10.
  getInitialState: ({ numberOfGames, now }) => ({
    games: [],
    pastGames: [],
    futureGames: [],
    numberOfGames: numberOfGames || defaultNumberOfGames,
    refDate: now || new Date().toISOString(),
  }),
  actions: {
    // Runs for the past and the future at once: both outcomes count.
    onSearchGame: {
      rejectPromiseOnError: true,
      // Arguments go before props. The casts hide a missing entity from the compiler, so one of
      // the two has to supply it. Unlike the initial count, a `limit` of 0 is passed on.
      getPromise: async ({ s, p, args: [entityId, entityType, lookup = GameLookup.Past, limit] }) => {
        const input = computeSearchGamesInput(
          (entityId || p.entityId) as string,
          (entityType || p.entityType) as FullTextUnifiedDataType,
          lookup,
          limit ?? s.numberOfGames,
          s.refDate,
        )
        try {
          const { games } = await onSearchAccountGames<GameSearchItem>(p.dao, p.accountSubscriptionId, input, p.sportId)
          return games ?? []
        } catch (error) {
          // Nothing found on one side must not reject, or `Promise.all` below would lose the games
          // of the other side too.
          if (error instanceof NotFoundError) return []
          throw error
        }
      },
      // The default of `getPromise` doesn't reach these arguments; a missing `lookup` still lands
      // in the past games.
      effects: ({ res, args: [, , lookup] }) =>
        lookup === GameLookup.Future ? { futureGames: res } : { pastGames: res },
    },
    onLazySearchAllGames: {
      isErrorManaged: true,
      rejectPromiseOnError: true,
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ s, a, args: [force, entityId, entityType, pastCount, futureCount] }) => {
        // The kept list is returned without a look at the other arguments, so another entity or
        // count needs `force`. An empty list is searched again.
        if (!force && s.games.length > 0) return s.games
        const [past, future] = await Promise.all([
          a.onSearchGame(entityId, entityType, GameLookup.Past, pastCount),
          a.onSearchGame(entityId, entityType, GameLookup.Future, futureCount),
        ])
        return [...(future ?? []), ...(past ?? [])]
      },
      effects: ({ res }) => ({ games: res }),
    },
    onChangeParams: {
      effects: ({ s, args: [numberOfGames, refDate] }) => ({
        numberOfGames: numberOfGames || s.numberOfGames,
        refDate: refDate || s.refDate,
      }),
      // The screen shows the failure.
      sideEffects: ({ a }) => void a.onLazySearchAllGames(true).catch(() => undefined),
    },
  },
}
