import type { GetEventFooterHeight } from './agendaLayout'
import type { EventCardRenderers } from './CalendarEventItem'
import type { CalendarHeaderExtras } from './CalendarHeader'
import type { CalendarDisplay, CalendarDotMap, CalendarEvent, UserCalendarItem } from './calendarRecords'

export type CalendarProps = CalendarHeaderExtras &
  EventCardRenderers & {
    events: UserCalendarItem[]
    /** The loaded range, absent until something is loaded. */
    eventStartDate?: string | null
    eventEndDate?: string | null
    /** The caller's current day. */
    date: string
    calendarDisplay: CalendarDisplay
    minDate?: string | null
    maxDate?: string | null
    /** ISO weekday. */
    defautStartOfWeekIso?: number
    eventDots?: CalendarDotMap
    loadingDots?: boolean
    onGetEventDots?: (date: string) => void
    /** The first load runs: skeletons stand in for the list. */
    loading?: boolean
    /** Some load runs. */
    softLoading?: boolean
    /** Pulled to refresh. */
    refreshingEvents?: boolean
    haveErrorEvents?: boolean
    /** Show a day that isn't loaded. */
    onCalendarDayPress: (day: string) => void
    onCalendarTodayPress?: () => void
    /** Load the days after the loaded ones. */
    onLoadMore?: () => void
    onRefresh: () => void
    onRetryError: () => void
    /** The list now shows that day. */
    onCurrentDayChange?: (day: string) => void
    onClickEvent?: (event: CalendarEvent) => void
    /** Tells the height of what `renderEventFooter` draws. */
    getEventFooterHeight?: GetEventFooterHeight
  }

export const Calendar = (_props: CalendarProps) => null
