import dayjs from 'dayjs'
import type { APIClient } from '#/api/APIClient'
import { FailedToFetch, getError } from '#/api/errors'
import { getCalendarForUserAsPost } from '#/api/operations'
import type { CalendarEventTypes } from '#/model/enums'
import type { Maybe } from '#/model/Maybe'
import type { CalendarEvent } from './eventRecords'

/** An event whose creation was sent without an answer: it may be there all the same. */
export type LostEvent = {
  date: string
  /** None where the back end makes up the title: the time and the team tell enough. */
  title: string | null
  guestIds: string[]
  /** Two sessions often stand at the proposed hour without a title: their types tell them apart. */
  sessionType?: Maybe<string>
}

/** To be kept after a failed creation, until the next try. */
export const getLostEvent = (
  error: unknown,
  date: Date,
  title: Maybe<string>,
  guestIds: string[],
  sessionType?: Maybe<string>,
): LostEvent | null =>
  getError(error) instanceof FailedToFetch
    ? { date: date.toISOString(), title: title ?? '', guestIds, sessionType }
    : null

type Search = {
  dao: APIClient
  /** Who has sent it, and finds it in his calendar. */
  connectedUserId: string | null
  type: CalendarEventTypes
  teamId?: Maybe<string>
  /** Groups of a team may train at the same hour: the guests tell their events apart. */
  getGuestIds: (eventId: string) => Promise<string[]>
}

const join = (ids: string[]) => [...ids].sort().join()

/** Its id, if it has arrived. */
export const findLostEvent = async ({ date, title, guestIds, sessionType }: LostEvent, search: Search) => {
  const { dao, connectedUserId, type, teamId, getGuestIds } = search
  const day = dayjs(date)
  const payload = {
    eventTypes: [type],
    startDate: day.startOf('day').toISOString(),
    endDate: day.endOf('day').toISOString(),
  }
  const events = await getCalendarForUserAsPost<CalendarEvent[]>(dao, { id: connectedUserId, payload })
  for (const { id, startDate, label, additionalData } of events) {
    const isAlike =
      day.isSame(startDate, 'minute') &&
      (title === null || (label ?? '') === title) &&
      (!teamId || additionalData.team?.id === teamId) &&
      (!sessionType || additionalData.sessionType === sessionType) &&
      join(await getGuestIds(id)) === join(guestIds)
    if (isAlike) return id
  }
  return undefined
}
