/*
 * Turns a row of days into cells and works out the flags of each. Days are compared as text, so
 * `days` and `currentDate` must both be "YYYY-MM-DD".
 */
import { StyleSheet, View } from 'react-native'
import type { CalendarDotMap } from '#/club/calendar/calendarRecords'
import { isDayDisabled } from '#/forms/dateRange'
import { useToday } from '#/session/useToday'
import { CalendarHeaderDay } from './CalendarHeaderDay'

export type CalendarDaysProps = {
  /** The agenda's current day. */
  currentDate: string
  startOfWeekIso?: number
  minDate?: string | null
  maxDate?: string | null
  eventDots?: CalendarDotMap
  onDayPress: (day: string) => void
}

type Props = CalendarDaysProps & {
  days: string[]
  /** Greys the days of other months. */
  month?: string
}

/** The seven days of a week. */
export const CalendarHeaderLine = ({ days, month, currentDate, minDate, maxDate, eventDots, onDayPress }: Props) => {
  const today = useToday()
  // With the month "2024-05-15", the day "2024-04-30" compares "2024-04" with "2024-05" and is
  // outside. Without a month, as in the week strip, no day is.
  return (
    <View style={styles.line}>
      {days.map((day) => (
        <CalendarHeaderDay
          key={day}
          day={day}
          isSelected={day === currentDate}
          isToday={day === today}
          isOutside={month !== undefined && day.slice(0, 7) !== month.slice(0, 7)}
          disabled={isDayDisabled(day, { minDate, maxDate })}
          dots={eventDots?.[day]}
          onDayPress={onDayPress}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: 'row' } })
