import type { ConfigType } from 'dayjs'
import { CALENDAR_LIMIT_EVENTS, CalendarDisplay, type UserCalendarItem } from '#/club/calendar/calendarRecords'
import { getDayNumber, getDayOfNumber } from '#/model/calendarDates'
import { compareTexts } from '#/model/compareTexts'

export const AgendaEventType = {
  Event: 'event',
  /** Begins a month. */
  Month: 'month',
  /** Stands for a run of days without events. */
  Empty: 'empty',
  TodayEmpty: 'todayEmpty',
} as const
export type AgendaEventType = (typeof AgendaEventType)[keyof typeof AgendaEventType]

/** Higher ranks come first on their day. */
export const calendarEventTypeSortValue: Record<AgendaEventType, number> = {
  month: 2,
  empty: 1,
  todayEmpty: 0,
  event: 0,
}

/** An event on one of its days. */
export type AgendaEventRow = UserCalendarItem & {
  type: typeof AgendaEventType.Event
  day: string
  /** How many days the event covers. */
  daysCount: number
}

export type AgendaMarker = {
  type: Exclude<AgendaEventType, typeof AgendaEventType.Event>
  day: string
  startDate: string
  uid: string
  eventId: string
  event: null
  title: null
  isInvited: false
  /** Of a run without events: the days after its first one. */
  daysCount?: number
}

export type AgendaItem = AgendaEventRow | AgendaMarker

/** The rows of each day that has any, by local day, "YYYY-MM-DD". The days ascend. */
export type AgendaDayMap = Map<string, AgendaItem[]>

type DayRows<Row> = Map<string, Map<string, Row>>

const HOUR_IN_MS = 60 * 60 * 1000

const getSpecialEvent = (day: string, type: AgendaMarker['type'], daysCount?: number): AgendaMarker => ({
  type,
  day,
  startDate: day,
  uid: type,
  eventId: type,
  event: null,
  title: null,
  isInvited: false,
  daysCount,
})

const addRow = <Row extends AgendaItem>(days: DayRows<Row>, row: Row) => {
  const rows = days.get(row.day)
  if (rows) rows.set(row.uid, row)
  else days.set(row.day, new Map([[row.uid, row]]))
}

/** An event without an end lasts an hour. */
const getLastDay = ({ startDate, endDate }: UserCalendarItem) =>
  getDayNumber(endDate || new Date(Date.parse(startDate) + HOUR_IN_MS))

/** Gives each event a row on every day that it covers within the range. */
export const generateNewEventMaps = (
  items: UserCalendarItem[],
  rangeStart?: ConfigType,
  rangeEnd?: ConfigType,
): DayRows<AgendaEventRow> => {
  const days: DayRows<AgendaEventRow> = new Map()
  const firstOfRange = rangeStart ? getDayNumber(rangeStart) : -Infinity
  const lastOfRange = rangeEnd ? getDayNumber(rangeEnd) : Infinity
  for (const item of items) {
    const firstDay = getDayNumber(item.startDate)
    const lastDay = Math.max(firstDay, getLastDay(item))
    const daysCount = lastDay - firstDay + 1
    for (let day = Math.max(firstDay, firstOfRange); day <= Math.min(lastDay, lastOfRange); day++) {
      // With the copied fields last: engines copy them much faster into a record that has the new ones already.
      addRow(days, { type: AgendaEventType.Event, day: getDayOfNumber(day), daysCount, ...item })
    }
  }
  return days
}

const isFirstOfMonth = (day: number) => getDayOfNumber(day).endsWith('-01')

/** Marks the months and the runs of days without events. A run ends with its month; a week has none longer than a day. */
const addMarkers = (days: DayRows<AgendaItem>, firstDay: number, lastDay: number, display: CalendarDisplay) => {
  const isWeek = display === CalendarDisplay.Week
  const end = Math.min(lastDay, firstDay + CALENDAR_LIMIT_EVENTS - 1)
  let runStart: number | null = null
  for (let day = firstDay; day <= end; day++) {
    const key = getDayOfNumber(day)
    const isEmpty = !days.has(key)
    if (isFirstOfMonth(day) && !isWeek) addRow(days, getSpecialEvent(key, AgendaEventType.Month))
    if (!isEmpty) continue
    runStart ??= day
    const isRunOver = isWeek || day === end || isFirstOfMonth(day + 1) || days.has(getDayOfNumber(day + 1))
    if (!isRunOver) continue
    addRow(days, getSpecialEvent(getDayOfNumber(runStart), AgendaEventType.Empty, day - runStart))
    runStart = null
  }
}

const compareRows = (one: AgendaItem, other: AgendaItem) =>
  calendarEventTypeSortValue[other.type] - calendarEventTypeSortValue[one.type] ||
  compareTexts(one.startDate, other.startDate)

/** What the agenda shows on each day. The items come in the order of `sortCalendarEvents`. */
export const convertCalendarEventToMap = (
  items: UserCalendarItem[],
  rangeStart: ConfigType,
  rangeEnd: ConfigType,
  today: ConfigType = new Date(),
  display: CalendarDisplay,
): AgendaDayMap => {
  const days: DayRows<AgendaItem> = generateNewEventMaps(items, rangeStart, rangeEnd)
  if (rangeStart && rangeEnd) {
    const [firstDay, lastDay, currentDay] = [rangeStart, rangeEnd, today].map(getDayNumber)
    const todayKey = getDayOfNumber(currentDay)
    if (!days.has(todayKey) && firstDay <= currentDay && currentDay <= lastDay) {
      addRow(days, getSpecialEvent(todayKey, AgendaEventType.TodayEmpty))
    }
    addMarkers(days, firstDay, lastDay, display)
  }
  return new Map(
    [...days.keys()].sort(compareTexts).map((day) => [day, [...(days.get(day)?.values() ?? [])].sort(compareRows)]),
  )
}
