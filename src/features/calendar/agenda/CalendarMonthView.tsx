/*
 * Lists the days of the agenda below each other and tells the parent which day is at the top. The
 * outer component works out the height of each day from the day map, and Measure supplies the
 * window height; DayList needs both before it can choose its opening row. From then on the day
 * travels two ways: scrolling reports it through reports.see, while the parent moves the list
 * through onScrollToDate on the ref. Reaching the end asks for more days, unless a guard holds
 * that back.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, type ViewToken } from 'react-native'
import type { AgendaDayMap, AgendaItem } from '#/club/calendar/card/agendaDayMap'
import { formatDate, getClosestScrollIndex, shouldLoadMore } from '#/model/calendarDates'
import { Measure } from '#/ui/components/Measure'
import { VirtualList, type VirtualListRef } from '#/ui/components/VirtualList'
import { type AgendaItemLayout, getCalendarItemsLayout, getInitialNumToRender } from './agendaLayout'
import { type AgendaRowProps, CalendarEventDay } from './CalendarEventDay'
import { CalendarFooter, type CalendarFooterProps } from './CalendarFooter'
import { createDayReports } from './dayReports'

export type CalendarListRef = {
  /** False when the list can't show the day. */
  onScrollToDate: (day: string) => boolean
}

export type CalendarListProps = {
  ref: Ref<CalendarListRef>
  eventsMap: AgendaDayMap
  /** The day at which the list opens. */
  currentDate: string
  rowProps: AgendaRowProps
  footerProps: CalendarFooterProps
  isBusy: boolean
  refreshingEvents: boolean
  onRefresh: () => void
  /** Must stay the same while the list lives. */
  onListDayChange: (day: string) => void
}

/**
 * The same shape as an entry of the day map, so the spread map serves as list data.
 */
type Day = [day: string, rows: AgendaItem[]]

/** The days below each other. */
export const CalendarMonthView = (props: CalendarListProps & { onLoadMore?: () => void }) => {
  const { eventsMap, rowProps, footerProps, isBusy, onLoadMore } = props
  const { fontScale } = useWindowDimensions()
  const { calendarDisplay, getEventFooterHeight } = rowProps
  // The display and the footer height come from the same rowProps that the rows are drawn with;
  // other values here would let the offsets drift away from the rows.
  const layout = getCalendarItemsLayout(eventsMap, calendarDisplay, getEventFooterHeight, fontScale)
  const loadMore = () => {
    const { eventEndDate, minDate, maxDate, haveErrorEvents } = footerProps
    // The end can be reached again while a load is running, so isBusy keeps a second request from
    // starting.
    if (!haveErrorEvents && !isBusy && shouldLoadMore(eventEndDate, minDate, maxDate)) onLoadMore?.()
  }
  return (
    <Measure style={styles.fill} hideBeforeLayout>
      {({ height }) => <DayList {...props} layout={layout} height={height ?? 0} onEndReached={loadMore} />}
    </Measure>
  )
}

type DayListProps = CalendarListProps & { layout: AgendaItemLayout[]; height: number; onEndReached: () => void }

const DayList = (props: DayListProps) => {
  const { ref, eventsMap, currentDate, rowProps, footerProps, layout, height } = props
  const { isBusy, refreshingEvents, onRefresh, onListDayChange, onEndReached } = props
  const list = useRef<VirtualListRef<Day>>(null)
  const days = [...eventsMap]
  // In the month display a run of empty days stands under its first day alone, so an exact search
  // would miss the days within it.
  const findIndex = (day: string) =>
    getClosestScrollIndex(day, [...eventsMap.keys()], formatDate(footerProps.eventEndDate))

  // Also sets the batch size: 30 days with a total height of 6000 in a window of 800 give 4 days a
  // batch. An empty list gives NaN there, which falls back to 1.
  const contentHeight = getContentHeight(layout)
  // Fixed at the first render. If everything fits, the list starts at row 0 and also draws the
  // rows before the wanted day: index 3 with 2 rows becomes index 0 with 5.
  const [opening] = useState(() => {
    const index = Math.max(0, findIndex(currentDate))
    const rowCount = getInitialNumToRender(index, layout, height)
    const fits = contentHeight < height
    return fits ? { index: 0, rowCount: rowCount + index, fits } : { index, rowCount, fits }
  })

  // The last days of the month, too, can be brought to the top, where the list tells which day is shown.
  const roomBelow = contentHeight < height ? 0 : height - (layout[layout.length - 1]?.height ?? 0)

  const [reports] = useState(() => createDayReports(onListDayChange))
  useEffect(() => reports.stop, [reports])
  // Kept in state because React Native lists don't accept another onViewableItemsChanged once they
  // are mounted.
  const [reportFirstDay] = useState(() => {
    // While all days are in view, the first of them isn't the one that the user looks at.
    let hasScrolled = !opening.fits
    return ({ viewableItems: [first] }: { viewableItems: ViewToken<Day>[] }) => {
      // Index 0 counts as not scrolled. Once another day has been first, the flag stays true, so a
      // return to the top is reported too.
      hasScrolled = hasScrolled || Boolean(first?.index)
      if (first && hasScrolled) reports.see(first.item[0])
    }
  })

  useImperativeHandle(ref, () => ({
    onScrollToDate: (day) => {
      const index = findIndex(day)
      if (index < 0 || !list.current) return false
      list.current.scrollToIndex({ index, animated: false })
      // The next press of an arrow starts from here, without waiting for the report.
      onListDayChange(day)
      return true
    },
  }))

  return (
    <VirtualList
      ref={list}
      data={days}
      keyExtractor={getDay}
      renderItem={({ item: [, rows] }) => <CalendarEventDay events={rows} {...rowProps} />}
      getItemLayout={(_, index) => ({ index, length: layout[index]?.height ?? 0, offset: layout[index]?.offset ?? 0 })}
      initialScrollIndex={opening.index}
      initialNumToRender={opening.rowCount}
      // About a screenful at a time, since a day may hold many events.
      maxToRenderPerBatch={Math.ceil((days.length * height) / contentHeight) || 1}
      viewabilityConfig={halfVisible}
      onViewableItemsChanged={reportFirstDay}
      onEndReached={onEndReached}
      refreshing={refreshingEvents}
      onRefresh={() => {
        // A pull during a running load is ignored.
        if (!isBusy) onRefresh()
      }}
      ListFooterComponent={<CalendarFooter {...footerProps} />}
      ListFooterComponentStyle={{ minHeight: roomBelow }}
    />
  )
}

/**
 * Offsets add up from day to day, so the end of the last day is the whole height.
 */
const getContentHeight = (layout: AgendaItemLayout[]) => {
  const last = layout[layout.length - 1]
  return last ? last.offset + last.height : 0
}

const getDay = ([day]: Day) => day
/**
 * Stands outside the component so that each render passes the same object.
 */
const halfVisible = { itemVisiblePercentThreshold: 50 }

const styles = StyleSheet.create({ fill: { flex: 1 } })
