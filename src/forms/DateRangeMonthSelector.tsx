/*
 * Moves the shown month with an arrow on either side and shows its name between them. When both
 * limits are set, the name is a button that opens a list of months. The shown month belongs to the
 * owner: arrows and list only call `onMonthChange`, and the choice comes back as `month`.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { translate } from '#/i18n/toolkit'
import {
  formatMonth,
  getNextStartMonthFormated,
  getPreviousEndMonthFormated,
  getPreviousStartMonthFormated,
  isDateInRange,
} from '#/model/calendarDates'
import { Button } from '#/ui/components/Button'
import { IconButton } from '#/ui/components/IconButton'
import { Slide } from '#/ui/components/Slide'
import { Typography } from '#/ui/components/Typography'
import { VirtualList } from '#/ui/components/VirtualList'
import { THEME_SPACING_2 } from '#/ui/theme/spacing'
import { type DateLimits, type Day, getMonthOptions } from './dateRange'
import { SelectItem } from './SelectItem'

type Props = DateLimits & { month: Day; onMonthChange: (month: Day) => void }

export const DateRangeMonthSelector = (props: Props) => {
  const { month, onMonthChange, minDate, maxDate } = props
  // Compares whole days. The left arrow tests the last day of the month before, the right arrow
  // the first day of the month after. With a `minDate` of 2024-03-10 and no `maxDate`, April can
  // go back, as 31 March is allowed, but March can't, as 29 February is too early. An arrow whose
  // own limit is unset stays enabled.
  const isReachable = (day: Day) => isDateInRange(day, minDate, maxDate, 'day')
  return (
    <View style={styles.row}>
      <IconButton
        variant="ghost"
        iconName="chevron-left"
        disabled={Boolean(minDate) && !isReachable(getPreviousEndMonthFormated(month))}
        onPress={() => onMonthChange(getPreviousStartMonthFormated(month))}
      />
      <DateRangeMonthSlide {...props} />
      <IconButton
        variant="ghost"
        iconName="chevron-right"
        disabled={Boolean(maxDate) && !isReachable(getNextStartMonthFormated(month))}
        onPress={() => onMonthChange(getNextStartMonthFormated(month))}
      />
    </View>
  )
}

const rowsAtFirst = 20

/** The name of the month; between two limits it opens the list of months. */
const DateRangeMonthSlide = ({ month, onMonthChange, minDate, maxDate }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const label = formatMonth(month)
  // A list of months needs two ends, so with one limit or none the name is plain text.
  if (!minDate || !maxDate) return <Typography>{label}</Typography>
  // Closes the list at once, without waiting for the owner to take the month.
  const choose = (chosen: Day) => {
    setIsOpen(false)
    onMonthChange(chosen)
  }
  return (
    <>
      <Button variant="ghost" onPress={() => setIsOpen(true)}>
        {label}
      </Button>
      <Slide
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        modalProps={{ 'aria-label': translate('date') }}
        renderScrollItem={() => (
          <VirtualList
            data={getMonthOptions({ minDate, maxDate })}
            keyExtractor={({ value }) => value}
            initialNumToRender={rowsAtFirst}
            renderItem={({ item }) => (
              <SelectItem item={item} selected={item.value === month} onSelect={() => choose(item.value)} />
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
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  list: { flexGrow: 0, flexShrink: 1, width: '100%' },
  listContent: { padding: THEME_SPACING_2 },
})
