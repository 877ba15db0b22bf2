/*
 * Works out how long a period lasted and turns seconds or minutes into text.
 * extractGameDurationInSeconds gives play time and extra time in seconds, a form that
 * formatTimeInS can print either in long units or like a match clock. Both formatters only split
 * their number into parts and leave the text to writeDuration, so the rules for leaving out zero
 * parts sit in one place.
 */
import { convertStringToNumber, isValidNumber } from '#/api/helpers/conversions'
import { GamePeriodType } from '#/model/enums'

type Numeric = number | string | null | undefined

type MeasuredPeriod = {
  type?: GamePeriodType
  /** Durations in seconds. */
  generic: { duration?: number | null }
  extraDuration?: number | null
  children?: MeasuredPeriod[] | null
}

/**
 * Null and undefined count as 0, but a text that is no number would turn the whole sum into NaN.
 */
const sum = (values: Numeric[]) => values.reduce<number>((total, value) => total + Number(value ?? 0), 0)

/** In seconds; start and end in milliseconds. The halves know better than the whole how long it took. */
export const extractGameDurationInSeconds = (period: MeasuredPeriod, start?: Numeric, end?: Numeric) => {
  // Only direct children of type Regular count. Once there is one, start, end and the period's own
  // durations are ignored, even if the halves carry no duration and add up to 0.
  const halves = (period.children ?? []).filter(({ type }) => type === GamePeriodType.Regular)
  if (halves.length > 0) {
    return {
      duration: sum(halves.map(({ generic }) => generic.duration)),
      extraDuration: sum(halves.map(({ extraDuration }) => extraDuration)),
    }
  }
  return {
    duration:
      isValidNumber(start) && isValidNumber(end)
        ? (Number(end) - Number(start)) / 1000
        : (period.generic.duration ?? 0),
    extraDuration: period.extraDuration ?? 0,
  }
}

const longUnits = { hours: 'h', minutes: 'min', seconds: 's' }
/** As a match clock shows them. */
const shortUnits = { hours: '', minutes: "'", seconds: '"' }

const pad = (value: number) => String(value).padStart(2, '0')

/**
 * Parts after a larger one are padded to two digits: 1, 5 and 5 give "1h 05min 05s", while 0, 5
 * and 0 give "5min".
 */
const writeDuration = (hours: number, minutes: number, seconds: number, units = longUnits) => {
  let text = hours ? `${hours}${units.hours}` : ''
  if (minutes) text += `${hours ? ` ${pad(minutes)}` : minutes}${units.minutes}`
  // The check for empty text makes a duration of zero come out as "0s" instead of nothing.
  if (seconds || !text) text += `${minutes ? ` ${pad(seconds)}` : seconds}${units.seconds}`
  return text
}

export const formatTimeInS = (seconds: number, short = false) => {
  const minutes = Math.floor(seconds / 60)
  const rest = Math.floor(seconds % 60)
  // The short form passes 0 hours, so minutes run past 60: 5400 seconds give "90'" here, but "1h
  // 30min" in the long form.
  return short
    ? writeDuration(0, minutes, rest, shortUnits)
    : writeDuration(Math.floor(minutes / 60), minutes % 60, rest)
}

export const formatTimeInM = (minutes: number) => writeDuration(Math.floor(minutes / 60), Math.floor(minutes % 60), 0)

/** Whole minutes, unlike the play times of `#/api/helpers/conversions`, which keep the seconds. */
export const convertSecondsToMinutes = (seconds: Numeric): number | null =>
  isValidNumber(seconds) ? Math.floor(Number(convertStringToNumber(seconds)) / 60) : null

export const convertNumberToString = (value: Numeric): string | null =>
  value === null || value === undefined ? null : String(value)
