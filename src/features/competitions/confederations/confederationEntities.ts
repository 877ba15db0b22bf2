/*
 * Brings competitions and countries into one shape, so that a single list can show, search and
 * filter them. The merge fixes the order, and the type it sets on each entity is what the filter
 * later compares.
 */
import type { AccountCompetition } from '#/api/services/clubDatabase'
import type { Country } from '#/api/services/scouting'
import { translateScouting } from '#/i18n/toolkit'
import { compareBy } from '#/model/compareTexts'
import { ConfederationEntityType } from '../entityTypes'

export type ConfederationEntity = {
  /** Of a country, its code. */
  id: string
  name: string
  logoUrl?: string | null
  emoji?: string | null
  type: Exclude<ConfederationEntityType, 'all'>
}

type ListedCompetition = Pick<AccountCompetition, 'id' | 'name' | 'logoUrl' | 'order'>

/** The confederation's own competitions, then its countries. */
export const mergeCompetitionsOutput = (
  competitions: ListedCompetition[],
  countries: Omit<Country, 'kvCountryCode'>[],
): ConfederationEntity[] => {
  // A competition without an order goes last: orders 2, none and 1 come out as 1, 2 and none. An
  // order of 0 is kept.
  const getOrder = ({ order }: ListedCompetition) => order ?? Number.MAX_SAFE_INTEGER
  // The competitions are copied first because sort changes its array in place; the countries need
  // no copy, as map has already made a new array.
  return [
    ...[...competitions]
      .sort((one, other) => getOrder(one) - getOrder(other))
      .map(({ id, name, logoUrl }) => ({ id, name, logoUrl, type: ConfederationEntityType.Competition })),
    ...countries
      .map(({ code, name, logoUrl, emoji }) => ({
        id: code,
        name,
        logoUrl,
        emoji,
        type: ConfederationEntityType.Country,
      }))
      .sort(compareBy(({ name }) => name)),
  ]
}

/** Unlike the search it follows the chosen button. */
export const filtersCompetitions = (filterBy: string | null | undefined, entities: ConfederationEntity[]) => {
  // No filter at all gives an empty list, unlike the "all" filter.
  if (!filterBy) return []
  // A value that is neither kind, "all" among them, returns the entities unfiltered.
  const isKind = filterBy === ConfederationEntityType.Competition || filterBy === ConfederationEntityType.Country
  return isKind ? entities.filter(({ type }) => type === filterBy) : entities
}

export const computeFilterTitle = (kind: string): string => {
  if (kind === ConfederationEntityType.All) return translateScouting('all')
  return translateScouting(`entities.${kind}`, undefined, kind)
}
