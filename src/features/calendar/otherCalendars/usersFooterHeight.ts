import type { UserCalendarItem } from '#/club/calendar/calendarRecords'
import { shouldDisplayScoutEventGameStatus } from '#/club/calendar/card/eventFooterRules'
import { CalendarEventTypes } from '#/model/enums'

type Item = Pick<UserCalendarItem, 'event'>

const usersHeight = 40
const assignmentHeight = 44

/** A player session names its player already. */
export const hasUsersCalendarEventFooter = ({ event }: Item) => event.type !== CalendarEventTypes.PlayerSession

/** Only the one scout's own assignment can be changed here. */
export const hasAssignmentFooter = ({ event }: Item, userIds: string[]) =>
  new Set(userIds).size === 1 && shouldDisplayScoutEventGameStatus(event)

export const getUsersFooterHeight = (item: Item, userIds: string[]) =>
  (hasUsersCalendarEventFooter(item) ? usersHeight : 0) + (hasAssignmentFooter(item, userIds) ? assignmentHeight : 0)
