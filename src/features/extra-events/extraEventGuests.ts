import { translate } from '#/i18n/toolkit'
import { PlayerConvocationStatus } from '#/model/enums'
import type { Guest } from './extraEventRecords'

const { Pending, Confirmed, Denined } = PlayerConvocationStatus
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
  if (!status || !count) return null
  return titleKeys[status] ? translate(titleKeys[status], { x: count }) : ''
}

/** The owner, the user, then the others by their answer. */
export const sortInvitedUsers = (guests: Guest[], ownerId: string, connectedUserId: string | null): Guest[] => {
  const getRank = ({ user }: Guest) => {
    if (user.id === ownerId) return 0
    return user.id === connectedUserId ? 1 : 2
  }
  return [...guests].sort(
    (one, other) =>
      getRank(one) - getRank(other) ||
      one.status.localeCompare(other.status) ||
      (one.user.lastName ?? '').localeCompare(other.user.lastName ?? ''),
  )
}
