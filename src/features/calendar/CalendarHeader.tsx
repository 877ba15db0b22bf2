import type { ReactNode } from 'react'
import type { CalendarDisplay, CalendarDotMap } from './calendarRecords'

/** What the screen adds to the header. */
export type CalendarHeaderExtras = {
  /** Small text under the date. */
  currentDateSubtitle?: string | null
  /** Draws the filter panel; without it there is no filter button. */
  renderFilters?: (isOpen: boolean, onClose: () => void) => ReactNode
  /** The filters differ from the defaults. */
  displayDotFilters?: boolean
  filtersIconName?: string
  /** Above the month grid, in its sheet. */
  renderHeaderSlide?: (currentDate: string, onClose: () => void) => ReactNode
  /** Under the toolbar and the week strip. */
  renderHeaderExtra?: () => ReactNode
}

/** Days are local, "YYYY-MM-DD"; the bounds may be any date text. */
export type CalendarHeaderProps = CalendarHeaderExtras & {
  currentDate: string
  calendarDisplay: CalendarDisplay
  /** The sheet with the month grid. */
  calendarOpen: boolean
  onCalendarOpenChange: (isOpen: boolean) => void
  filtersOpen: boolean
  onFiltersOpenChange: (isOpen: boolean) => void
  minDate?: string | null
  maxDate?: string | null
  /** ISO weekday. */
  startOfWeekIso?: number
  eventDots?: CalendarDotMap
  loadingDots?: boolean
  onGetEventDots?: (date: string) => void
  onCalendarDayPress: (day: string) => void
  onCalendarTodayPress: () => void
  onRefresh: () => void
  loading?: boolean
}

export const CalendarHeader = (_props: CalendarHeaderProps) => null
