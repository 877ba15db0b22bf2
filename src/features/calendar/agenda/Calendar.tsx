/*
 * Joins a header that leads from day to day with a list of agenda days, or a skeleton while the
 * first load runs. A local store holds the current day and the open flags of the month sheet and
 * the filters; the list reports the day it shows to the store, and the header reads it from there.
 * A wanted day is first offered to the mounted list, and only if that can't scroll to it does the
 * caller hear of it. On the way to the list the events are sorted and laid out in a day map, which
 * goes to the month or the week view.
 */
import { type Ref, useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { sortCalendarEvents } from '#/club/calendar/calendarItems'
import { CalendarDisplay, type CalendarDotMap, type UserCalendarItem } from '#/club/calendar/calendarRecords'
import { type AgendaEventRow, convertCalendarEventToMap } from '#/club/calendar/card/agendaDayMap'
import type { EventCardRenderers } from '#/club/calendar/card/CalendarEventItem'
import type { CalendarEvent } from '#/club/events/eventRecords'
import { useToday } from '#/session/useToday'
import { useLocalStore } from '#/store/useLocalStore'
import { configCalendar } from './actionsCalendar'
import type { GetEventFooterHeight } from './agendaLayout'
import { CalendarContentWrapper } from './CalendarContentWrapper'
import { CalendarHeader, type CalendarHeaderExtras } from './CalendarHeader'
import { CalendarLoadingMultiple } from './CalendarLoadingMultiple'
import { type CalendarListRef, CalendarMonthView } from './CalendarMonthView'
import { CalendarWeekView } from './CalendarWeekView'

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
    /**
     * Lets the list be drawn even when the day map is empty, so that the failure and its retry
     * have a place.
     */
    haveErrorEvents?: boolean
    /** Show a day that isn't loaded. */
    onCalendarDayPress: (day: string) => void
    /**
     * Called only when the list can't scroll to today.
     */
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

/** An agenda of any events. It asks its caller to load what it lacks. */
export const Calendar = (props: CalendarProps) => {
  const { date, calendarDisplay, loading = false, softLoading = false, refreshingEvents = false } = props
  const { onCalendarDayPress, onCalendarTodayPress, onCurrentDayChange } = props
  const today = useToday()
  // Null while the skeleton is up, since no list is mounted then.
  const list = useRef<CalendarListRef>(null)
  const { state, actions } = useLocalStore(configCalendar, { date, onCurrentDayChange })
  // A missing list gives undefined, which counts as "couldn't scroll", so during the first load a
  // chosen day goes straight to the caller.
  const showDay = (day: string) => {
    if (!list.current?.onScrollToDate(day)) onCalendarDayPress(day)
  }
  const showToday = () => {
    if (!list.current?.onScrollToDate(today)) onCalendarTodayPress?.()
  }

  // Whoever left the agenda on today finds the new day.
  const formerToday = useRef(today)
  // Compares with the day before the change, so the ref may move on only after the check. If the
  // agenda stands on 2024-05-31 when the day turns, it matches and moves to 2024-06-01; an agenda
  // left on 2024-05-20 stays there. Being an effect event, it reads the latest state without
  // making the effect depend on it.
  const followToday = useEffectEvent(() => {
    if (state.currentDate === formerToday.current) showToday()
    formerToday.current = today
  })
  // On mount both days are the same and nothing happens. Scrolling changes `currentDate` but not
  // `today`, so it doesn't run this either.
  useEffect(() => {
    if (today !== formerToday.current) followToday()
  }, [today])
  return (
    <View style={styles.fill}>
      <CalendarHeader
        {...state}
        onCalendarOpenChange={actions.onCalendarOpenChange}
        onFiltersOpenChange={actions.onFiltersOpenChange}
        calendarDisplay={calendarDisplay}
        currentDateSubtitle={props.currentDateSubtitle}
        minDate={props.minDate}
        maxDate={props.maxDate}
        startOfWeekIso={props.defautStartOfWeekIso}
        eventDots={props.eventDots}
        loadingDots={props.loadingDots}
        onGetEventDots={props.onGetEventDots}
        onCalendarDayPress={showDay}
        onCalendarTodayPress={showToday}
        onRefresh={props.onRefresh}
        loading={loading || softLoading}
        renderFilters={props.renderFilters}
        displayDotFilters={props.displayDotFilters}
        filtersIconName={props.filtersIconName}
        renderHeaderSlide={props.renderHeaderSlide}
        renderHeaderExtra={props.renderHeaderExtra}
      />
      <View style={styles.fill}>
        {loading ? (
          <CalendarLoadingMultiple calendarDisplay={calendarDisplay} />
        ) : (
          <CalendarList
            {...props}
            ref={list}
            today={today}
            currentDate={state.currentDate}
            isBusy={softLoading || refreshingEvents}
            onListDayChange={actions.onListDayChange}
          />
        )}
      </View>
    </View>
  )
}

type ListProps = CalendarProps & {
  ref: Ref<CalendarListRef>
  today: string
  currentDate: string
  isBusy: boolean
  onListDayChange: (day: string) => void
}

const CalendarList = (props: ListProps) => {
  const { ref, events, calendarDisplay, haveErrorEvents, onClickEvent, today } = props
  const items = sortCalendarEvents(events)
  // Without a loaded range the sorted events set the bounds. With no events either, both bounds
  // stay undefined.
  const eventStartDate = props.eventStartDate || items[0]?.startDate
  const eventEndDate = props.eventEndDate || items[items.length - 1]?.endDate
  const eventsMap = convertCalendarEventToMap(items, eventStartDate, eventEndDate, today, calendarDisplay)
  // `onClickEvent` stays undefined when the caller gave none; otherwise it unwraps the row, so the
  // caller gets the plain event.
  const rowProps = {
    calendarDisplay,
    onClickEvent: onClickEvent && (({ event }: AgendaEventRow) => onClickEvent(event)),
    renderEventIcon: props.renderEventIcon,
    renderEventSide: props.renderEventSide,
    renderEventFooter: props.renderEventFooter,
    getEventFooterHeight: props.getEventFooterHeight,
  }
  // Takes the end worked out above, not the raw prop, so the footer judges the same range that the
  // map was built from.
  const footerProps = {
    calendarDisplay,
    eventEndDate,
    minDate: props.minDate,
    maxDate: props.maxDate,
    haveErrorEvents,
    onRetryError: props.onRetryError,
  }
  // Shared by both views. Beyond this, the month view loads more at its end, while the week view
  // gets the caller's own day handler, not `showDay`, and so never asks the list to scroll first.
  const listProps = {
    eventsMap,
    rowProps,
    footerProps,
    currentDate: props.currentDate,
    isBusy: props.isBusy,
    refreshingEvents: props.refreshingEvents ?? false,
    onRefresh: props.onRefresh,
    onListDayChange: props.onListDayChange,
  }
  return (
    <CalendarContentWrapper {...{ eventsMap, calendarDisplay, haveErrorEvents }}>
      {calendarDisplay === CalendarDisplay.Month && (
        <CalendarMonthView {...listProps} ref={ref} onLoadMore={props.onLoadMore} />
      )}
      {calendarDisplay === CalendarDisplay.Week && (
        <CalendarWeekView {...listProps} ref={ref} onCalendarDayPress={props.onCalendarDayPress} />
      )}
    </CalendarContentWrapper>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
