/*
 * Picks the component for one agenda row by the row's type.
 */
import type { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { type AgendaEventRow, AgendaEventType, type AgendaItem } from '#/club/calendar/card/agendaDayMap'
import { CalendarEventItem, type EventCardRenderers } from '#/club/calendar/card/CalendarEventItem'
import { CalendarEventEmpty } from './CalendarEventEmpty'
import { CalendarEventMonth } from './CalendarEventMonth'
import { CalendarEventTodayEmpty } from './CalendarEventTodayEmpty'

export type CalendarDayItemProps = EventCardRenderers & {
  event: AgendaItem
  calendarDisplay: CalendarDisplay
  onClickEvent?: (row: AgendaEventRow) => void
  notPressable?: boolean
  disabled?: boolean
}

/** One row of a day. */
export const CalendarDayItem = ({ event, ...props }: CalendarDayItemProps) => {
  switch (event.type) {
    case AgendaEventType.Empty:
      // No `endDate` is passed on: the run is told by its first day and its count.
      return (
        <CalendarEventEmpty startDate={event.day} daysCount={event.daysCount} calendarDisplay={props.calendarDisplay} />
      )
    case AgendaEventType.TodayEmpty:
      return <CalendarEventTodayEmpty />
    case AgendaEventType.Month:
      return <CalendarEventMonth day={event.day} />
    default:
      // Events land here. Only they receive the press handler, the renderers and the two flags in
      // `props`; the other kinds take no more than a day, a count and the display.
      return <CalendarEventItem event={event} {...props} />
  }
}
