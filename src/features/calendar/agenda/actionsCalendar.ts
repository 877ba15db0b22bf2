/*
 * Holds which sheets are open and which day the agenda shows. Each action returns the part of the
 * state that it changes.
 */
import { formatDate } from '#/model/calendarDates'
import type { ConfigActions, StoreConfig } from '#/store/useLocalStore'

type CalendarState = {
  /** The sheet with the month grid. */
  calendarOpen: boolean
  filtersOpen: boolean
  /** The day that the agenda shows. */
  currentDate: string
}

type CalendarStoreProps = { date: string; onCurrentDayChange?: (day: string) => void }

type CalendarActions = {
  onCalendarOpenChange: (isOpen: boolean) => void
  onFiltersOpenChange: (isOpen: boolean) => void
  onListDayChange: (day: string) => void
}

export const actionsCalendar: ConfigActions<CalendarState, CalendarStoreProps, CalendarActions> = {
  onCalendarOpenChange: ({ args: [calendarOpen] }) => ({ calendarOpen }),
  onFiltersOpenChange: ({ args: [filtersOpen] }) => ({ filtersOpen }),
  onListDayChange: {
    effects: ({ args: [currentDate] }) => ({ currentDate }),
    // Tells the parent of the new day, if it listens, besides storing it.
    sideEffects: ({ p, args: [day] }) => p.onCurrentDayChange?.(day),
  },
}

export const configCalendar: StoreConfig<CalendarState, CalendarStoreProps, CalendarActions> = {
  name: 'Calendar',
  // A new date from the parent replaces the shown day, even one reached by scrolling. This path
  // has no side effect, so the parent isn't told of its own change.
  getInitialState: ({ date }) => ({ calendarOpen: false, filtersOpen: false, currentDate: formatDate(date) }),
  onPropsChange: { getDeps: ({ date }) => [date], effects: ({ p }) => ({ currentDate: formatDate(p.date) }) },
  actions: actionsCalendar,
}
