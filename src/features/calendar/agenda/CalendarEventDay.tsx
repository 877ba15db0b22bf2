/*
 * Lays out the rows of one agenda day as strips of set height and lets `CalendarDayItem` fill
 * them. In the month display a date column stands beside the dated rows.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { CalendarDisplay } from '#/club/calendar/calendarRecords'
import { type AgendaEventRow, AgendaEventType, type AgendaItem } from '#/club/calendar/card/agendaDayMap'
import type { EventCardRenderers } from '#/club/calendar/card/CalendarEventItem'
import { type GetEventFooterHeight, getGenericEventDayHeight } from './agendaLayout'
import { CalendarDayItem } from './CalendarDayItem'
import { CalendarEventDateColumn } from './CalendarEventDateColumn'

/** How the rows of a day are drawn and answer. */
export type AgendaRowProps = EventCardRenderers & {
  calendarDisplay: CalendarDisplay
  onClickEvent?: (row: AgendaEventRow) => void
  getEventFooterHeight?: GetEventFooterHeight
}

/**
 * Month bands and empty runs are not dated and keep the full width.
 */
const isDated = ({ type }: AgendaItem) => type === AgendaEventType.Event || type === AgendaEventType.TodayEmpty

/** All rows of one day, each as high as the list expects. */
export const CalendarEventDay = ({
  events,
  getEventFooterHeight,
  ...props
}: AgendaRowProps & { events: AgendaItem[] }) => {
  // The row heights depend on the text size, so a change of that setting must draw the rows again.
  const { fontScale } = useWindowDimensions()
  const { calendarDisplay } = props
  // For a month band followed by events A and B, this holds A and B: A shows the day, B gets a
  // blank column and the band none. In the week display it is empty, so no row has a column.
  const datedRows = calendarDisplay === CalendarDisplay.Month ? events.filter(isDated) : []
  return events.map((row) => (
    <View
      key={row.uid}
      style={[
        styles.strip,
        { height: getGenericEventDayHeight(row, calendarDisplay, getEventFooterHeight, fontScale) },
      ]}
    >
      {datedRows.includes(row) && <CalendarEventDateColumn date={row === datedRows[0] ? row.day : null} />}
      <View style={styles.item}>
        <CalendarDayItem
          event={row}
          notPressable={row.type === AgendaEventType.Event && row.notPressable}
          disabled={row.type === AgendaEventType.Event && row.disabled}
          {...props}
        />
      </View>
    </View>
  ))
}

/**
 * Whatever is taller than its strip is cut off and can't cover the next row.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', overflow: 'hidden' },
  item: { flex: 1 },
})
