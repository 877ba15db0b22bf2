/*
 * Shows the month's name as a button that opens a sheet with the months between the bounds.
 * Choosing a month closes the sheet and hands a day of that month to onDateChange. The shown month
 * itself belongs to the parent: nothing but the open state is kept here.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { getMonthOptions } from '#/forms/dateRange'
import { SelectItem } from '#/forms/SelectItem'
import { translate } from '#/i18n/toolkit'
import { formatDate, formatMonth } from '#/model/calendarDates'
import { Button } from '#/ui/components/Button'
import { Slide } from '#/ui/components/Slide'
import { VirtualList } from '#/ui/components/VirtualList'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'

type Props = {
  /** A day of the shown month. */
  date: string
  minDate?: string | null
  maxDate?: string | null
  loading?: boolean
  onDateChange: (date: string) => void
}

const longestSpanInMonths = 28
const rowsAtFirst = 20

/** The name of the shown month, which opens the list of all months. */
export const CalendarSlideMonths = ({ date, minDate, maxDate, loading, onDateChange }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  // With a bound missing, the list gets no rows and the length of the span isn't checked.
  const hasBounds = Boolean(minDate && maxDate)
  // dayjs counts whole months and drops the rest, so 28 months and 20 days still open the list,
  // while 29 months disable the button.
  const isSpanTooLong = hasBounds && dayjs(maxDate).diff(minDate, 'month') > longestSpanInMonths
  // Keeps the handed day from lying before minDate: with a minDate of 2024-06-05, the value
  // 2024-06-01 becomes 2024-06-05. Comparing as text works because the year comes first, then the
  // month, then the day.
  const choose = (month: string) => {
    const firstDay = formatDate(minDate)
    setIsOpen(false)
    onDateChange(month < firstDay ? firstDay : month)
  }
  return (
    <>
      <Button variant="ghost" disabled={loading || isSpanTooLong} onPress={() => setIsOpen(true)}>
        {formatMonth(date)}
      </Button>
      <Slide
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        modalProps={{ 'aria-label': translate('date') }}
        renderScrollItem={() => (
          <VirtualList
            data={hasBounds ? getMonthOptions({ minDate, maxDate }) : []}
            keyExtractor={({ value }) => value}
            initialNumToRender={rowsAtFirst}
            renderItem={({ item }) => (
              <SelectItem
                item={item}
                selected={item.value.slice(0, 7) === date.slice(0, 7)}
                onSelect={() => choose(item.value)}
              />
            )}
            style={styles.list}
            contentContainerStyle={styles.listContent}
          />
        )}
      />
    </>
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1, width: '100%' },
  listContent: { padding: THEME_SPACING_2 },
})
