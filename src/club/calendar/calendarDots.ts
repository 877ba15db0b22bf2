import type { CalendarEvent, EventType, EventTypeMap } from '#/club/events/eventRecords'
import { countWholeDays, getDayNumber, getDayOfNumber } from '#/model/calendarDates'
import { compareTexts } from '#/model/compareTexts'
import { CalendarEventTypes, CalendarTarget } from '#/model/enums'
import type { DateRange } from './calendarBounds'
import { computeSessionType, getItemColor, getUniqueIdOfEvent } from './calendarItems'
import { CALENDAR_LIMIT_EVENTS, type CalendarDot, type CalendarDotMap, type CalendarFilters } from './calendarRecords'
import { getEventTeamIds } from './filterCalendarEvents'

type Filters = Pick<CalendarFilters, 'sessionColor'> | null | undefined

/** How many dots of a day are drawn. */
const SHOWN_DOTS = 3

const isBirthday = ({ type }: CalendarDot) => type === CalendarEventTypes.Birthday

const compareDots = (one: CalendarDot, other: CalendarDot) =>
  Number(isBirthday(one)) - Number(isBirthday(other)) ||
  compareTexts(one.date, other.date) ||
  compareTexts(one.type, other.type)

/** The first dots of a crowded day have different colours, where there are several. */
export const sortCalendarDayDots = (dots: CalendarDot[]): CalendarDot[] => {
  const sorted = [...dots].sort(compareDots)
  if (sorted.length <= SHOWN_DOTS) return sorted
  const groups = new Map<string | undefined, CalendarDot[]>()
  for (const dot of sorted) groups.set(dot.color, [...(groups.get(dot.color) ?? []), dot])
  const byColor = [...groups.values()]
  return [...byColor.map(([first]) => first), ...byColor.flatMap(([, ...others]) => others)]
}

const isInRange = ({ date }: CalendarDot, range: DateRange | null | undefined) =>
  Boolean(range) &&
  Date.parse(date) >= Date.parse(range?.startDate ?? '') &&
  Date.parse(date) <= Date.parse(range?.endDate ?? '')

/** A part of a day still counts as none here, unlike in the agenda: an event ends on the day where its dots end. */
const getDotDays = ({ startDate, endDate }: CalendarEvent) => {
  const firstDay = getDayNumber(startDate)
  const count = Math.min(countWholeDays(startDate, endDate ?? startDate) + 1, CALENDAR_LIMIT_EVENTS)
  return Array.from({ length: Math.max(count, 0) }, (_, index) => getDayOfNumber(firstDay + index))
}

const createDot = (event: CalendarEvent, eventType: EventType | undefined, filters: Filters): CalendarDot => ({
  eventId: event.id,
  uid: getUniqueIdOfEvent(event),
  color: getItemColor(event, eventType, filters),
  date: event.startDate,
  type: event.type,
  sessionType: eventType?.id ?? null,
  teamIds: getEventTeamIds(event),
  isPlayer: event.target === CalendarTarget.Player,
})

/** Lays the events over the previous dots. Those of the fetched range, and older ones of the same events, go. */
export const generateDotsForEvents = (
  events: CalendarEvent[],
  previousDots: CalendarDotMap | null | undefined,
  filters: Filters,
  sessionTypesMap: EventTypeMap,
  monitoringTypesMap: EventTypeMap,
  range?: DateRange | null,
): CalendarDotMap => {
  const newDots = events.map((event) =>
    createDot(event, computeSessionType(event, sessionTypesMap, monitoringTypesMap), filters),
  )
  const uids = new Set(newDots.map(({ uid }) => uid))
  const days = new Map(
    Object.entries(previousDots ?? {}).map(([day, dots]) => [
      day,
      dots.filter((dot) => !uids.has(dot.uid) && !isInRange(dot, range)),
    ]),
  )
  newDots.forEach((dot, index) => {
    for (const day of getDotDays(events[index])) {
      const dots = days.get(day)
      if (!dots) days.set(day, [dot])
      else if (!dots.some(({ uid }) => uid === dot.uid)) dots.push(dot)
    }
  })
  return Object.fromEntries([...days].map(([day, dots]) => [day, sortCalendarDayDots(dots)]))
}
