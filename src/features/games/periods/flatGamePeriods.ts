/*
 * Flattens the nested periods of a game into one sorted list, which the lookup by id uses as well,
 * and maps period types to icons.
 */
import type { GamePeriod } from '#/club/games/gameRecords'
import { GamePeriodType } from '#/model/enums'

/**
 * The type decides first and `order` within a type, so a warm-up of order 9 still comes before a
 * regular period of order 1.
 */
export const PERIOD_TYPE_SORT: Record<GamePeriodType, number> = {
  [GamePeriodType.Full]: 1,
  [GamePeriodType.Warmup]: 2,
  [GamePeriodType.Regular]: 3,
  [GamePeriodType.PenaltyShootout]: 4,
  [GamePeriodType.Compensation]: 5,
}

/** The periods of a game and their parts in one list, by type and order of play. */
export const getFlatGamePeriods = (periods: GamePeriod[] | null | undefined): GamePeriod[] =>
  (periods ?? [])
    .flatMap((period) => [period, ...(period.children ?? [])])
    .sort(
      (one, other) =>
        PERIOD_TYPE_SORT[one.type] - PERIOD_TYPE_SORT[other.type] || one.generic.order - other.generic.order,
    )

/**
 * Finds parts as well as top-level periods. A temporary id gives undefined.
 */
export const findPeriod = (periods: GamePeriod[] | null | undefined, id: string): GamePeriod | undefined =>
  getFlatGamePeriods(periods).find(({ generic }) => generic.id === id)

const icons: Partial<Record<GamePeriodType, string>> = {
  [GamePeriodType.Warmup]: 'fire',
  [GamePeriodType.Compensation]: 'fire',
  [GamePeriodType.PenaltyShootout]: 'whistle-outline',
  [GamePeriodType.Regular]: 'timer-outline',
}

export const getGamePeriodIcon = (type: GamePeriodType): string | undefined => icons[type]
