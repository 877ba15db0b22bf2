import type { UserCalendarItem } from '#/club/calendar/calendarRecords'

type Times = Pick<UserCalendarItem, 'startDate' | 'endDate'>

/** The place of the event that is under way at the date, else of the next one. */
export const getTodayIntialEventIndex = (events: Times[], date: string): number => {
  const current = events.findIndex(({ startDate, endDate }) => startDate < date && endDate && endDate > date)
  const next = events.findIndex(({ startDate }) => startDate > date)
  return Math.max(current >= 0 ? current : next, 0)
}

/** As many events as the small layout has room for. Its rows are filled so that each column reads downwards. */
export const getTodayEventToRender = <Event extends Times>(events: Event[], date: string, max = 5, columns = 1) => {
  const start = Math.max(Math.min(getTodayIntialEventIndex(events, date), events.length - max), 0)
  const shown = events.slice(start, start + max)
  const rowCount = Math.ceil(shown.length / columns)
  return shown.slice(0, rowCount).flatMap((_, row) => shown.filter((_event, index) => index % rowCount === row))
}
