import { Fragment, type ReactNode } from 'react'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import type { AgendaDayMap } from '#/club/calendar/card/agendaDayMap'

type Props = {
  eventsMap: AgendaDayMap
  calendarDisplay: CalendarDisplay
  haveErrorEvents?: boolean
  children: ReactNode
}

/** A list is built anew when its key changes, and opens at the current day again. */
export const getEventChangedKey = ({ eventsMap, calendarDisplay, haveErrorEvents }: Omit<Props, 'children'>): string =>
  calendarDisplay === CalendarDisplay.Week && haveErrorEvents ? 'error' : (eventsMap.keys().next().value ?? '')

export const CalendarContentWrapper = ({ children, ...content }: Props) =>
  content.eventsMap.size > 0 || content.haveErrorEvents ? (
    <Fragment key={getEventChangedKey(content)}>{children}</Fragment>
  ) : null
