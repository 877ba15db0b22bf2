import dayjs, { type ConfigType } from 'dayjs'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import {
  type AgendaDayMap,
  type AgendaEventRow,
  AgendaEventType,
  type AgendaItem,
} from '#/club/calendar/card/agendaDayMap'
import { getTruncatedLines } from '#/ui/components/truncatedLines'

// The list knows every height before it draws a row, and each row is cut to its height: whoever changes how a row looks
// changes it here too. The font scale is the system's.

/** The height of what the caller draws at the foot of an event's card. */
export type GetEventFooterHeight = (row: AgendaEventRow) => number

/** One for each day of the day map, in its order. */
export type AgendaItemLayout = { date: string; offset: number; height: number; index: number }

const MONTH_HEIGHT = 58
const NO_EVENT_HEIGHT = 70
const EMPTY_WEEK_HEIGHT = 43
/** Space within the card, and between the cards. */
const CARD_PADDING = 32
const CARD_GAP = 10
const ICON_HEIGHT = 18
const SMALL_LINE_HEIGHT = 18
const TITLE_LINE_HEIGHT = 25
const TIME_LABEL_GAP = 4
/** How many letters of normal size a phone's line holds. */
const TITLE_LETTERS = 28
const SUBTITLE_LETTERS = 42
const MAX_FIRST_ROWS = 20

/** How many weeks of the date library's language a run of days touches. */
export const getCountEmptyWeeks = (start: ConfigType, end?: ConfigType, daysCount = 0): number => {
  const lastDay = end ? dayjs(end) : dayjs(start).add(daysCount, 'day')
  return Math.max(0, lastDay.startOf('week').diff(dayjs(start).startOf('week'), 'week') + 1)
}

const countLines = (text: string, lineLetters: number, fontScale: number) =>
  text.length * fontScale > lineLetters ? getTruncatedLines(fontScale) : 1

export const getGenericEventHeight = (
  row: AgendaEventRow,
  getEventFooterHeight: GetEventFooterHeight | undefined,
  fontScale = 1,
): number =>
  CARD_PADDING +
  Math.max(SMALL_LINE_HEIGHT * fontScale + TIME_LABEL_GAP, ICON_HEIGHT) +
  (row.title ? TITLE_LINE_HEIGHT * fontScale * countLines(row.title, TITLE_LETTERS, fontScale) : 0) +
  (row.subtitle ? SMALL_LINE_HEIGHT * fontScale * countLines(row.subtitle, SUBTITLE_LETTERS, fontScale) : 0) +
  (getEventFooterHeight?.(row) ?? 0)

export const getGenericEventEmptyHeight = ({ day, daysCount }: Pick<AgendaItem, 'day' | 'daysCount'>): number =>
  EMPTY_WEEK_HEIGHT * getCountEmptyWeeks(day, undefined, daysCount)

export const getGenericEventDayHeight = (
  row: AgendaItem,
  display: CalendarDisplay,
  getEventFooterHeight: GetEventFooterHeight | undefined,
  fontScale = 1,
): number => {
  switch (row.type) {
    case AgendaEventType.Event:
      return getGenericEventHeight(row, getEventFooterHeight, fontScale) + CARD_GAP
    case AgendaEventType.Empty:
      return display === CalendarDisplay.Week ? NO_EVENT_HEIGHT : getGenericEventEmptyHeight(row)
    case AgendaEventType.Month:
      return MONTH_HEIGHT
    case AgendaEventType.TodayEmpty:
      return NO_EVENT_HEIGHT
    default:
      return 0
  }
}

export const getGenericDateHeight = (
  rows: AgendaItem[] | undefined,
  display: CalendarDisplay,
  getEventFooterHeight: GetEventFooterHeight | undefined,
  fontScale = 1,
): number =>
  (rows ?? []).reduce(
    (height, row) => height + getGenericEventDayHeight(row, display, getEventFooterHeight, fontScale),
    0,
  )

export const getCalendarItemsLayout = (
  eventsMap: AgendaDayMap,
  display: CalendarDisplay,
  getEventFooterHeight: GetEventFooterHeight | undefined,
  fontScale = 1,
): AgendaItemLayout[] => {
  let offset = 0
  return [...eventsMap].map(([date, rows], index) => {
    const layout = { date, offset, index, height: getGenericDateHeight(rows, display, getEventFooterHeight, fontScale) }
    offset += layout.height
    return layout
  })
}

/** The distance from the top of the list to the day at the index. */
export const getCalendarOffset = (
  eventsMap: AgendaDayMap,
  index: number,
  display: CalendarDisplay,
  getEventFooterHeight: GetEventFooterHeight | undefined,
  fontScale = 1,
): number =>
  [...eventsMap.values()]
    .slice(0, index)
    .reduce((offset, rows) => offset + getGenericDateHeight(rows, display, getEventFooterHeight, fontScale), 0)

/** As many days as fill the window from the index on. */
export const getInitialNumToRender = (index: number, layout: AgendaItemLayout[], windowHeight: number): number => {
  const start = layout[index]?.offset ?? 0
  const rest = layout.slice(index)
  const full = rest.findIndex(({ offset, height }) => offset + height - start >= windowHeight)
  return Math.max(1, Math.min(MAX_FIRST_ROWS, full === -1 ? rest.length : full + 1))
}
