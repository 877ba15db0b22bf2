import dayjs, { type ConfigType } from 'dayjs'

export const getNextHourDate = (date: ConfigType = new Date()): Date =>
  dayjs(date).startOf('hour').add(1, 'hour').toDate()

/** A new event starts on the day that the calendar shows; a calendar that shows a month shows no day. */
export const setEventDefaultDate = (
  day: string | null | undefined,
  calendarDisplay: string | null | undefined,
  now = new Date(),
): Date =>
  day && calendarDisplay && calendarDisplay !== 'month'
    ? dayjs(day)
        .startOf('day')
        .hour(now.getHours() + 1)
        .toDate()
    : now

/** In whole minutes. */
export const findDiffBetweenDates = (one: ConfigType, other: ConfigType): number =>
  Math.abs(Math.round(dayjs(one).diff(other, 'minute', true)))

export const setMinutesToDate = (date: ConfigType, minutes: number): string =>
  dayjs(date).add(minutes, 'minute').toISOString()

export type Booking = { startDate?: string | null; endDate?: string | null; locationIds?: string[] | null }

/** In minutes; 0 where nothing is booked. */
export const getBookedOffset = (date: ConfigType, bookedDate: string | null | undefined) =>
  bookedDate ? findDiffBetweenDates(date, bookedDate) || 0 : 0

/** How long a place is booked before and after an event, in minutes. */
export const extractBookingOffsets = (
  eventDate: ConfigType,
  durationInMin: number | null | undefined,
  booking: Booking | null | undefined,
) => {
  if (!booking?.locationIds?.length || !eventDate || !durationInMin)
    return { offsetBeforeInMin: 0, offsetAfterInMin: 0 }
  const eventEnd = dayjs(eventDate).add(durationInMin, 'minute')
  return {
    offsetBeforeInMin: getBookedOffset(eventDate, booking.startDate),
    offsetAfterInMin: getBookedOffset(eventEnd, booking.endDate),
  }
}
