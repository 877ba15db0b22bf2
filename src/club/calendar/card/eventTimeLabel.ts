/*
 * Builds the text that tells when an event takes place on one given day, in the user's language.
 * The day's position within the event decides which parts are joined: the start hour, the end
 * hour, "all day" or the day's number out of the total.
 */
import dayjs from 'dayjs'
import { translate } from '#/i18n/toolkit'
import { getDayNumber } from '#/model/calendarDates'

export type EventTime = {
  startDate: string
  endDate?: string | null
  /** The day that the label is for. */
  day: string
  /** How many days the event covers. */
  daysCount?: number
}

const formatTime = (date: string) => dayjs(date).format('LT')

const coversWholeDay = (startDate: string, endDate: string) =>
  dayjs(startDate).format('HH:mm') === '00:00' && dayjs(endDate).format('HH:mm') === '23:59'

/** When an event takes place on one of its days. */
export const getEventTimeLabel = ({ startDate, endDate, day, daysCount = 1 }: EventTime): string => {
  // Counted from 1: for an event that starts on 10 June, 11 June has position 2.
  const position = getDayNumber(day) - getDayNumber(startDate) + 1
  const isFirst = position === 1
  // Without an end date, the day count tells which day is the last.
  const isLast = endDate ? getDayNumber(endDate) === getDayNumber(day) : position === daysCount
  if (isFirst && isLast && endDate && coversWholeDay(startDate, endDate)) return translate('calendar.all_day')

  const parts: string[] = []
  if (isFirst) parts.push(formatTime(startDate))
  if (isLast && endDate) {
    const hour = formatTime(endDate)
    parts.push(isFirst ? hour : translate('calendar.until_hour', { hour }))
  }
  if (daysCount > 1) {
    if (!isFirst && !isLast) parts.push(translate('calendar.all_day'))
    parts.push(translate('calendar.event_multiple_days', { start: position, end: daysCount }))
  }
  return parts.join(' - ')
}
