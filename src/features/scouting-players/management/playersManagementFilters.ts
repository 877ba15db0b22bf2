/*
 * Defines the filters and sort order of the managed players, and turns stored preferences back
 * into valid ones. Reading never fails on missing or unknown values: each one falls back on its
 * own, so one bad entry does not cost the others. The pure helpers at the end tell whether
 * anything is filtered and keep a range of birth years in order.
 */
import { Gender, PlayerLaterality, SortDirection } from '#/model/enums'
import { getSportGroupsBySport } from '#/model/positions'
import { PlayerManagementSortField } from '#/model/scoutingEnums'

/** Whole years; both count. */
export type YearRange = { start: number; end: number }

/**
 * An empty array or null means that the filter is off. isFiltered relies on this, so a new filter
 * has to use one of the two.
 */
export type PlayersManagementFilters = {
  statuses: string[]
  positionGroupIds: string[]
  nationalityCountryCodes: string[]
  laterality: PlayerLaterality | null
  gender: Gender | null
  birthYearRange: YearRange | null
}

export type PlayersManagementSort = { field: PlayerManagementSortField; direction: SortDirection }

/** What the user's preferences hold; other versions of the app may have written it. */
export type StoredChoices = {
  filters?: Partial<PlayersManagementFilters> | null
  sort?: Partial<PlayersManagementSort> | null
} | null

/**
 * One shared object serves every reset, so it must be copied, not modified.
 */
export const noFilters: PlayersManagementFilters = {
  statuses: [],
  positionGroupIds: [],
  nationalityCountryCodes: [],
  laterality: null,
  gender: null,
  birthYearRange: null,
}

/**
 * Keeps the stored order and treats null or undefined as an empty list. If only '4' is known,
 * ['4', '3001'] becomes ['4'].
 */
export const keepKnown = (stored: string[] | null | undefined, known: readonly string[]) =>
  (stored ?? []).filter((value) => known.includes(value))

/**
 * Returns the enum's own value when the stored one equals it, and undefined for anything else,
 * such as 'Sideways' for a laterality.
 */
const findValue = <Value extends string>(values: Record<string, Value>, stored: unknown): Value | undefined =>
  Object.values(values).find((value) => value === stored)

/** Statuses and countries stay as they are stored: which of them still exist is known only once both have loaded. */
export const readStoredFilters = (
  stored: StoredChoices | undefined,
  sportId: string | null | undefined,
): PlayersManagementFilters => {
  // The fallback covers absent preferences as well as filters stored as null.
  const { statuses, positionGroupIds, nationalityCountryCodes, laterality, gender, birthYearRange } =
    stored?.filters ?? {}
  // Position groups can be checked at once, since they depend only on the sport. A range with one
  // end survives as it is, so { start: 2001 } stays without an end, while one with neither becomes
  // null.
  return {
    statuses: statuses ?? [],
    positionGroupIds: keepKnown(positionGroupIds, getSportGroupsBySport(sportId)),
    nationalityCountryCodes: nationalityCountryCodes ?? [],
    laterality: findValue(PlayerLaterality, laterality) ?? null,
    gender: findValue(Gender, gender) ?? null,
    birthYearRange: birthYearRange?.start || birthYearRange?.end ? birthYearRange : null,
  }
}

/**
 * Field and direction fall back separately: an unknown field stored with 'desc' gives the last
 * name, still descending.
 */
export const readStoredSort = (stored: StoredChoices | undefined): PlayersManagementSort => ({
  field: findValue(PlayerManagementSortField, stored?.sort?.field) ?? PlayerManagementSortField.LastName,
  direction: findValue(SortDirection, stored?.sort?.direction) ?? SortDirection.Ascending,
})

export const isFiltered = (filters: PlayersManagementFilters) =>
  Object.values(filters).some((value) => (Array.isArray(value) ? value.length > 0 : value !== null))

/** Moving one end past the other takes the other along. */
export const changeStartYear = (range: YearRange | null, start: number): YearRange => ({
  start,
  end: Math.max(start, range?.end || start),
})
/**
 * With 2000–2005, an end of 1995 gives 1995–1995. A missing or zero start takes the chosen year,
 * which is why this uses || and not ??.
 */
export const changeEndYear = (range: YearRange | null, end: number): YearRange => ({
  start: Math.min(end, range?.start || end),
  end,
})
