import type { Booking } from '#/club/events/eventDates'

/** Where an event takes place. */
export type EventAddress = Partial<
  Record<'address' | 'additionalAddress' | 'city' | 'zipCode' | 'country' | 'mapsLink', string | null>
>

/** Places of the account that an event holds. */
export type EventBooking = Booking & { bookingId?: string | null }
