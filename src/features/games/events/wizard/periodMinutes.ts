import type { GamePeriod } from '#/club/games/gameRecords'

/** When a period is played, in whole minutes of the game. */
export type PeriodMinutes = { id: string; start: number; end: number }

export const listPeriodMinutes = (regularPeriods: GamePeriod[]): PeriodMinutes[] => {
  let end = 0
  return regularPeriods.map(({ generic }) => {
    const start = end
    end += Math.floor((generic.duration ?? 0) / 60)
    return { id: generic.id, start, end }
  })
}

/** A minute on the border belongs to the earlier period, one past the end to the last. */
export const findPeriodOfMinute = (periods: PeriodMinutes[], minute: number): PeriodMinutes | undefined => {
  const last = periods.at(-1)
  return (
    periods.find(({ start, end }) => start <= minute && minute <= end) ?? (last && last.end < minute ? last : undefined)
  )
}
