/*
 * Searches the library page by page and decides when two searches are the same. A search turns the
 * filters and the session's surroundings into the request's input, sends it, and converts the
 * answer into a page with its totals. The comparisons work on serialized filters with sorted
 * lists, so the order in which tags, authors or sources were chosen makes no difference.
 */
import type { APIClient } from '#/api/APIClient'
import { type ExerciseFilters, getExoSourcesFromFilterSources, searchExercises } from '#/api/services/exercises'
import type { FoundExercise } from '#/club/exercises/exerciseRecords'
import { ExerciseSourceType, Products, type SportId } from '#/model/enums'
import type { ExercisePage, ExerciseSearchFilters } from './ExerciseContext'
import type { LibrarySection } from './exerciseConfiguration'
import { convertExercisesFromSearchV2 } from './exerciseConverters'

/**
 * Used both as the request's limit and to count the pages; if the two differed, the last pages
 * would be missed or asked for in vain.
 */
const PAGE_SIZE = 20

export type SearchSurroundings = {
  dao: APIClient
  /** The session's. */
  locale: string
  sportId: SportId | null
  club?: { clubId: string } | null
  product: Products | null
}

type SectionFilters = { section?: LibrarySection; subSections: Record<string, boolean | undefined> }

/**
 * Only sources that are switched on are kept: one true and one false give a record with a single
 * key. The club's section has no sources.
 */
export const convertFiltersToSources = ({ section, subSections }: SectionFilters): Record<string, boolean> =>
  section === 'community'
    ? Object.fromEntries(Object.keys(subSections).flatMap((key) => (subSections[key] ? [[key, true]] : [])))
    : {}

/**
 * Sorts a copy, so comparing doesn't reorder the caller's filters. Null and undefined pass
 * through.
 */
const sortTexts = (texts: string[] | null | undefined) => texts && [...texts].sort()

/** The teams don't count. */
export const serializeFilters = (filters: ExerciseSearchFilters | null | undefined): string =>
  filters
    ? JSON.stringify({
        duration: filters.duration,
        tags: sortTexts(filters.tags),
        sort: filters.sort,
        personnal: filters.personnal,
        locale: filters.locale,
        club: filters.club,
        title: filters.title,
        authorIds: sortTexts(filters.authorIds),
        sources: sortTexts(Object.keys(filters.sources))?.map((key) => ({ key, val: filters.sources[key] })),
      })
    : ''

/**
 * Two absent filters are the same. A field that is undefined equals one left out, since JSON drops
 * it, but null doesn't.
 */
export const isSameFilters = (...[one, other]: Parameters<typeof serializeFilters>[0][]) =>
  serializeFilters(one) === serializeFilters(other)

type Ids = string[] | null | undefined

/**
 * Null equals an empty list. Repeats count, so a list with an id twice differs from one with it
 * once.
 */
export const isSameIds = (one: Ids, other: Ids) =>
  JSON.stringify(sortTexts(one ?? [])) === JSON.stringify(sortTexts(other ?? []))

export const convertFiltersToInput = (
  filters: ExerciseSearchFilters,
  page: number,
  { sportId, club, product }: Omit<SearchSurroundings, 'dao' | 'locale'>,
): ExerciseFilters => {
  const { duration, sort, personnal, title, tags, authorIds, locale, teamIds } = filters
  // The premium flag below depends on this converted list, not on the chosen filters: with
  // community alone it is empty, so a Pro club still gets the flag.
  const sources = getExoSourcesFromFilterSources(filters.sources)
  return {
    duration,
    sort,
    personnal,
    title,
    tags,
    authorIds,
    sources,
    page,
    limit: PAGE_SIZE,
    sportId,
    locale,
    community: Boolean(filters.sources[ExerciseSourceType.Community]),
    hasSourcePremium: product === Products.Pro && sources.length === 0,
    clubId: filters.club ? club?.clubId : null,
    teamIds,
  }
}

export const searchExercisesPromise = async (
  filters: ExerciseSearchFilters,
  page: number,
  surroundings: SearchSurroundings,
): Promise<ExercisePage> => {
  const { dao, locale } = surroundings
  const input = convertFiltersToInput(filters, page, surroundings)
  const answer = await searchExercises<FoundExercise>(dao, input, locale)
  const { total } = answer
  // Written as a negation so that a missing total also ends here, where a plain check for zero
  // would let it through and make the number of pages NaN.
  if (!(total > 0)) return { exercises: [], currentPage: 1, totalPages: 0, totalExercises: 0 }
  return {
    exercises: convertExercisesFromSearchV2(answer),
    currentPage: page,
    totalPages: Math.ceil(total / PAGE_SIZE),
    totalExercises: total,
  }
}
