/*
 * Prepares the guests of an event for display: it fills in missing answers, counts and titles
 * them, and puts the guests in order. getKnownGuests comes first, because the counting and the
 * sorting rely on each guest having a user and a status.
 */
import { translate } from '#/i18n/toolkit'
import { compareNames, compareTexts } from '#/model/compareTexts'
import { PlayerConvocationStatus } from '#/model/enums'
import type { ExtraEventRecord, Guest } from './extraEventRecords'

const { Pending, Confirmed, Denined } = PlayerConvocationStatus
/**
 * This order is also the order of the entries in the map of counts, where an answer that nobody
 * gave stands with 0.
 */
const statuses: PlayerConvocationStatus[] = [Pending, Confirmed, Denined]

/** How many guests have given each answer; null without guests. */
export const retrieveConvocationStatusRepartition = (guests: Guest[] = []) =>
  guests.length === 0
    ? null
    : new Map(statuses.map((status) => [status, guests.filter((guest) => guest.status === status).length]))

const titleKeys: Record<PlayerConvocationStatus, string> = {
  [Pending]: 'convocation.x_pending',
  [Confirmed]: 'convocation.x_confirmed',
  [Denined]: 'convocation.x_denied',
}

export const retrieveStatusTitle = (status?: PlayerConvocationStatus | null, count?: number | null): string | null => {
  // A count of 0 gives null as well, so an answer that nobody gave has no title.
  if (!status || !count) return null
  return titleKeys[status] ? translate(titleKeys[status], { x: count }) : ''
}

/** Whose answer isn't told has none yet. */
export const getKnownGuests = ({ invitedUsers }: Pick<ExtraEventRecord, 'invitedUsers'>): Guest[] =>
  (invitedUsers ?? []).flatMap(({ user, status }) => (user ? { user, status: status ?? Pending } : []))

/** The owner, the user, then the others by their answer. */
export const sortInvitedUsers = (guests: Guest[], ownerId: string, connectedUserId: string | null): Guest[] => {
  // The owner is checked first, so a connected user who owns the event gets rank 0, not 1.
  const getRank = ({ user }: Guest) => {
    if (user.id === ownerId) return 0
    return user.id === connectedUserId ? 1 : 2
  }
  // The copy is needed because sort works in place. A comparison that yields 0 passes on to the
  // next: rank, then status, then last name.
  return [...guests].sort(
    (one, other) =>
      getRank(one) - getRank(other) ||
      compareTexts(one.status, other.status) ||
      compareNames(one.user.lastName, other.user.lastName),
  )
}
