/*
 * Holds the rules of the search as functions without state: which types and sources a search
 * starts with, when an opening screen may go on with earlier results, how filters become a
 * request, and how results are grouped. The store applies them and keeps what they return. They
 * build new items and lists or hand back the given ones, and never change their arguments.
 */
import type { ScoutingSearch } from '#/api/services/scouting'
import { FullTextUnifiedDataType, type OfficialSource, type SportId } from '#/model/enums'
import { isValueInEnum } from '#/model/isValueInEnum'
import type { SearchEntity, SearchFilters, SearchMapItem } from './SearchContext'

export const GLOBAL_SEARCH_ID = 'global'

const { Player, Competition, CompetitionV2, Team } = FullTextUnifiedDataType

/**
 * Handed out as it is when no valid type is stored, so nobody may change this array in place.
 */
export const DEFAULT_SEARCH_ENTITY_TYPES: FullTextUnifiedDataType[] = [Player, CompetitionV2, Team]

/** Makes stored types fit: unknown ones go, and competitions have a new name. */
export const validateSearchTypesFilters = (types: readonly string[] | null | undefined): FullTextUnifiedDataType[] => {
  const known = (types ?? []).filter((type) => isValueInEnum(FullTextUnifiedDataType, type))
  // The set merges the old and the new name: ['competition', 'competition_v2'] gives
  // ['competition_v2'].
  const current = new Set(known.map((type) => (type === Competition ? CompetitionV2 : type)))
  return current.size > 0 ? [...current] : DEFAULT_SEARCH_ENTITY_TYPES
}

/**
 * Order doesn't matter. The lists must be free of duplicates, since only the length and one
 * direction are compared.
 */
const haveSameValues = (one: readonly unknown[], other: readonly unknown[]) =>
  one.length === other.length && one.every((value) => other.includes(value))

const areSearchTypesDefault = (types: readonly FullTextUnifiedDataType[]) =>
  haveSameValues(types, DEFAULT_SEARCH_ENTITY_TYPES)

export const areSearchFiltersEqual = (one: SearchFilters, other: SearchFilters): boolean =>
  haveSameValues(one.types, other.types) &&
  haveSameValues(one.sources, other.sources) &&
  one.includeAccountData === other.includeAccountData

/** The stored filters are those of the global search. */
export const createSearchItem = (
  availableSources: OfficialSource[],
  stored?: Partial<SearchFilters> | null,
): SearchMapItem => ({
  isDirty: false,
  searchTxt: '',
  prevSearchTxt: '',
  searchEntities: [],
  filters: {
    sources: stored?.sources?.filter((source) => availableSources.includes(source)) ?? availableSources,
    includeAccountData: stored?.includeAccountData ?? true,
    types: validateSearchTypesFilters(stored?.types),
  },
})

/** The search of a screen that opens. A search for the usual types goes on where it was, without its text. */
export const openSearchItem = (
  current: SearchMapItem,
  fresh: SearchMapItem,
  availableSources: OfficialSource[],
  types: FullTextUnifiedDataType[],
  text: string,
): SearchMapItem => {
  const searchTxt = text.trim()
  if (areSearchTypesDefault(types)) {
    // With equal filters the results and `prevSearchTxt` stay, so typing the last text again shows
    // them without a request. Changed filters begin anew.
    return { ...(areSearchFiltersEqual(current.filters, fresh.filters) ? current : fresh), searchTxt }
  }
  // A screen that asks for special types searches all available sources and the account's data,
  // whatever filters were set before.
  const filters: SearchFilters = { types, sources: availableSources, includeAccountData: true }
  // Here the text has to match as well; otherwise results of another text would show under the new
  // one.
  const isSame = areSearchFiltersEqual(current.filters, filters) && current.searchTxt === searchTxt
  return isSame ? current : { ...fresh, filters, searchTxt }
}

/**
 * The sport is sent only if teams or competitions are among the types; a search for players alone
 * goes without it.
 */
export const transformFiltersToInput = (
  query: string,
  { includeAccountData, types, sources }: SearchFilters,
  sportId: SportId | null,
): ScoutingSearch => ({
  query,
  includeAccountData: Boolean(includeAccountData),
  types: types ?? [],
  sources: sources ?? [],
  ...(sportId && (types.includes(CompetitionV2) || types.includes(Team)) && { sportIds: [sportId] }),
})

const limitPerType = 30
const highestLimit = 80

/**
 * One type gives 30 and two give 60, while three would give 90 and are cut to 80. An empty list
 * counts as one type.
 */
export const getSearchLimit = (types: readonly FullTextUnifiedDataType[]) =>
  Math.min(limitPerType * Math.max(types.length, 1), highestLimit)

export type SearchSection = { type: FullTextUnifiedDataType; data: SearchEntity[] }

/** In the order of their first results. Competitions are one section, under whichever of their names they come. */
export const groupEntityByType = (entities: SearchEntity[]): SearchSection[] => {
  // A map keeps the order of insertion, which makes the first result of a type decide the place of
  // its section.
  const sections = new Map<FullTextUnifiedDataType, SearchEntity[]>()
  for (const entity of entities) {
    // Only the key is changed, the entities keep their type. Results of competition_v2, team and
    // competition give two sections, the first with both competitions.
    const type = entity.type === CompetitionV2 ? Competition : entity.type
    sections.set(type, [...(sections.get(type) ?? []), entity])
  }
  return [...sections].map(([type, data]) => ({ type, data }))
}
