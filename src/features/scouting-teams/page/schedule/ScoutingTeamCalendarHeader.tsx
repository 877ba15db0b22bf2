/*
 * Draws the bar above the schedule, with one button for the filters and one for the date order. It
 * keeps no state: the current values come in as props, and presses go back through the two
 * callbacks.
 */
import { StyleSheet } from 'react-native'
import { translateScouting } from '#/i18n/toolkit'
import { Button } from '#/ui/components/Button'
import { HeaderNavigationCard } from '#/ui/components/HeaderNavigationCard'
import { type SortDirection, shouldShowFilterDot, type TeamCalendarFilters } from './teamSchedule'

type Props = {
  filters: TeamCalendarFilters
  sortDirection: SortDirection
  onToggleFilters: () => void
  onToggleSortDirection: () => void
}

/**
 * The callbacks are called through `actions` without arguments, so the press event doesn't reach
 * the store.
 */
export const ScoutingTeamCalendarHeader = ({ filters, sortDirection, ...actions }: Props) => {
  // Icon and label tell the order in force, not the one that a press leads to.
  const isAscending = sortDirection === 'asc'
  return (
    <HeaderNavigationCard disabledPadding style={styles.header}>
      <Button
        variant="ghost"
        endIconName="filter-variant"
        displayDot={shouldShowFilterDot(filters)}
        onPress={() => actions.onToggleFilters()}
      >
        {translateScouting('filters')}
      </Button>
      <Button
        variant="ghost"
        startIconName={isAscending ? 'sort-calendar-ascending' : 'sort-calendar-descending'}
        onPress={() => actions.onToggleSortDirection()}
      >
        {translateScouting(isAscending ? 'date_ascending' : 'date_descending')}
      </Button>
    </HeaderNavigationCard>
  )
}

const styles = StyleSheet.create({ header: { flexDirection: 'row', justifyContent: 'space-between' } })
