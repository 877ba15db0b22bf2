import {
  getEventColor,
  getEventTitle,
  getEventTypeLabel,
  isCoachViewOfPlayerSession,
} from '#/club/events/eventPresentation'
import type { CalendarEvent, EventType, EventTypeMap } from '#/club/events/eventRecords'
import { compareTexts } from '#/model/compareTexts'
import { CalendarEventTypes, CalendarTarget, type GameContext } from '#/model/enums'
import type { CalendarFilters, UserCalendarItem } from './calendarRecords'
import { shouldDisabledEvent } from './card/eventFooterRules'

type Filters = Pick<CalendarFilters, 'sessionColor'> | null | undefined

/** Ids are unique within a type, and a game has one copy for each context. */
export const generateCalendarEventUniqueId = (
  id: string,
  type: CalendarEventTypes,
  gameContext?: GameContext | null,
): string => (gameContext ? `${id}-${type}-${gameContext}` : `${id}-${type}`)

export const getUniqueIdOfEvent = ({ id, type, additionalData }: CalendarEvent): string =>
  generateCalendarEventUniqueId(id, type, additionalData.gameContext)

/** The kind of training, session or monitoring event. */
export const computeSessionType = (
  { type, additionalData }: CalendarEvent,
  sessionTypesMap: EventTypeMap,
  monitoringTypesMap: EventTypeMap,
): EventType | undefined =>
  (type === CalendarEventTypes.PlayerMonitoring ? monitoringTypesMap : sessionTypesMap)[
    additionalData.sessionType ?? ''
  ]

export const getItemColor = (
  { type, additionalData }: CalendarEvent,
  eventType: EventType | undefined,
  filters: Filters,
): string | undefined => (filters?.sessionColor && eventType?.color) || getEventColor(type, additionalData)

const getSubtitle = ({ type, additionalData }: CalendarEvent, eventType: EventType | undefined) =>
  [getEventTypeLabel(type, additionalData), eventType?.label, additionalData.team?.name].filter(Boolean).join(' - ')

/** Names and colours the items anew, once the account's types are known. */
export const labelItems = (
  items: UserCalendarItem[],
  filters: Filters,
  sessionTypesMap: EventTypeMap,
  monitoringTypesMap: EventTypeMap,
): UserCalendarItem[] =>
  items.map((item) => {
    const { event } = item
    const eventType = computeSessionType(event, sessionTypesMap, monitoringTypesMap)
    return { ...item, subtitle: getSubtitle(event, eventType), color: getItemColor(event, eventType, filters) }
  })

/**
 * Merges events into the previous items: known ones change in their place, new ones follow. Of an event that comes for
 * both sides of the user, the coach's copy is kept.
 */
export const generateUserCalendarEvents = (
  previousItems: UserCalendarItem[],
  events: CalendarEvent[],
  filters: Filters,
  sessionTypesMap: EventTypeMap,
  monitoringTypesMap: EventTypeMap,
  eventsNotPressable: CalendarEventTypes[] | null | undefined,
  lockerModeEnabled: boolean,
): UserCalendarItem[] => {
  const items = new Map(previousItems.map((item) => [item.uid, item]))

  const merge = (event: CalendarEvent) => {
    const { id, type, startDate, endDate, additionalData } = event
    const uid = getUniqueIdOfEvent(event)
    const knownTargets = items.get(uid)?.target ?? []
    const target = event.target ? [...knownTargets, event.target] : [...knownTargets]
    const eventType = computeSessionType(event, sessionTypesMap, monitoringTypesMap)
    items.set(uid, {
      event,
      eventId: id,
      uid,
      title: getEventTitle(event, isCoachViewOfPlayerSession(event, target)),
      startDate,
      endDate,
      subtitle: getSubtitle(event, eventType),
      color: getItemColor(event, eventType, filters),
      notPressable: eventsNotPressable?.includes(type) ?? false,
      disabled: shouldDisabledEvent(event, lockerModeEnabled),
      target,
      isInvited: additionalData.isUserInvited === true,
    })
  }

  const isForCoach = ({ target }: CalendarEvent) => target === CalendarTarget.Coach
  for (const event of events) if (!isForCoach(event)) merge(event)
  for (const event of events) if (isForCoach(event)) merge(event)
  return [...items.values()]
}

export const generateTodayEvents = (
  events: CalendarEvent[],
  ...rest: Parameters<typeof generateUserCalendarEvents> extends [unknown, unknown, ...infer Rest] ? Rest : never
): UserCalendarItem[] =>
  generateUserCalendarEvents([], events, ...rest).sort((one, other) => compareTexts(one.startDate, other.startDate))

export const sortCalendarEvents = (items: UserCalendarItem[] | null | undefined): UserCalendarItem[] =>
  [...(items ?? [])].sort(
    (one, other) => compareTexts(one.startDate, other.startDate) || compareTexts(one.uid, other.uid),
  )
