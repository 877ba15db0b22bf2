/*
 * Defines the store behind a country's list: its state, its inputs and the actions that load,
 * search and filter. Loading fetches competitions and national teams side by side and merges them
 * into countryEntities. A text search asks the scouting service instead and writes to
 * searchEntities, so the loaded list survives it. The filter is kept as a plain value and does not
 * change either list.
 */
import type { APIClient } from '#/api/APIClient'
import { onGetCountryNationalTeams, onSearchCompetitions } from '#/api/services/clubDatabase'
import { onSearchScoutingData } from '#/api/services/scouting'
import type { SearchEntity } from '#/club/search/SearchContext'
import {
  CompetitionFormat,
  CompetitionType,
  FullTextUnifiedDataType,
  type OfficialSource,
  type SportId,
} from '#/model/enums'
import { ConflictPolicy, type StoreConfig } from '#/store/useLocalStore'
import { CountryEntityType } from '../entityTypes'
import {
  type CountryCompetition,
  type CountryEntity,
  mergeEntities,
  transformSearchCompetitionToCountryEntity,
} from './countryEntities'

export type CountryState = {
  /** Competitions, then national teams. */
  countryEntities: CountryEntity[]
  /** What the last search beyond the list has found. */
  searchEntities: CountryEntity[]
  filterBy: CountryEntityType
  /** The country has more competitions than the list holds. */
  exceedTotal: boolean
}

/**
 * The inputs an action finds under p. A missing countryCode becomes an empty string in the
 * actions, so callers should supply it before loading.
 */
type Props = {
  dao: APIClient
  accountSubscriptionId: string | null
  sportId: SportId | null
  /** By which competitions and national teams name the country. */
  countryCode?: string
  availableOfficialSources?: OfficialSource[] | null
}

/**
 * Return types name the value an action finally yields; the loading and searching ones below
 * produce it through a promise.
 */
type Actions = {
  onGetEntities: () => CountryEntity[]
  /** Rejects on failure. */
  onGetCompetitions: () => CountryCompetition[]
  onGlobalSearchCompetitions: (text: string) => CountryEntity[]
  onFiltersChange: (filter: CountryEntityType) => void
  onSetExceedTotal: (exceedTotal: boolean) => void
}

/**
 * Serves both as the page size and as the threshold for exceedTotal, so the two cannot drift
 * apart.
 */
const limit = 50
const { League, Cup, SuperCup } = CompetitionFormat

export const countryCompetActions: StoreConfig<CountryState, Props, Actions> = {
  name: 'CountryCompetitions',
  isErrorManaged: true,
  getInitialState: () => ({
    countryEntities: [],
    searchEntities: [],
    filterBy: CountryEntityType.All,
    exceedTotal: false,
  }),
  initialActionsMarkedLoading: ['onGetEntities'],
  actions: {
    onGetCompetitions: {
      rejectPromiseOnError: true,
      getPromise: async ({ a, p: { dao, accountSubscriptionId, sportId, countryCode = '' } }) => {
        // Leagues and cups are searched separately, which gives each group its own page of 50 and
        // keeps many cups from crowding out the leagues.
        const search = async (competitionFormats: CompetitionFormat[]) => {
          const filter = {
            competitionType: CompetitionType.Club,
            countryIds: [countryCode],
            competitionFormats,
            pagination: { offset: 0, limit },
          }
          const found = await onSearchCompetitions(dao, accountSubscriptionId, filter, sportId)
          // The total is compared per search, not as a sum: 30 leagues and 40 cups both fit and
          // raise nothing, while 51 leagues do. A missing total counts as 0.
          if ((found.pagination?.total ?? 0) > limit) a.onSetExceedTotal(true)
          return found.competitions ?? []
        }
        // Promise.all keeps the sequence of its inputs, so leagues precede cups. That still shows
        // after mergeEntities for competitions of equal order, since its sort is stable.
        return (await Promise.all([search([League]), search([Cup, SuperCup])])).flat()
      },
    },

    onGetEntities: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ a, p: { dao, accountSubscriptionId, countryCode = '' } }) => {
        // Competitions are loaded through the store's own action, which rejects on failure. A
        // failure of either request therefore fails the whole load, and no half-filled list is
        // merged.
        const [competitions, { teams }] = await Promise.all([
          a.onGetCompetitions(),
          onGetCountryNationalTeams(dao, accountSubscriptionId, countryCode),
        ])
        return mergeEntities(competitions, teams)
      },
      effects: ({ res }) => ({ countryEntities: res }),
    },

    onGlobalSearchCompetitions: {
      conflictPolicy: ConflictPolicy.KEEP_LAST,
      getPromise: async ({ s, p: { dao, sportId, countryCode = '', availableOfficialSources }, args: [text] }) => {
        const query = text.trim()
        // Text that is blank after trimming sends no request and yields the loaded list, so
        // clearing the search field brings back the country's entities.
        if (!query) return s.countryEntities
        // The search filter takes a single format, hence one request per format, each with its own
        // limit of 50.
        const search = (format: CompetitionFormat) =>
          onSearchScoutingData<SearchEntity>(
            dao,
            {
              query,
              types: [FullTextUnifiedDataType.CompetitionV2],
              includeAccountData: false,
              sources: availableOfficialSources ?? [],
              sportIds: sportId ? [sportId] : [],
              competitionFilters: { countryIds: [countryCode], format, type: CompetitionType.Club },
            },
            limit,
          )
        // Results stay grouped as leagues, cups, supercups, whichever answer arrives first. One
        // failed search rejects all three.
        const found = await Promise.all([League, Cup, SuperCup].map(search))
        return transformSearchCompetitionToCountryEntity(found.flatMap(({ results }) => results ?? []))
      },
      effects: ({ res }) => ({ searchEntities: res }),
    },

    // Reducers return just the changed part of the state. Since the entities are untouched,
    // switching the filter needs no request.
    onFiltersChange: ({ args: [filterBy] }) => ({ filterBy }),
    onSetExceedTotal: ({ args: [exceedTotal] }) => ({ exceedTotal }),
  },
}
