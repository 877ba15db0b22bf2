import { StyleSheet, View } from 'react-native'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { shouldLoadMore } from '#/model/calendarDates'
import { CalendarError } from './CalendarError'
import { CalendarLoading } from './CalendarLoading'

export type CalendarFooterProps = {
  calendarDisplay: CalendarDisplay
  /** The end of the loaded range. */
  eventEndDate: string | null | undefined
  minDate?: string | null
  maxDate?: string | null
  haveErrorEvents?: boolean
  onRetryError: () => void
}

/** Ends the agenda: with a failure, with what comes next or with room for the buttons that float above it. */
export const CalendarFooter = (props: CalendarFooterProps) => {
  const { calendarDisplay, eventEndDate, minDate, maxDate, haveErrorEvents, onRetryError } = props
  if (haveErrorEvents) return <CalendarError onRetryError={onRetryError} />
  if (calendarDisplay !== CalendarDisplay.Week && shouldLoadMore(eventEndDate, minDate, maxDate)) {
    return <CalendarLoading calendarDisplay={calendarDisplay} />
  }
  return <View style={styles.space} />
}

const styles = StyleSheet.create({ space: { height: 50 } })
