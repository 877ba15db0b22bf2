/*
 * Words the time of an event in the local clock and the user's language. The label depends on two
 * questions: whether the event ends on the day it starts, and whether it fills whole days.
 */
import dayjs, { type ConfigType } from 'dayjs'
import { translate } from '#/i18n/toolkit'

type Span = { startDate?: ConfigType; endDate?: ConfigType }

/** By the local clock, from the first second of a day to the last one of a day. */
export const isAllDayEvent = (start: ConfigType, end: ConfigType): boolean => {
  if (!start || !end) return false
  const [first, last] = [dayjs(start), dayjs(end)]
  // An end at 23:59:59 counts whatever its milliseconds; an end at 00:00 of the next day doesn't.
  return first.isSame(first.startOf('day'), 'second') && last.isSame(last.endOf('day'), 'second')
}

export const isEventSameDay = (one: ConfigType, other: ConfigType): boolean => dayjs(one).isSame(other, 'day')

export const computeDateLabel = ({ startDate, endDate }: Span): string => {
  if (!startDate || !endDate) return ''
  const [start, end] = [dayjs(startDate), dayjs(endDate)]
  const isAllDay = isAllDayEvent(start, end)
  // From 23:00 to 01:00 is already two days, so both ends show date and time; whole days show
  // dates alone.
  if (!isEventSameDay(start, end)) {
    const format = isAllDay ? 'L' : 'LLL'
    return translate('from_to_date', { from: start.format(format), to: end.format(format) })
  }
  if (isAllDay) return start.format('L')
  return translate('day_from_to', { day: start.format('L'), from: start.format('LT'), to: end.format('LT') })
}
