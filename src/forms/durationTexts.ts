/*
 * Splits a number of seconds into texts for minutes and seconds and joins them again: 3725 becomes
 * '62' and '5', and null stands for no duration both ways.
 */
import { convertValueToNumber } from './numberTyping'

export type DurationTexts = { minutes: string | null; seconds: string | null }

const noTexts: DurationTexts = { minutes: null, seconds: null }

export const toDurationTexts = (duration?: number | null): DurationTexts =>
  typeof duration === 'number'
    ? { minutes: String(Math.floor(duration / 60)), seconds: String(duration % 60) }
    : noTexts

/** Whole seconds; null when nothing is typed. */
export const toDuration = ({ minutes, seconds }: DurationTexts) => {
  const [first, second] = [minutes, seconds].map(convertValueToNumber)
  // One empty half counts as 0 as long as the other holds a number.
  return first === null && second === null ? null : Math.trunc(first ?? 0) * 60 + Math.trunc(second ?? 0)
}
