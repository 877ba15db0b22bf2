/*
 * Draws the arrows, the date button that opens the month sheet, and the buttons for today, refresh
 * and filters. It keeps no state: the date and the open flags come in as props, and presses go out
 * through callbacks. All its buttons are disabled while something loads.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { translate } from '#/i18n/toolkit'
import { capitalise, formatMonth, isDateInRange } from '#/model/calendarDates'
import { useToday } from '#/session/useToday'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Typography } from '#/ui/components/Typography'
import { useTheme } from '#/ui/theme/useTheme'
import { CalendarArrow, HEADER_BUTTON_SIZE } from './CalendarArrow'
import type { CalendarHeaderProps } from './CalendarHeader'
import { getCalendarSteps } from './calendarSteps'

/**
 * The header passes all its props; those left out here serve the parts it draws itself.
 */
type Props = Omit<
  CalendarHeaderProps,
  'eventDots' | 'loadingDots' | 'onGetEventDots' | 'renderHeaderSlide' | 'renderHeaderExtra'
>

/** The line of buttons above the agenda. */
export const CalendarHeaderToolbar = (props: Props) => {
  const { currentDate, calendarDisplay, startOfWeekIso, minDate, maxDate, loading } = props
  const { calendarOpen, onCalendarOpenChange, onCalendarDayPress, onCalendarTodayPress, onRefresh } = props
  const { renderFilters, filtersOpen, onFiltersOpenChange, displayDotFilters } = props
  const { filtersIconName = 'filter-variant' } = props
  // A step is null when there is no day to go to, and its arrow is then disabled.
  const steps = getCalendarSteps(currentDate, calendarDisplay, { minDate, maxDate }, startOfWeekIso)
  // When today lies outside the bounds, its button is left out rather than disabled.
  const isTodayReachable = isDateInRange(useToday(), minDate, maxDate, 'day')
  // Closes the month sheet as choosing a day in the grid does. The arrows leave it as it is.
  const goToToday = () => {
    if (calendarOpen) onCalendarOpenChange(false)
    onCalendarTodayPress()
  }
  // The caller's filter panel is drawn even while closed, as long as `renderFilters` is given. It
  // gets the open flag and a way to close itself; the button only asks for it to open.
  return (
    <View style={styles.toolbar}>
      <View style={[styles.group, styles.dates]}>
        <CalendarArrow direction="left" day={steps.previous} loading={loading} onDayPress={onCalendarDayPress} />
        <CalendarArrow direction="right" day={steps.next} loading={loading} onDayPress={onCalendarDayPress} />
        <DateButton {...props} />
      </View>
      <View style={styles.group}>
        {isTodayReachable && (
          <IconButton
            {...button}
            iconName="calendar-today"
            disabled={loading}
            onPress={goToToday}
            accessibilityLabel={translate('today')}
          />
        )}
        <IconButton
          {...button}
          iconName="refresh"
          disabled={loading}
          onPress={onRefresh}
          accessibilityLabel={translate('reload_page')}
        />
        {renderFilters && (
          <>
            <IconButton
              {...button}
              iconName={filtersIconName}
              disabled={loading}
              displayDot={displayDotFilters}
              onPress={() => onFiltersOpenChange(true)}
              accessibilityLabel={translate('filters')}
            />
            {renderFilters(filtersOpen, () => onFiltersOpenChange(false))}
          </>
        )}
      </View>
    </View>
  )
}

/**
 * `as const` keeps "ghost" a literal type, which a spread into the typed buttons needs.
 */
const button = { variant: 'ghost', size: HEADER_BUTTON_SIZE } as const

/**
 * Names the full date in the week display and the month otherwise, and opens or closes the month
 * sheet.
 */
const DateButton = (props: Props) => {
  const { currentDate, currentDateSubtitle, calendarDisplay, calendarOpen, onCalendarOpenChange, loading } = props
  // This is the theme's colour for disabled text, not a flag.
  const { disabled } = useTheme()
  return (
    <Button
      variant="ghost"
      disabled={loading}
      endIconName={calendarOpen ? 'menu-up' : 'menu-down'}
      style={styles.date}
      buttonStyle={[styles.dateButton, Boolean(currentDateSubtitle) && styles.withSubtitle]}
      onPress={() => onCalendarOpenChange(!calendarOpen)}
    >
      <View style={styles.dateTexts}>
        <Typography isTruncated color={loading ? disabled : undefined}>
          {calendarDisplay === CalendarDisplay.Week
            ? capitalise(dayjs(currentDate).format('ll'))
            : formatMonth(currentDate)}
        </Typography>
        {currentDateSubtitle ? (
          <Typography sub isTruncated>
            {currentDateSubtitle}
          </Typography>
        ) : null}
      </View>
    </Button>
  )
}

/**
 * Each level around the date may shrink, so a long date is cut short instead of pushing the
 * right-hand buttons out. With a subtitle the button drops its vertical padding to make room for
 * the second line.
 */
const styles = StyleSheet.create({
  toolbar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  group: { flexDirection: 'row', alignItems: 'center' },
  dates: { flexShrink: 1 },
  date: { flexShrink: 1 },
  dateButton: { paddingHorizontal: 4 },
  withSubtitle: { paddingVertical: 0 },
  dateTexts: { flexShrink: 1 },
})
