import dayjs, { type ConfigType } from 'dayjs'
import type { GameContext } from '#/model/enums'

type DateRange = { startDate: string; endDate: string }

export type AccountGamesFilterSet = {
  /** Instants in ISO 8601, both included. */
  dateRange: DateRange
  teamIds?: string[]
  contexts?: GameContext[]
}

/** Last month and this one, unless a period is given. */
export const getAccountGamesDefaultDateRange = (
  dateRange?: Partial<DateRange> | null,
  now: ConfigType = new Date(),
): DateRange => {
  const { startDate, endDate } = dateRange ?? {}
  const isGiven = startDate && endDate
  return {
    startDate: (isGiven ? dayjs(startDate) : dayjs(now).subtract(1, 'month').startOf('month')).toISOString(),
    endDate: (isGiven ? dayjs(endDate) : dayjs(now).endOf('month')).toISOString(),
  }
}

export const computeInitialAccountGamesFilters = (
  saved?: AccountGamesFilterSet | null,
  now?: ConfigType,
): AccountGamesFilterSet => saved ?? { dateRange: getAccountGamesDefaultDateRange(null, now) }

export const computeAccountGamesFiltersToInput = (
  { dateRange, teamIds, contexts }: AccountGamesFilterSet,
  pagination: { offset: number; limit: number },
  availableContexts: GameContext[] | null | undefined,
  locale: string,
  now?: ConfigType,
) => {
  const { startDate: start, endDate: end } = getAccountGamesDefaultDateRange(dateRange, now)
  const chosen = contexts?.length
    ? contexts.filter((context) => availableContexts?.includes(context))
    : availableContexts
  return {
    locale,
    dateFilters: { dateRange: { pagination, start, end } },
    ...(teamIds?.length && { owningTeamIds: teamIds }),
    // An empty list finds nothing: no context is open to the user.
    contexts: chosen ?? [],
  }
}

const haveSameEntries = (one: string[] = [], other: string[] = []) =>
  one.length === other.length && one.every((entry) => other.includes(entry))

export const computeUnsavedFiltersFromLocalFilters = (
  contexts: GameContext[] | undefined,
  teamIds: string[] | undefined,
  { startDate, endDate }: DateRange,
  saved?: AccountGamesFilterSet | null,
): boolean =>
  Boolean(saved) &&
  !(
    haveSameEntries(contexts, saved?.contexts) &&
    haveSameEntries(teamIds, saved?.teamIds) &&
    startDate === saved?.dateRange.startDate &&
    endDate === saved.dateRange.endDate
  )

export const hasActiveAccountGamesFilters = (
  { contexts, teamIds, dateRange }: AccountGamesFilterSet,
  now?: ConfigType,
): boolean =>
  computeUnsavedFiltersFromLocalFilters(contexts, teamIds, dateRange, computeInitialAccountGamesFilters(null, now))
