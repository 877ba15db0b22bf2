/*
 * Works out the periods of a game as plain data: a list of full periods, each holding its parts as
 * children. The functions build new lists and leave their input as it was, so the caller has to
 * store the result. Changes to the parts go through replaceParts, which sorts them and lets
 * followParts derive the length, extra time and score of the full period. A full period with
 * manualOverride set keeps its own figures until resyncPeriod clears the flag.
 */
import type { GenericEventAction, SportGameDescriptor } from '#/club/games/gameEventRecords'
import type { GamePeriod, GameScore } from '#/club/games/gameRecords'
import { GamePeriodType } from '#/model/enums'

/**
 * Flat form of a period: the fields of generic lie beside the others, and toPeriod nests them
 * again under an id that the caller chooses.
 */
export type PeriodInput = Pick<GamePeriod, 'type' | 'score' | 'extraDuration'> & Omit<GamePeriod['generic'], 'id'>

const HALF_TIME_IN_MS = 15 * 60 * 1000

const noScore: GameScore = { home: 0, away: 0 }
const sum = (numbers: (number | null | undefined)[]) =>
  numbers.reduce<number>((total, number) => total + (number ?? 0), 0)
const isRegular = ({ type }: GamePeriod) => type === GamePeriodType.Regular

export const toPeriod = (id: string, { type, score, extraDuration, ...generic }: PeriodInput): GamePeriod => ({
  generic: { id, ...generic },
  type,
  score: score ?? null,
  extraDuration: extraDuration ?? 0,
  manualOverride: false,
  children: [],
})

/** The full period follows its regular parts, unless somebody has changed it by hand. */
const followParts = (full: GamePeriod): GamePeriod => {
  // Parts of another type, such as a penalty shootout, add nothing to the sums. With no regular
  // part left, the full period keeps the figures it had instead of falling to zero.
  const parts = (full.children ?? []).filter(isRegular)
  if (full.manualOverride || parts.length === 0) return full
  return {
    ...full,
    generic: { ...full.generic, duration: sum(parts.map(({ generic }) => generic.duration)) },
    extraDuration: sum(parts.map(({ extraDuration }) => extraDuration)),
    score: parts.at(-1)?.score ?? null,
  }
}

const replaceParts = (full: GamePeriod, parts: GamePeriod[]) =>
  followParts({ ...full, children: parts.toSorted((a, b) => a.generic.order - b.generic.order) })

/** A full period in two halves. The duration is in seconds. */
export const createPeriods = (gameId: string, startDate: string, duration: number): GamePeriod[] => {
  const fullId = `${gameId}-full`
  const half = duration / 2
  // Null stands for a game that has yet to start; one whose start has passed begins at 0-0.
  const score = Date.parse(startDate) > Date.now() ? null : noScore
  const create = (id: string, type: GamePeriodType, order: number, start: string, length: number, parentId?: string) =>
    toPeriod(id, {
      type,
      order,
      duration: length,
      parentId,
      groupingKey: `${type}_${order}`,
      title: '',
      startDate: start,
      score,
    })
  // With 5400 seconds, the second half starts 2700 seconds plus the 15 minute break after the
  // first, which is one hour after the start of the game.
  const secondStart = new Date(Date.parse(startDate) + half * 1000 + HALF_TIME_IN_MS).toISOString()
  const full = create(fullId, GamePeriodType.Full, 0, startDate, duration)
  return [
    replaceParts(full, [
      create(`${gameId}-half-1`, GamePeriodType.Regular, 1, startDate, half, fullId),
      create(`${gameId}-half-2`, GamePeriodType.Regular, 2, secondStart, half, fullId),
    ]),
  ]
}

/** Each regular period carries the running score of the game. An own goal is recorded for the team that it helps. */
export const countPoints = (
  periods: GamePeriod[],
  actions: GenericEventAction[],
  homeTeamId: string | null | undefined,
  pointActions: SportGameDescriptor['pointActions'] = {},
): GamePeriod[] => {
  const points = actions.filter(({ type }) => pointActions[type])
  return periods.map((full) => {
    // The score runs on from part to part, so the children must already be in playing order. Two
    // home goals and one away goal in the first half, then one home goal in the second, give 2-1
    // and 3-1, and the full period takes the 3-1.
    let score = noScore
    const parts = (full.children ?? []).map((period) => {
      if (!isRegular(period)) return period
      const scored = points.filter(({ periodId }) => periodId === period.generic.id)
      const home = scored.filter(({ teamId }) => teamId === homeTeamId).length
      score = { home: score.home + home, away: score.away + scored.length - home }
      return { ...period, score }
    })
    return replaceParts(full, parts)
  })
}

/** Adds a period or takes the place of the one with its id. Undefined when its parent doesn't exist. */
export const putPeriod = (periods: GamePeriod[], period: GamePeriod): GamePeriod[] | undefined => {
  const { id, parentId } = period.generic
  const others = (list: GamePeriod[] = []) => list.filter(({ generic }) => generic.id !== id)
  if (!parentId) {
    const former = periods.find(({ generic }) => generic.id === id)
    // A full period sent again under its id keeps its parts and counts as changed by hand. A new
    // one starts with no parts and without the flag.
    return [...others(periods), { ...period, children: former?.children ?? [], manualOverride: Boolean(former) }]
  }
  if (!periods.some(({ generic }) => generic.id === parentId)) return undefined
  return periods.map((full) =>
    full.generic.id === parentId ? replaceParts(full, [...others(full.children), period]) : full,
  )
}

export const removePart = (periods: GamePeriod[], periodId: string): GamePeriod[] =>
  periods.map((full) =>
    replaceParts(
      full,
      (full.children ?? []).filter(({ generic }) => generic.id !== periodId),
    ),
  )

/** Drops what was changed by hand. */
export const resyncPeriod = (periods: GamePeriod[], periodId: string): GamePeriod[] =>
  periods.map((full) => (full.generic.id === periodId ? followParts({ ...full, manualOverride: false }) : full))

export const findPeriod = (periods: GamePeriod[], periodId: string) =>
  periods.flatMap((full) => [full, ...(full.children ?? [])]).find(({ generic }) => generic.id === periodId)

/** Shares a new length of the game among its regular periods. */
export const changeLength = (periods: GamePeriod[], duration: number): GamePeriod[] =>
  periods.map((full) => {
    // Only regular parts share the length: 5400 over two gives 2700 each. The full duration is
    // then summed from the rounded parts, unless it was set by hand.
    const count = (full.children ?? []).filter(isRegular).length
    const parts = (full.children ?? []).map((period) =>
      isRegular(period)
        ? { ...period, generic: { ...period.generic, duration: Math.round(duration / count) } }
        : period,
    )
    return replaceParts(full, parts)
  })
