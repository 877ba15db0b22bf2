import type { EventActionDescriptor, SportGameDescriptor } from '#/club/games/gameEventRecords'
import { compareBy } from '#/model/compareTexts'
import { translateFormLabel } from './eventLabels'

/** How often events were added, by type. */
export type EventTypeCounts = Record<string, number | undefined>

/** Those that may be added, in the sport's order. */
export const listOfferedTypes = (
  descriptor: SportGameDescriptor | null | undefined,
  locale: string,
): EventActionDescriptor[] => {
  const byLabel = compareBy((type: EventActionDescriptor) => translateFormLabel(type, locale), locale)
  return (descriptor?.events ?? [])
    .filter(({ archived }) => !archived)
    .sort((one, other) => one.order - other.order || byLabel(one, other))
}

/** The most used first, and among equals the last in the sport's order. */
export const rankTypesByUse = (types: EventActionDescriptor[], counts: EventTypeCounts = {}): EventActionDescriptor[] =>
  [...types].sort((one, other) => (counts[other.type] ?? 0) - (counts[one.type] ?? 0) || other.order - one.order)

export const countUse = (counts: EventTypeCounts | null | undefined, type: string): EventTypeCounts => ({
  ...counts,
  [type]: (counts?.[type] ?? 0) + 1,
})
