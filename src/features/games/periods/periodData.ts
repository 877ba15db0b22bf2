/*
 * Converts between the back end's periods and the flat entries that the editor changes. Periods
 * become entries keyed by id, new entries get their defaults from those already there, and an
 * entry turns back into input when it is sent. When an answer arrives, `keepUnsavedEdits` lays the
 * user's changes over it and works out anew which entries are dirty. All of these functions return
 * new objects and leave their arguments alone.
 */
import type { GamePeriod, GameV2 } from '#/club/games/gameRecords'
import { GamePeriodType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { mergeChanges } from '#/model/mergeChanges'
import { getFlatGamePeriods } from './flatGamePeriods'

const periodFields = ['homeScore', 'awayScore', 'duration', 'extraDuration'] as const
export type PeriodField = (typeof periodFields)[number]

/** The editable copy of a period. Durations are in minutes. */
export type PeriodEntry = Record<PeriodField, number> & {
  /** A temporary one until the period is created. */
  id: string
  type: GamePeriodType
  order: number
  parentId?: string | null
  /** Changed since the copy was made. */
  isDirty: boolean
  /** Its deletion is asked for. */
  deleted: boolean
  /** The back end doesn't have it yet. */
  new: boolean
  /** The score falls below that of an earlier period, though each period carries the running score. */
  error: boolean
}
export type PeriodDataMap = Record<string, PeriodEntry | undefined>

const CUMULATIVE_SCORE = 'lastSubPeriod'

/**
 * Rounds to whole minutes: 2700 seconds give 45, 90 seconds give 2, and a missing duration gives
 * 0.
 */
const toMinutes = (seconds: Maybe<number>) => Math.round((seconds ?? 0) / 60)

/**
 * A key may hold undefined, and the empty array makes `flatMap` drop it.
 */
export const listEntries = (periodData: PeriodDataMap): PeriodEntry[] =>
  Object.values(periodData).flatMap((entry) => entry ?? [])

export const generatePeriodDataFromGamePeriod = (
  periods: Maybe<GamePeriod[]>,
  scoreType: Maybe<string>,
): PeriodDataMap => {
  // These run along with the `map` below, which relies on `getFlatGamePeriods` returning regular
  // periods in order of play.
  let [highestHome, highestAway] = [0, 0]
  let hasFallen = false
  const entries = getFlatGamePeriods(periods).map(({ generic, type, score, extraDuration }): PeriodEntry => {
    const homeScore = score?.home ?? 0
    const awayScore = score?.away ?? 0
    const isRegular = type === GamePeriodType.Regular
    if (isRegular) {
      highestHome = Math.max(highestHome, homeScore)
      highestAway = Math.max(highestAway, awayScore)
      // Once set, this stays set. With home scores of 1, 2, 1 and 5, the third falls below 2 and
      // is marked, and so is the fourth although 5 is the highest so far.
      if (scoreType === CUMULATIVE_SCORE && (homeScore < highestHome || awayScore < highestAway)) hasFallen = true
    }
    return {
      id: generic.id,
      type,
      order: generic.order,
      parentId: generic.parentId,
      homeScore,
      awayScore,
      duration: toMinutes(generic.duration),
      extraDuration: toMinutes(extraDuration),
      isDirty: false,
      deleted: false,
      new: false,
      error: isRegular && hasFallen,
    }
  })
  return Object.fromEntries(entries.map((entry) => [entry.id, entry]))
}

/** In minutes. */
const defaultDurations: Partial<Record<GamePeriodType, number>> = {
  [GamePeriodType.Regular]: 15,
  [GamePeriodType.Warmup]: 30,
  [GamePeriodType.Compensation]: 15,
}
export const getDefaultDurationByPeriodType = (type: GamePeriodType): number => defaultDurations[type] ?? 0

export const getHightestGamePeriodData = (periodData: PeriodDataMap, parentId: Maybe<string>) => {
  const entries = listEntries(periodData).filter(({ deleted }) => !deleted)
  // The scores that count are those of the parent's regular periods and of the parent itself if it
  // is the full period. The order below looks at every entry that isn't deleted.
  const scored = entries.filter(({ type, id, ...entry }) =>
    type === GamePeriodType.Regular ? entry.parentId === parentId : type === GamePeriodType.Full && id === parentId,
  )
  // The leading 0 covers an empty list, for which `Math.max` would return -Infinity.
  return {
    highestHomeScore: Math.max(0, ...scored.map(({ homeScore }) => homeScore)),
    highestAwayScore: Math.max(0, ...scored.map(({ awayScore }) => awayScore)),
    highestOrder: Math.max(0, ...entries.map(({ order }) => order)),
  }
}

export const createPeriodEntry = (
  periodData: PeriodDataMap,
  scoreType: Maybe<string>,
  { id, type, parentId }: Pick<PeriodEntry, 'id' | 'type' | 'parentId'>,
): PeriodEntry => {
  // The store calls this when a period is added and again right before it is created, then with
  // the periods just read, so order and score follow the latest state.
  const { highestHomeScore, highestAwayScore, highestOrder } = getHightestGamePeriodData(periodData, parentId)
  const goesOn = type === GamePeriodType.Regular && scoreType === CUMULATIVE_SCORE
  // After orders up to 2 the next part gets 3, while a warm-up goes to the front with 0. A regular
  // period starts from the highest score where scores run on, otherwise from 0:0.
  return {
    id,
    type,
    parentId: parentId ?? null,
    order: type === GamePeriodType.Warmup ? 0 : highestOrder + 1,
    homeScore: goesOn ? highestHomeScore : 0,
    awayScore: goesOn ? highestAwayScore : 0,
    duration: getDefaultDurationByPeriodType(type),
    extraDuration: 0,
    isDirty: true,
    deleted: false,
    new: true,
    error: false,
  }
}

/** Nobody has changed the seconds that the editor doesn't show. */
const toSeconds = (minutes: number, former: Maybe<number>) =>
  former && toMinutes(former) === minutes ? former : minutes * 60

/** What the back end takes. An existing period keeps what the editor doesn't show. */
export const buildPeriodInput = (entry: PeriodEntry, period: Maybe<GamePeriod>, { event }: GameV2) => {
  const { type, order, homeScore, awayScore } = entry
  const hasScore = type !== GamePeriodType.Compensation && type !== GamePeriodType.Warmup
  // A period still to be created has no such values yet: its grouping key is made of type and
  // order, as in `regular_3`, and it starts with the game.
  const { parentId, groupingKey, title, startDate } = period?.generic ?? {
    parentId: entry.parentId,
    groupingKey: `${type}_${order}`,
    title: '',
    startDate: event.startDate,
  }
  // Extra time of 90 seconds is shown as 2 minutes. While the entry still says 2, the 90 seconds
  // are sent back and not 120.
  return {
    type: period?.type ?? type,
    order: period?.generic.order ?? order,
    duration: toSeconds(entry.duration, period?.generic.duration),
    extraDuration: toSeconds(entry.extraDuration, period?.extraDuration),
    score: hasScore ? { home: homeScore, away: awayScore } : null,
    parentId,
    groupingKey,
    title,
    startDate,
  }
}

/** What the user changed since `before` outlives an answer, which brings what others have changed. */
export const keepUnsavedEdits = (
  answered: PeriodDataMap,
  before: PeriodDataMap,
  current: PeriodDataMap,
): PeriodDataMap => {
  // An entry that the answer lacks stays only while it is new, which is how a deleted period
  // finally disappears.
  const entries = listEntries(mergeChanges({ opened: before, edited: current, present: answered }))
    .filter((entry) => entry.new || answered[entry.id])
    .map((entry) => {
      // Typing 2 where the answer also says 2 leaves the entry clean. A new entry has no
      // counterpart in the answer, so it stays dirty.
      const isEdited = periodFields.some((field) => entry[field] !== answered[entry.id]?.[field])
      return { ...entry, isDirty: entry.deleted || isEdited }
    })
  return Object.fromEntries(entries.map((entry) => [entry.id, entry]))
}
