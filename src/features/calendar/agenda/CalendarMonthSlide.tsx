/*
 * Draws a toolbar with two arrows and a month picker above a month grid. Both arrows and the
 * picker end in showMonth, which stores the chosen month and asks for its event dots. The parent's
 * onDayPress goes to the grid alone, so paging through months never calls it.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { Skeleton } from '#/ui/components/Skeleton'
import { CalendarArrow } from './CalendarArrow'
import type { CalendarHeaderProps } from './CalendarHeader'
import { CalendarHeaderMonth } from './CalendarHeaderMonth'
import { CalendarSlideMonths } from './CalendarSlideMonths'
import { getCalendarSteps } from './calendarSteps'

type Props = Pick<
  CalendarHeaderProps,
  'currentDate' | 'minDate' | 'maxDate' | 'startOfWeekIso' | 'eventDots' | 'loadingDots' | 'onGetEventDots' | 'loading'
> & { onDayPress: (day: string) => void }

/** Browses the months without moving the agenda. */
export const CalendarMonthSlide = (props: Props) => {
  const { currentDate, minDate, maxDate, startOfWeekIso, eventDots, onDayPress } = props
  const { loadingDots, loading, onGetEventDots } = props
  // The agenda takes the shown month along when it moves.
  const [browsed, setBrowsed] = useState({ from: currentDate, date: currentDate })
  // A browsed month counts while currentDate is still the day it was browsed from. Someone at
  // 2024-06-10 who browses to August sees June again once the agenda moves to 2024-06-11, with no
  // effect needed to reset the state.
  const date = browsed.from === currentDate ? browsed.date : currentDate
  const showMonth = (shownDate: string) => {
    setBrowsed({ from: currentDate, date: shownDate })
    onGetEventDots?.(shownDate)
  }
  // Asks for the opening month's dots once, on mount; later months are asked for by showMonth.
  const askForDots = useEffectEvent(() => onGetEventDots?.(currentDate))
  useEffect(() => {
    askForDots()
  }, [])

  const { previous, next } = getCalendarSteps(date, CalendarDisplay.Month, { minDate, maxDate }, startOfWeekIso)
  return (
    <View style={styles.slide}>
      <View style={styles.toolbar}>
        <CalendarArrow direction="left" day={previous} loading={loading} onDayPress={showMonth} />
        <CalendarSlideMonths {...{ date, minDate, maxDate, loading }} onDateChange={showMonth} />
        <CalendarArrow direction="right" day={next} loading={loading} onDayPress={showMonth} />
      </View>
      <View style={styles.loadingBar}>
        {loadingDots && <Skeleton height={LOADING_BAR_HEIGHT} disabledBorderRadius />}
      </View>
      <CalendarHeaderMonth {...{ date, currentDate, minDate, maxDate, startOfWeekIso, eventDots, onDayPress }} />
    </View>
  )
}

/**
 * The bar's box has this height even without a skeleton in it, so the grid below doesn't jump when
 * loading starts or ends.
 */
export const LOADING_BAR_HEIGHT = 4
/** The sheet keeps its height from month to month. */
const LEAST_HEIGHT = 350

const styles = StyleSheet.create({
  slide: { minHeight: LEAST_HEIGHT },
  toolbar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  loadingBar: { height: LOADING_BAR_HEIGHT },
})
