/*
 * Turns the filters chosen for competitions into the body of a search, and tells whether they
 * narrow anything. Lists without entries are left out of the body.
 */
import type { CompetitionFilter } from '#/api/services/clubDatabase'

export type AccountCompetitionsFilters = Omit<CompetitionFilter, 'pagination' | 'sources' | 'sportIds'>

const lists = ['competitionFormats', 'confederations', 'countryIds', 'userIds'] as const

export const computeCompetitionFilterForInput = (
  filters?: AccountCompetitionsFilters | null,
  pagination = { offset: 0, limit: 30 },
): CompetitionFilter => {
  const { name, competitionType } = filters ?? {}
  return {
    pagination,
    // An empty name is sent too.
    ...(typeof name === 'string' && { name }),
    ...(competitionType && { competitionType }),
    ...Object.fromEntries(lists.flatMap((key) => (filters?.[key]?.length ? [[key, filters[key]]] : []))),
    sources: [],
  }
}

/**
 * Goes by length, so an empty name, an empty list and null do not count: { name: '', countryIds:
 * ['x'] } is active through the country alone.
 */
export const hasActiveAccountCompetitionsFilters = (filters?: AccountCompetitionsFilters | null): boolean =>
  Object.values(filters ?? {}).some((value) => Boolean(value?.length))
