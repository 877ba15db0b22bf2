/*
 * Lays out one month of days in weeks, with a month selector, a loading bar and the weekday titles
 * above them. The outer component owns which month is shown, moves it when the selection changes
 * and reports it. The inner view works out the marks of each day from the selection, the limits
 * and today. A tap on a day goes straight to `onDayPress`, and the result comes back as a new
 * `selection`.
 */
import dayjs from 'dayjs'
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate } from '#/model/calendarDates'
import { useToday } from '#/session/useToday'
import { DateRangeMonthWeekTitles } from '#/ui/components/CalendarHeaderWeekDays'
import { Skeleton } from '#/ui/components/Skeleton'
import { DateRangeDay, type DayDot } from './DateRangeDay'
import { DateRangeMonthSelector } from './DateRangeMonthSelector'
import {
  type DateLimits,
  type Day,
  followSelection,
  getBand,
  getWeeksOfMonth,
  isDayDisabled,
  type RangeSelection,
} from './dateRange'

export type DateRangeMonthProps = DateLimits & {
  selection: RangeSelection
  onDayPress: (day: Day) => void
  /** 1 is Monday, 7 is Sunday. */
  startOfWeekIso: number
  /** Every tap chooses a single day. */
  disabledEndDate?: boolean
  /** By day; without it the days have no room for dots. */
  eventDots?: Record<Day, DayDot[] | undefined> | null
  loadingDots?: boolean
  /** Told the first day of the shown month. */
  onCurrentMonthChange?: (month: Day) => void
}

/** Shows one month and follows the selection. */
export const DateRangeMonth = ({ onCurrentMonthChange, ...props }: DateRangeMonthProps) => {
  // Taken apart so that the layout effect below compares the two days. The `selection` object may
  // be new at each render, and depending on it could pull the user back from a month they paged
  // to.
  const { startDate, endDate } = props.selection
  const [month, setMonth] = useState(() => formatDate(dayjs().startOf('month')))
  // Reads the latest callback, so a new `onCurrentMonthChange` function alone doesn't report the
  // month again.
  const reportMonth = useEffectEvent(() => onCurrentMonthChange?.(month))
  useEffect(() => {
    reportMonth()
  }, [month])
  // Before the screen is drawn, so that no other month flashes up.
  useLayoutEffect(() => setMonth((shown) => followSelection(shown, { startDate, endDate })), [startDate, endDate])
  return <DateRangeMonthView month={month} onMonthChange={setMonth} {...props} />
}

type ViewProps = Omit<DateRangeMonthProps, 'onCurrentMonthChange'> & {
  month: Day
  onMonthChange: (month: Day) => void
}

/**
 * A day is outside when its first seven characters differ from the month's: '2024-02-29' is
 * outside '2024-03-01'.
 */
const DateRangeMonthView = (props: ViewProps) => {
  const { month, onMonthChange, selection, startOfWeekIso, disabledEndDate, minDate, maxDate } = props
  const { eventDots, loadingDots, onDayPress } = props
  const today = useToday()
  return (
    <View>
      <DateRangeMonthSelector {...{ month, onMonthChange, minDate, maxDate }} />
      {loadingDots ? <Skeleton width="100%" height={loadingBarHeight} /> : <View style={styles.loadingBar} />}
      <DateRangeMonthWeekTitles startOfWeekIso={startOfWeekIso} />
      {getWeeksOfMonth(month, startOfWeekIso).map((week) => (
        <View key={week[0]} style={styles.week}>
          {week.map((day) => (
            <DateRangeDay
              key={day}
              day={day}
              band={getBand(day, selection, disabledEndDate)}
              isSelected={day === selection.startDate || day === selection.endDate}
              isToday={day === today}
              isOutside={day.slice(0, 7) !== month.slice(0, 7)}
              disabled={isDayDisabled(day, { minDate, maxDate })}
              dots={eventDots ? (eventDots[day] ?? noDots) : null}
              onDayPress={onDayPress}
            />
          ))}
        </View>
      ))}
    </View>
  )
}

/**
 * Stands for a day without events once dots are in use: an empty list keeps the room that null
 * would take away.
 */
const noDots: DayDot[] = []

/**
 * Shared by the skeleton and the empty bar, so the grid doesn't jump when loading starts or ends.
 */
const loadingBarHeight = 5

const styles = StyleSheet.create({
  loadingBar: { height: loadingBarHeight },
  week: { flexDirection: 'row' },
})
