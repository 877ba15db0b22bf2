/*
 * Finds the full period among a game's periods and turns its length into translated text.
 * extractGameDuration asks extractPeriodDurationTxt first, where null means that no length is
 * known, and only then falls back to the planned dates. The regular parts of a game are read from
 * the children of that same full period.
 */
import dayjs from 'dayjs'
import { translate } from '#/i18n/toolkit'
import { GamePeriodType } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import { extractGameDurationInSeconds, formatTimeInS } from './durations'
import type { GamePeriod, GameV2 } from './gameRecords'

export const filterRegularPeriodsFromFull = (fullPeriod: Maybe<GamePeriod>): GamePeriod[] =>
  (fullPeriod?.children ?? []).filter(({ type }) => type === GamePeriodType.Regular)

export const findFullPeriod = (periods: Maybe<GamePeriod[]>): GamePeriod | undefined =>
  periods?.find(({ type }) => type === GamePeriodType.Full)

export const filterRegularPeriods = (periods: Maybe<GamePeriod[]>): GamePeriod[] =>
  filterRegularPeriodsFromFull(findFullPeriod(periods))

/** Such as "90' + 3'". */
export const extractPeriodDurationTxt = (period: Maybe<GamePeriod>): string | null => {
  if (!period) return null
  // Without start and end, a period that has no regular children falls back to its own stored
  // duration.
  const { duration, extraDuration } = extractGameDurationInSeconds(period)
  // Zero counts as unknown, which lets extractGameDuration use the planned time.
  if (!duration) return null
  const text = formatTimeInS(duration, true)
  if (!extraDuration) return text
  return translate('x_minutes_numerical_extra_time', { count: text, extra: formatTimeInS(extraDuration, true) })
}

/** A game whose periods tell nothing is as long as it was planned. */
export const extractGameDuration = (game: Maybe<GameV2>): string | null => {
  if (!game) return null
  const { startDate, endDate } = game.event
  // Counts whole minutes; if either date is missing, the result is 0.
  const minutes = startDate && endDate ? dayjs(endDate).diff(startDate, 'minute') : 0
  return (
    extractPeriodDurationTxt(findFullPeriod(game.info.periods)) ??
    translate('x_minutes_numerical', { count: String(minutes) })
  )
}
