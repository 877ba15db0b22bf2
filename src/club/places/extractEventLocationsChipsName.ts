/*
 * Looks up the booked ids in the account's location map and makes display names of them. The first
 * booked place of a main type settles the centre, and only locker rooms of that centre follow.
 */
import type { LocationTree } from '#/club/account/buildLocationTree'
import type { Booking } from '#/club/events/eventDates'
import { LocationType } from '#/model/enums'

const mainTypes: string[] = [LocationType.Pitch, LocationType.Meeting_Room, LocationType.Sportive_Room]

/** Where an event takes place: its free text, the booked place with its centre, then the locker rooms there. */
export const extractEventLocationsChipsName = (
  location: string | null | undefined,
  booking: Booking | null | undefined,
  { locationMap }: LocationTree,
): string[] => {
  const names = location ? [location] : []
  // Ids that the map doesn't hold drop out here, so before the places are loaded just the free
  // text remains.
  const booked = (booking?.locationIds ?? []).flatMap((id) => locationMap[id] ?? [])
  const main = booked.find(({ type }) => mainTypes.includes(type))
  const center = locationMap[main?.trainingCenterId ?? '']
  if (!main || !center) return names
  const lockerRooms = booked
    .filter(({ type, trainingCenterId }) => type === LocationType.Locker_Room && trainingCenterId === center.id)
    .sort((one, other) => one.order - other.order)
  // `North` and `Pitch A` give `North - Pitch A`; a missing name takes its dash with it.
  const place = [center.name, main.name].filter(Boolean).join(' - ')
  return [...names, place, ...lockerRooms.map(({ name }) => name ?? '')].filter(Boolean)
}
