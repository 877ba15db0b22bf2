/*
 * Holds the rules for showing a session's periods: which are worth showing, in what order, and how
 * their times read.
 */
import dayjs from 'dayjs'
import { getDurationFormattedLabel } from '#/club/exercises/getDurationFormattedLabel'
import type { TrainingPeriod } from '#/club/training/trainingRecords'
import { compareTexts } from '#/model/compareTexts'

/**
 * The period that spans the whole session is recognised by its grouping key alone.
 */
const isFull = ({ groupingKey }: TrainingPeriod) => groupingKey === 'full'

/** The whole session comes first. Alone it tells nothing new. */
export const getShownPeriods = (periods: TrainingPeriod[]): TrainingPeriod[] =>
  periods.every(isFull) && periods.length < 2
    ? []
    : [...periods].sort(
        (one, other) =>
          Number(isFull(other)) - Number(isFull(one)) ||
          one.order - other.order ||
          compareTexts(one.startDate, other.startDate),
      )

/** "10:00:00 → 10:20:00 (20min)" */
export const getPeriodTimeLabel = ({ startDate, endDate, duration }: TrainingPeriod) => {
  // A missing date is skipped together with its arrow, so a period with just a start reads
  // "10:00:00 (20min)". Without either date, trim removes the space that would be left in front.
  const times = [startDate, endDate].flatMap((date) => (date ? dayjs(date).format('LTS') : []))
  return `${times.join(' → ')} (${getDurationFormattedLabel(duration, 'short')})`.trim()
}
