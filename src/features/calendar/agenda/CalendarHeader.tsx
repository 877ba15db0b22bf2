import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { CalendarDisplay, type CalendarDotMap } from '#/club/calendar/calendarRecords'
import { translate } from '#/i18n/toolkit'
import { Skeleton } from '#/ui/components/Skeleton'
import { Slide } from '#/ui/components/Slide'
import { useTheme } from '#/ui/theme/useTheme'
import { CalendarHeaderToolbar } from './CalendarHeaderToolbar'
import { CalendarHeaderWeek } from './CalendarHeaderWeek'
import { CalendarMonthSlide, LOADING_BAR_HEIGHT } from './CalendarMonthSlide'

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

/** Shows the current day, leads to others and opens the month grid. It moves nothing itself. */
export const CalendarHeader = (props: CalendarHeaderProps) => {
  const { currentDate, calendarDisplay, startOfWeekIso, minDate, maxDate, eventDots, loading } = props
  const { calendarOpen, onCalendarOpenChange, onCalendarDayPress, renderHeaderExtra, renderHeaderSlide } = props
  const { background } = useTheme()
  const closeSlide = () => onCalendarOpenChange(false)
  const chooseDay = (day: string) => {
    closeSlide()
    onCalendarDayPress(day)
  }
  const days = { currentDate, startOfWeekIso, minDate, maxDate, eventDots, onDayPress: chooseDay }
  return (
    <View style={[styles.header, { backgroundColor: background.navigation }]}>
      <CalendarHeaderToolbar {...props} />
      {calendarDisplay === CalendarDisplay.Week && <CalendarHeaderWeek {...days} />}
      {renderHeaderExtra?.()}
      {loading && <Skeleton height={LOADING_BAR_HEIGHT} disabledBorderRadius style={styles.loadingBar} />}
      <Slide isOpen={calendarOpen} onClose={closeSlide} modalProps={{ 'aria-label': translate('date') }}>
        {renderHeaderSlide?.(currentDate, closeSlide)}
        <CalendarMonthSlide
          {...days}
          loading={loading}
          loadingDots={props.loadingDots}
          onGetEventDots={props.onGetEventDots}
        />
      </Slide>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { width: '100%', zIndex: 1 },
  loadingBar: { position: 'absolute', right: 0, bottom: 0, left: 0 },
})
