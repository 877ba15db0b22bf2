/*
 * Picks the component that draws one row of the agenda by the row's type. The placeholder rows get
 * only the day data they need, while an event card also gets the footer renderers, the press
 * handler and the disabling flags.
 */
import { type AgendaEventRow, AgendaEventType, type AgendaItem } from './agendaDayMap'
import { CalendarEventEmpty } from './CalendarEventEmpty'
import { CalendarEventItem, type EventCardRenderers } from './CalendarEventItem'
import { CalendarEventMonth } from './CalendarEventMonth'
import { CalendarEventTodayEmpty } from './CalendarEventTodayEmpty'
import type { CalendarDisplay } from './calendarRecords'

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
      return (
        <CalendarEventEmpty startDate={event.day} daysCount={event.daysCount} calendarDisplay={props.calendarDisplay} />
      )
    case AgendaEventType.TodayEmpty:
      return <CalendarEventTodayEmpty />
    case AgendaEventType.Month:
      return <CalendarEventMonth day={event.day} />
    // Event rows have no case of their own, so a new placeholder type needs one above or it is
    // drawn as an event card.
    default:
      return <CalendarEventItem event={event} {...props} />
  }
}
